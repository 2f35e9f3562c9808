/*
 * Runs the win32 dialog command in a real PowerShell process, with screenless forms placed ahead
 * of its script. An environment variable says how the simulated user acts, and the command's own
 * isCancel judges the outcome. One test follows awkward text through to the output, the other
 * separates a cancel from a failure.
 */
import { expect, test } from 'vitest';
import { runCommand } from '../../src/platform/desktop/command';
import { type Dialog, dialogCommand } from '../../src/platform/desktop/dialogCommands';
import windowsForms from './windowsForms.ps1?raw';

/**
 * Were PowerShell to expand the $(exit 9), the exit code would be 9 instead of 0.
 */
const TITLE = 'Zoë’s "$(exit 9)"';
const filter = { name: 'PDF', extension: 'pdf' };

/** Runs the Windows script in PowerShell 7, against forms that need no screen. */
async function show(dialog: Dialog, user: 'chooses' | 'cancels' | 'fails') {
  const { args, env, isCancel } = dialogCommand(dialog, 'win32');
  // -EncodedCommand takes base64 of UTF-16LE text, so the forms are encoded that way before the
  // decoded script is joined on behind them.
  const script = Buffer.concat([Buffer.from(windowsForms, 'utf16le'), Buffer.from(args.at(-1) ?? '', 'base64')]);
  const outcome = await runCommand({
    program: 'pwsh',
    args: ['-NoProfile', '-NonInteractive', '-EncodedCommand', script.toString('base64')],
    env: { ...env, STAND_IN_USER: user },
  });
  return { ...outcome, canceled: isCancel(outcome) };
}

test.each<[Dialog, string]>([
  [{ kind: 'folder', title: TITLE }, `folder;${TITLE}`],
  [{ kind: 'open', title: TITLE, filter }, `OpenFileDialog;${TITLE};PDF (*.pdf)|*.pdf;`],
  [{ kind: 'save', title: TITLE, filter, proposedName: '$é.pdf' }, `SaveFileDialog;${TITLE};PDF (*.pdf)|*.pdf;$é.pdf`],
])('the values of %j reach the Windows dialog and come back unharmed', async (dialog, output) => {
  expect(await show(dialog, 'chooses')).toMatchObject({ exitCode: 0, output });
});

test('a cancel and a failure are told apart', async () => {
  const dialog: Dialog = { kind: 'folder', title: TITLE };
  const [canceled, failed] = await Promise.all([show(dialog, 'cancels'), show(dialog, 'fails')]);
  expect(canceled).toMatchObject({ canceled: true, output: '' });
  expect(failed).toMatchObject({ canceled: false, exitCode: 1, errors: expect.stringContaining('Geen bureaublad') });
});
