/*
 * Asks for a folder or a PDF path through the desktop's dialogs and holds the file filters for
 * them. Titles are read at each call, so they follow the language in force then.
 */
import { mainT } from '../../core/messages/main';
import type { FileFilter } from '../../platform/desktop/dialogCommands';
import { askFolder, askSavePath } from '../../platform/desktop/dialogs';

export const JSON_FILTER: FileFilter = { name: 'JSON', extension: 'json' };
export const HTML_FILTER: FileFilter = { name: 'HTML', extension: 'html' };
const PDF_FILTER: FileFilter = { name: 'PDF', extension: 'pdf' };

export function chooseFolder(): Promise<string | undefined> {
  return askFolder(mainT().chooseFolder);
}

export function choosePdfSavePath(suggestedName: string): Promise<string | undefined> {
  return askSavePath(mainT().savePdf, suggestedName, PDF_FILTER);
}
