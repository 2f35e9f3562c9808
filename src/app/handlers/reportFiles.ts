import { join } from 'node:path';
import { mainT } from '../../core/messages/main';
import { loadSettings } from '../../core/settings/store';
import { copyFile } from '../../core/storage/storeFile';
import { askSavePath } from '../../platform/desktop/dialogs';
import { openPath, revealPath } from '../../platform/desktop/openPath';
import { exportAllCsv } from '../../report/csv/snapshotCsv';
import { loadSnapshot } from '../../snapshot/files';
import type { Snapshot } from '../../snapshot/record';
import type { Cancelable } from '../bridge/contract';
import type { Handlers } from '../bridge/handlers';
import { type CsvPaths, writeCallCsv } from '../calls/callFiles';
import { callsBefore } from '../calls/forReports';
import { isSafeToOpen, requireReportPath, requireSnapshotPath } from './acceptedPaths';
import { chooseFolder, HTML_FILTER, JSON_FILTER } from './choosers';

export const reportFileHandlers: Handlers<'openExternal' | 'showFolder' | 'saveHtmlCopy' | 'exportCsv' | 'exportJson'> =
  {
    async openExternal(path) {
      if (isSafeToOpen(path)) await openPath(path);
    },

    showFolder: revealPath,

    async saveHtmlCopy(htmlPath, suggestedName) {
      requireReportPath(htmlPath);
      return copyTo(htmlPath, await askSavePath(mainT().saveHtml, suggestedName, HTML_FILTER));
    },

    async exportCsv(jsonPath) {
      requireSnapshotPath(jsonPath);
      const snapshot = loadSnapshot(jsonPath);
      const folder = await chooseFolder();
      if (!folder) return { canceled: true };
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

async function exportCallCsv(snapshot: Snapshot, folder: string): Promise<readonly string[]> {
  const { includeCalls, maskPii } = loadSettings().defaultPdf;
  const calls = includeCalls !== false && (await callsBefore(snapshot.profileId, snapshot));
  if (!calls) return [];
  const paths: CsvPaths = [join(folder, 'call-journeys.csv'), join(folder, 'call-legs.csv')];
  writeCallCsv(paths, calls, maskPii === true);
  return paths;
}

function copyTo(source: string, path: string | undefined): Cancelable<{ readonly path: string }> {
  if (!path) return { canceled: true };
  copyFile(source, path);
  return { canceled: false, path };
}
