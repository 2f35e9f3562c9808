/*
 * Saves exports under one root, moves or copies the files to another, and checks which paths the
 * history then gives. An entry follows only when its old folder is gone and the new one proves to
 * hold it, by an id in the folder name or in the snapshot. Each test starts with the export folder
 * set to the old root.
 */
import { cpSync, existsSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeEach, expect, test } from 'vitest';
import { historyEntry } from '../../../tests/support/stores/historyEntry';
import { useUserData } from '../../../tests/support/stores/userData';
import { updateSettings } from '../settings/store';
import { ensureExportFolder } from './exportFolders';
import { addHistoryEntry, followMovedExports, getHistoryEntry, listHistory } from './store';

const userData = useUserData();
const old = () => join(userData.documents, 'Quorvane Reports');
const present = () => join(userData.root, 'OneDrive', 'Reports');

beforeEach(() => {
  updateSettings({ defaultExportFolder: old() });
});

/**
 * By default the stamp ends in the first eight characters of the id, which is enough to recognise
 * the folder without reading its snapshot.
 */
function addExport(id: string, stamp = `20250301_${id.slice(0, 8)}`) {
  const folder = ensureExportFolder('acme', 'Acme', stamp);
  const jsonPath = join(folder, 'oproepen-24u.json');
  const calls = { journeys: 1, legs: 1, status: 'complete', jsonPath };
  const entry = historyEntry(id, folder, { pdfPath: join(folder, 'report.pdf'), calls });
  // The spacing matters: the search looks for the id as "id": "..." with one space after the
  // colon.
  writeFileSync(entry.jsonPath, `{\n  "id": "${id}"\n}`);
  return addHistoryEntry(entry);
}

/**
 * The new place is cleared before the rename, so that the old tree takes its name whole instead of
 * meeting an existing folder.
 */
function moveDocuments() {
  updateSettings({ defaultExportFolder: present() });
  rmSync(present(), { recursive: true });
  renameSync(old(), present());
  followMovedExports();
}

test('exports that moved with the export folder are found there, and pruned there', () => {
  const entry = addExport('1a2b3c4d-first');
  // Both demos share a folder whose name tells no id. A snapshot naming either of them lets both
  // entries follow.
  const demos = ['demo at ten', 'demo at two'].map((id) => addExport(id, '20250301_demo'));
  moveDocuments();

  const inPresent = JSON.parse(JSON.stringify(entry).replaceAll(old(), present()));
  expect(getHistoryEntry(entry.id)).toEqual(inPresent);
  expect(demos.map(({ id }) => getHistoryEntry(id)?.folder).map((folder = '') => existsSync(folder))).toEqual([
    true,
    true,
  ]);
  // With room for one entry, adding the second prunes the first, whose files must be deleted at
  // the new path.
  updateSettings({ dataRetentionCount: 1 });
  addExport('5e6f7a8b-second');
  expect(existsSync(inPresent.folder)).toBe(false);
});

test('an export that is still in its old place stays there, also when the new one has a copy', () => {
  const { folder } = addExport('1a2b3c4d-first');
  cpSync(old(), present(), { recursive: true });
  updateSettings({ defaultExportFolder: present() });
  followMovedExports();
  expect(listHistory()[0]?.folder).toBe(folder);
});

// The stamp does not end in the id, so the snapshot has to decide; one with another id, or none at
// all, leaves the entry on its old path.
test.each(['another demo', 'nothing'])('%s in a folder of the same name is not taken for the export', (content) => {
  const { folder, jsonPath } = addExport('a demo', '20250301_demo');
  if (content === 'nothing') rmSync(jsonPath);
  else writeFileSync(jsonPath, `{\n  "id": "${content}"\n}`);
  moveDocuments();
  expect(listHistory()[0]?.folder).toBe(folder);
});
