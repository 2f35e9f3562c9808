/*
 * Checks which paths the file operations accept from the page, and which files may be opened. The
 * dialogs yield no choice, so an accepted path shows as a cancelled answer, while a refused one
 * fails before any dialog is asked.
 */
import { join, sep } from 'node:path';
import { expect, test, vi } from 'vitest';
import { snapshot } from '../../../tests/support/records';
import { storedExport } from '../../../tests/support/stores/storedExport';
import { useUserData } from '../../../tests/support/stores/userData';
import { studioFolder } from '../../core/history/studioPages';
import { DEFAULT_PDF_SETTINGS } from '../../core/settings/reportOptions';
import { askFolder, askSavePath } from '../../platform/desktop/dialogs';
import { openPath } from '../../platform/desktop/openPath';
import { reportFileHandlers } from './reportFiles';
import { reportHandlers } from './reports';

// Every dialog is cancelled.
vi.mock('../../platform/desktop/dialogs');
// Records the paths that get through, for the last test to read.
vi.mock('../../platform/desktop/openPath');

const userData = useUserData();

/**
 * Gives the four operations one shape, a path in and an answer out, so one test body fits them
 * all.
 */
const OPERATIONS = {
  exportCsv: reportFileHandlers.exportCsv,
  exportJson: reportFileHandlers.exportJson,
  saveHtmlCopy: (path: string) => reportFileHandlers.saveHtmlCopy(path, 'copy.html'),
  exportPdf: (htmlPath: string) =>
    reportHandlers.exportPdf({ ...DEFAULT_PDF_SETTINGS, customerName: '', date: '', htmlPath, savePath: 'copy.pdf' }),
};

test.each([
  ['exportCsv', ['snapshot']],
  ['exportJson', ['snapshot']],
  ['saveHtmlCopy', ['report', 'studioPage']],
  ['exportPdf', ['report', 'studioPage']],
] as const)('%s takes only %j, and asks nothing for another path', async (operation, accepted: readonly string[]) => {
  // The body runs once for each operation on the same mocks, and the count at its end has to start
  // from zero.
  vi.clearAllMocks();
  const { htmlPath, jsonPath } = storedExport(userData.documents, snapshot());
  // `outOfStudio` is joined by hand, because `join` would resolve the `..` away. `besideStudio`
  // starts with the studio folder's own path, so a check on the prefix alone would accept it.
  const paths = {
    snapshot: jsonPath,
    report: htmlPath,
    studioPage: join(studioFolder(), 'page.html'),
    store: join(userData.folder, 'history.json'),
    outOfStudio: [studioFolder(), '..', 'page.html'].join(sep),
    besideStudio: join(`${studioFolder()}2`, 'page.html'),
  };

  for (const [kind, path] of Object.entries(paths)) {
    // The kind is passed as the message, so a failure tells which path it concerns.
    const answer = expect(OPERATIONS[operation](path), kind);
    if (accepted.includes(kind)) await answer.resolves.toEqual({ canceled: true });
    else await answer.rejects.toThrow('Export not found');
  }
  // One dialog for each accepted path and none for the others: one for exportCsv, two for
  // exportPdf.
  expect([...vi.mocked(askFolder).mock.calls, ...vi.mocked(askSavePath).mock.calls]).toHaveLength(accepted.length);
});

test('only a folder, a report or a PDF is opened', async () => {
  const pathOf = (name: string) => join(userData.folder, name);
  // b.PDF tries the extension in capitals, and d.html.cmd an accepted extension that is not the
  // last one.
  const files = ['a.html', 'b.PDF', 'c.exe', 'd.html.cmd'];
  for (const name of files) userData.write(name, '');

  // The dot is the folder itself. gone.pdf does not exist and a.html/e.pdf lies beneath a file, so
  // a good extension alone is not enough.
  for (const name of ['.', ...files, 'gone.pdf', 'a.html/e.pdf']) await reportFileHandlers.openExternal(pathOf(name));

  expect(vi.mocked(openPath).mock.calls.flat()).toEqual(['.', 'a.html', 'b.PDF'].map(pathOf));
});
