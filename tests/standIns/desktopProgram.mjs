// Plays zenity, xdg-open and gdbus: records each call, and answers a dialog with the first answer in the queue.
import { appendFileSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';

const [folder, program, ...args] = process.argv.slice(2);
appendFileSync(join(folder, 'calls.jsonl'), `${JSON.stringify({ program, args })}\n`);

if (args.includes('--file-selection')) {
  const { output = '', errors = '', exitCode = 0 } = takeAnswer();
  process.stdout.write(output);
  process.stderr.write(errors);
  process.exitCode = exitCode;
}

function takeAnswer() {
  const [first] = readdirSync(join(folder, 'answers')).sort();
  if (!first) return { errors: 'The test queued no answer for this dialog.', exitCode: 255 };
  const path = join(folder, 'answers', first);
  const answer = JSON.parse(readFileSync(path, 'utf8'));
  rmSync(path);
  return answer;
}
