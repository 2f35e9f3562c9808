import { appLang, mainT } from '../../core/messages/main';
import { blockOf } from '../../core/messages/table';
import { CONSTRAINED_LANGUAGE } from '../../core/system/powershellExe';
import { runCommand } from './command';
import { type Dialog, dialogCommand, type FileFilter } from './dialogCommands';
import { desktopMessages } from './messages';

// Each answers the chosen path, or nothing when the user cancels, and fails when no dialog could be shown.

export function askOpenPath(title: string, filter: FileFilter): Promise<string | undefined> {
  return showDialog({ kind: 'open', title, filter });
}

export function askSavePath(title: string, proposedName: string, filter: FileFilter): Promise<string | undefined> {
  return showDialog({ kind: 'save', title, filter, proposedName: safeFileName(proposedName) });
}

export function askFolder(title: string): Promise<string | undefined> {
  return showDialog({ kind: 'folder', title });
}

/** Offers no new folder, where the system's dialog allows that. */
export function askExistingFolder(title: string): Promise<string | undefined> {
  return showDialog({ kind: 'folder', title, existingOnly: true });
}

/** Proposed names are made of customer names, in which a slash would pick a folder. */
function safeFileName(name: string): string {
  return name.replace(/[\p{Cc}\\/:*?"<>|]/gu, '_');
}

async function showDialog(dialog: Dialog): Promise<string | undefined> {
  const texts = blockOf(desktopMessages, appLang());
  const command = dialogCommand(dialog, process.platform);
  const outcome = await runCommand(command).catch((cause: unknown) => {
    throw new Error(texts.dialogProgramMissing(command.program), { cause });
  });
  if (outcome.exitCode === 0) return outcome.output.replace(/\r?\n$/, '') || undefined;
  if (command.isCancel(outcome)) return undefined;
  if (outcome.output.trim() === CONSTRAINED_LANGUAGE) throw new Error(mainT().constrainedLanguage);
  throw new Error(texts.dialogFailed(outcome.errors.trim() || `${command.program} (exit ${outcome.exitCode ?? '?'})`));
}
