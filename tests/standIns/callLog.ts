import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** The calls that the stand-ins of a folder have logged, without one that is still being written. */
export function loggedCalls<Call>(folder: string): Call[] {
  const lines = readFileSync(join(folder, 'calls.jsonl'), 'utf8').split('\n').slice(0, -1);
  return lines.map((line) => JSON.parse(line));
}
