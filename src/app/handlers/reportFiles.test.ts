/*
 * Tests that a CSV export keeps away from files already in the chosen folder, and that requests on
 * an export whose folder is gone fail with one and the same message. The dialogs are mocked, so
 * each test sets the path that the user would choose.
 */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { snapshot } from '../../../tests/support/records';
import { storedExport } from '../../../tests/support/stores/storedExport';
import { useUserData } from '../../../tests/support/stores/userData';
import { mainT } from '../../core/messages/main';
import { askFolder, askSavePath } from '../../platform/desktop/dialogs';
import { compareExports } from '../reports/compareExports';
import { reportFileHandlers } from './reportFiles';

vi.mock('../../platform/desktop/dialogs');

const userData = useUserData();

test('CSV files neither replace nor join others in the chosen folder', async () => {
  const chosen = join(userData.root, 'chosen');
  mkdirSync(chosen);
  // One file with a name that the export uses is enough to make the folder count as taken.
  writeFileSync(join(chosen, 'call-legs.csv'), 'of another customer');
  vi.mocked(askFolder).mockResolvedValue(chosen);
  const { jsonPath } = storedExport(
    userData.documents,
    snapshot({ customerName: 'Café Zoë', createdAt: '2025-03-01T12:00:00.000Z' }),
  );

  // The first export gets a folder named after customer and date. The second finds that name in
  // use and gets the same one with "-2".
  for (let time = 0; time < 2; time++) await reportFileHandlers.exportCsv(jsonPath);

  expect(readdirSync(chosen).sort()).toEqual(['Cafe_Zoe_20250301', 'Cafe_Zoe_20250301-2', 'call-legs.csv']);
  expect(readdirSync(join(chosen, 'Cafe_Zoe_20250301-2'))).toHaveLength(6);
});

test('with its folder gone, an export says so whatever is asked of it', async () => {
  const { id, htmlPath, jsonPath } = storedExport(userData.documents, snapshot());
  rmSync(userData.documents, { recursive: true });
  // A path has to be chosen, or the copies would end as cancelled before they look for their
  // source.
  vi.mocked(askSavePath).mockResolvedValue(join(userData.root, 'copy'));

  for (const request of [
    () => reportFileHandlers.exportCsv(jsonPath),
    () => reportFileHandlers.exportJson(jsonPath),
    () => reportFileHandlers.saveHtmlCopy(htmlPath, 'copy.html'),
    () => compareExports(id, id),
  ]) {
    await expect(request()).rejects.toThrow(mainT('en').snapshotMissing);
  }
});
