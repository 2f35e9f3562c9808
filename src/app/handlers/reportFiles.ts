import { mainT } from '../../core/messages/main';
import { copyFile } from '../../core/storage/storeFile';
import { askSavePath } from '../../platform/desktop/dialogs';
import { openPath, revealPath } from '../../platform/desktop/openPath';
import { exportAllCsv } from '../../report/csv/snapshotCsv';
import { loadSnapshot } from '../../snapshot/files';
import type { Cancelable } from '../bridge/contract';
import type { Handlers } from '../bridge/handlers';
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
      return folder ? { canceled: false, paths: exportAllCsv(snapshot, folder) } : { canceled: true };
    },

    async exportJson(jsonPath) {
      requireSnapshotPath(jsonPath);
      return copyTo(jsonPath, await askSavePath(mainT().saveJson, 'quorvane-export.json', JSON_FILTER));
    },
  };

function copyTo(source: string, path: string | undefined): Cancelable<{ readonly path: string }> {
  if (!path) return { canceled: true };
  copyFile(source, path);
  return { canceled: false, path };
}
