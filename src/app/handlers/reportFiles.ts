/*
 * Opens, copies and exports the files of a stored export. The copy and CSV operations first
 * require an accepted path, then ask for a destination, and answer as cancelled when none is
 * given. The HTML and JSON copies share copyTo. The CSV export picks its folder with csvFolder and
 * writes the snapshot's files there, followed by the call files.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { formatDateStamp } from '../../core/clock';
import { mainT } from '../../core/messages/main';
import { loadSettings } from '../../core/settings/store';
import { copyFile, unusedPath } from '../../core/storage/storeFile';
import { slugify } from '../../core/text';
import { askSavePath } from '../../platform/desktop/dialogs';
import { openPath, revealPath } from '../../platform/desktop/openPath';
import { exportAllCsv, SNAPSHOT_CSV_NAMES } from '../../report/csv/snapshotCsv';
import { loadSnapshot } from '../../snapshot/files';
import type { Snapshot } from '../../snapshot/record';
import type { Cancelable } from '../bridge/contract';
import type { Handlers } from '../bridge/handlers';
import { type CsvPaths, writeCallCsv } from '../calls/callFiles';
import { callsBefore } from '../calls/forReports';
import { isSafeToOpen, requireReportPath, requireSnapshotPath } from './acceptedPaths';
import { chooseFolder, HTML_FILTER, JSON_FILTER } from './choosers';

/**
 * The order matters: exportCallCsv takes the first name for journeys and the second for legs.
 */
const CALL_CSV_NAMES = ['call-journeys.csv', 'call-legs.csv'] as const;

export const reportFileHandlers: Handlers<'openExternal' | 'showFolder' | 'saveHtmlCopy' | 'exportCsv' | 'exportJson'> =
  {
    async openExternal(path) {
      // A path that is not accepted is passed over without an error.
      if (isSafeToOpen(path)) await openPath(path);
    },

    showFolder: revealPath,

    async saveHtmlCopy(htmlPath, suggestedName) {
      requireReportPath(htmlPath);
      return copyTo(htmlPath, await askSavePath(mainT().saveHtml, suggestedName, HTML_FILTER));
    },

    async exportCsv(jsonPath) {
      requireSnapshotPath(jsonPath);
      // Loaded before the dialog, so an export that cannot be read fails before the user picks a
      // folder.
      const snapshot = loadSnapshot(jsonPath);
      const chosen = await chooseFolder();
      if (!chosen) return { canceled: true };
      // Settled once, before anything is written; afterwards the export's own files would make the
      // folder look taken.
      const folder = csvFolder(chosen, snapshot);
      return {
        canceled: false,
        paths: [...exportAllCsv(snapshot, folder), ...(await exportCallCsv(snapshot, folder))],
      };
    },

    async exportJson(jsonPath) {
      requireSnapshotPath(jsonPath);
      return copyTo(jsonPath, await askSavePath(mainT().saveJson, 'quorvane-export.json', JSON_FILTER));
    },
  };

/** The chosen folder, or a new one in it when that holds such files already: the user's own, or another customer's. */
function csvFolder(chosen: string, { customerName, createdAt }: Snapshot): string {
  // A single existing name is enough. For Café Zoë and an export of 1 March 2025 the new folder is
  // Cafe_Zoe_20250301, or Cafe_Zoe_20250301-2 when that exists.
  const isTaken = [...SNAPSHOT_CSV_NAMES, ...CALL_CSV_NAMES].some((name) => existsSync(join(chosen, name)));
  return isTaken ? unusedPath(join(chosen, `${slugify(customerName)}_${formatDateStamp(createdAt)}`)) : chosen;
}

async function exportCallCsv(snapshot: Snapshot, folder: string): Promise<readonly string[]> {
  const { includeCalls, maskPii } = loadSettings().defaultPdf;
  // Calls are left out only when the setting is exactly false; a missing setting includes them.
  // Without calls no file is written and the list of paths is empty.
  const calls = includeCalls !== false && (await callsBefore(snapshot.profileId, snapshot));
  if (!calls) return [];
  const [journeys, legs] = CALL_CSV_NAMES;
  const paths: CsvPaths = [join(folder, journeys), join(folder, legs)];
  // Masking needs an explicit true, so a missing setting means no masking.
  writeCallCsv(paths, calls, maskPii === true);
  return paths;
}

function copyTo(source: string, path: string | undefined): Cancelable<{ readonly path: string }> {
  // Checked before the source, so cancelling is no failure even when the export's folder is gone.
  if (!path) return { canceled: true };
  // The export's folder was moved or deleted.
  if (!existsSync(source)) throw new Error(mainT().snapshotMissing);
  copyFile(source, path);
  return { canceled: false, path };
}
