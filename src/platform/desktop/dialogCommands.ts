/*
 * Translates the description of a dialog into a call of the platform's own program, with a test
 * that tells a cancel from a failure. Nothing runs here: `showDialog` runs the command, takes exit
 * code 0 as a choice and asks `isCancel` only about other outcomes. Titles and names travel as
 * environment variables on Windows and as arguments elsewhere.
 */
import { assertNever } from '../../core/values';
import { appleScriptCommand, type Command, type Outcome, powershellCommand } from './command';
import dialogScript from './dialog.ps1?raw';

export interface FileFilter {
  readonly name: string;
  /** Without the full stop. */
  readonly extension: string;
}

export type Dialog =
  | { readonly kind: 'open'; readonly title: string; readonly filter: FileFilter }
  | { readonly kind: 'save'; readonly title: string; readonly filter: FileFilter; readonly proposedName: string }
  | { readonly kind: 'folder'; readonly title: string; readonly existingOnly?: boolean };

/** Every system's program prints the chosen path and ends with 0; they differ in how they tell a cancel. */
export interface DialogCommand extends Command {
  isCancel(outcome: Outcome): boolean;
}

export function dialogCommand(dialog: Dialog, platform: NodeJS.Platform): DialogCommand {
  if (platform === 'win32') return { ...windowsDialog(dialog), isCancel: ({ exitCode }) => exitCode === 2 };
  // AppleScript reports a cancel as error -128. The exit code would not do, because `osascript`
  // ends with a failure code for other script errors too.
  if (platform === 'darwin') return { ...macDialog(dialog), isCancel: ({ errors }) => errors.includes('(-128)') };
  return {
    program: 'zenity',
    args: ['--file-selection', `--title=${dialog.title}`, ...zenityOptions(dialog)],
    // Without a display zenity ends with the same code as for a cancel.
    isCancel: ({ exitCode, errors }) => exitCode === 1 && !/(cannot|failed to) open display/i.test(errors),
  };
}

function windowsDialog(dialog: Dialog): Command {
  // Of the three systems only this one is told about `existingOnly`; the other two builders do not
  // read it.
  return powershellCommand(dialogScript, {
    QUA_DIALOG_KIND: dialog.kind,
    QUA_DIALOG_TITLE: dialog.title,
    QUA_DIALOG_FILTER: dialog.kind === 'folder' ? '' : dialog.filter.name,
    QUA_DIALOG_EXTENSION: dialog.kind === 'folder' ? '' : dialog.filter.extension,
    QUA_DIALOG_EXISTING: dialog.kind === 'folder' && dialog.existingOnly ? '1' : '',
    QUA_DIALOG_NAME: dialog.kind === 'save' ? dialog.proposedName : '',
  });
}

function macDialog(dialog: Dialog): Command {
  // The title is item 1 of `argv`, so a further value in `what` is item 2. The statement refers to
  // values by position and never contains them.
  const choose = (what: string, ...values: string[]) =>
    appleScriptCommand(`POSIX path of (choose ${what} with prompt (item 1 of argv))`, [dialog.title, ...values]);
  switch (dialog.kind) {
    case 'open':
      return choose('file of type {item 2 of argv}', dialog.filter.extension);
    case 'save':
      return choose('file name default name (item 2 of argv)', dialog.proposedName);
    case 'folder':
      return choose('folder');
    default:
      // Here the three kinds are used up and the type is `never`, so a fourth kind without a case
      // does not compile.
      return assertNever(dialog);
  }
}

function zenityOptions(dialog: Dialog): string[] {
  switch (dialog.kind) {
    case 'open':
      return [zenityFilter(dialog.filter)];
    case 'save':
      return ['--save', '--confirm-overwrite', `--filename=${dialog.proposedName}`, zenityFilter(dialog.filter)];
    case 'folder':
      return ['--directory'];
    default:
      return assertNever(dialog);
  }
}

function zenityFilter({ name, extension }: FileFilter): string {
  // Both cases are listed because the patterns are case-sensitive: PDF with `pdf` gives `PDF |
  // *.pdf *.PDF`.
  return `--file-filter=${name} | *.${extension} *.${extension.toUpperCase()}`;
}
