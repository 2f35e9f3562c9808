/*
 * Saves a copy of a report through window.api and tells the outcome in a toast. exportAs picks a
 * saver by kind; each saver resolves to the toast's title and body plus the file to reveal, or to
 * undefined when the user cancels. What a saver throws goes to reportFailure, so a failed save
 * does not reject towards the caller.
 */
import { APP_NAME } from '../../../../core/constants';
import type { HistoryEntry } from '../../../../core/history/record';
import { tr } from '../../../shell/language/useT';
import { reportFailure } from '../../../shell/store/reportFailure';
import { store } from '../../../shell/store/useStore';
import { showInFolder } from '../../../workspace/actions/files';

export type CopyKind = 'csv' | 'json' | 'html';

interface Saved {
  readonly title: string;
  readonly body: string;
  /** What "show in folder" reveals. */
  readonly file: string;
}

/** Saves a copy of the shown page or of the export's data, and tells how that went. */
export async function exportAs(kind: CopyKind, shownPath: string, entry?: HistoryEntry): Promise<void> {
  try {
    // Without an entry, csv and json give undefined here and end as quietly as a cancelled save.
    const saved = await (kind === 'html' ? saveHtml(shownPath, entry) : entry && SAVE_DATA[kind](entry));
    if (!saved) return;
    const { title, body, file } = saved;
    const onAction = () => showInFolder(file);
    store().pushToast({ tone: 'ok', title, body, actionLabel: tr().common.showInFolder, onAction });
  } catch (error) {
    reportFailure(error);
  }
}

async function saveHtml(path: string, entry?: HistoryEntry): Promise<Saved | undefined> {
  const answer = await window.api.saveHtmlCopy(path, `${APP_NAME}_${entry?.customerName ?? 'report'}.html`);
  return answer.canceled ? undefined : { title: tr().reports.viewer.htmlSaved, body: answer.path, file: answer.path };
}

async function saveJson({ jsonPath }: HistoryEntry): Promise<Saved | undefined> {
  const answer = await window.api.exportJson(jsonPath);
  return answer.canceled ? undefined : { title: tr().reports.viewer.jsonSaved, body: answer.path, file: answer.path };
}

async function saveCsv({ jsonPath }: HistoryEntry): Promise<Saved | undefined> {
  const answer = await window.api.exportCsv(jsonPath);
  if (answer.canceled) return undefined;
  const [file] = answer.paths;
  // An answer that is not cancelled but lists no file becomes an error, which exportAs reports.
  if (!file) throw new Error(tr().customer.nothingCollected);
  // Several files can be written, so the body names their folder: the pattern cuts the last
  // separator and what follows, turning out/a.csv into out. The action reveals the first file.
  return { title: tr().reports.viewer.csvSaved(answer.paths.length), body: file.replace(/[\\/][^\\/]*$/, ''), file };
}

const SAVE_DATA = { csv: saveCsv, json: saveJson };
