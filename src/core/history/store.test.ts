/*
 * Runs the history store against real files in a user data folder of the tests' own. Most tests
 * add exports through addExport, which makes a folder and a snapshot file for each, and then read
 * back both the list and the disk. Retention, deletion and failed writes are checked on those two
 * sides together, since an entry and its folder must go in a fixed order.
 */
import { existsSync, mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { historyEntry } from '../../../tests/support/stores/historyEntry';
import { useUserData } from '../../../tests/support/stores/userData';
import { updateSettings } from '../settings/store';
import { ensureExportFolder } from './exportFolders';
import type { HistoryEntry } from './record';
import { addHistoryEntry, deleteHistoryEntry, getHistoryEntry, listHistory, updateHistoryEntry } from './store';

const userData = useUserData();
const listedIds = (profileId?: string) => listHistory(profileId).map(({ id }) => id);
const folderExists = ({ folder }: HistoryEntry) => existsSync(folder);

/**
 * The stamp names the folder, so two ids with one stamp share a folder. The snapshot is really
 * written, as some tests check that it survives.
 */
function addExport(id: string, stamp = id, fields: Partial<HistoryEntry> = {}): HistoryEntry {
  const entry = historyEntry(id, ensureExportFolder('acme', 'Café Acme', stamp), fields);
  writeFileSync(entry.jsonPath, '{}');
  return addHistoryEntry(entry);
}

test("an export's folder lies under the export folder, by customer", () => {
  const { folder } = addExport('a', '20250301_demo');
  expect(folder).toBe(join(userData.documents, 'Quorvane Reports', 'Cafe_Acme', 'history', '20250301_demo'));
});

// Windows reserves these names in any letter case and ignores a dot at the end, so "nul." loses
// its dot and gains an underscore. A name that merely begins with a reserved one stays whole.
test.each([
  ['Con', 'Con_'],
  ['nul.', 'nul_'],
  ['COM1', 'COM1_'],
  ['Contoso', 'Contoso'],
])('the folder of %j is %j, which Windows takes for no device', (customer, name) => {
  expect(ensureExportFolder('p', customer, 'a')).toBe(
    join(userData.documents, 'Quorvane Reports', name, 'history', 'a'),
  );
});

test('entries are listed newest first, whenever they were added', () => {
  addExport('march');
  addExport('may', 'may', { createdAt: '2025-05-01T10:00:00.000Z' });
  addExport('april', 'april', { createdAt: '2025-04-01T10:00:00.000Z', profileId: 'other' });
  expect(listedIds()).toEqual(['may', 'april', 'march']);
  expect(listedIds('acme')).toEqual(['may', 'march']);
});

// The empty counts are filled in at reading; the file itself still lacks them.
test('an entry that was stored without counts has none', () => {
  const { counts, ...entry } = historyEntry('a', 'folder');
  userData.write('history.json', [entry]);
  expect(listHistory()).toEqual([{ ...entry, counts: {} }]);
});

test('an update changes the given fields of one entry', () => {
  const [first, second] = [addExport('a'), addExport('b')];
  updateHistoryEntry('a', { pdfPath: 'copy.pdf' });
  expect(['a', 'b'].map(getHistoryEntry)).toEqual([{ ...first, pdfPath: 'copy.pdf' }, second]);
});

// The count is rounded down but never below one: 2.9 keeps c and b, 0.5 keeps c alone. The other
// customer's export was added first and stays, as only the added entry's series is cut.
test.each([
  [2.9, ['c', 'b', 'theirs'], [true, false, true, true]],
  [0.5, ['c', 'theirs'], [true, false, false, true]],
])("a retention count of %d prunes that customer's oldest exports", (dataRetentionCount, ids, folders) => {
  updateSettings({ dataRetentionCount });
  const entries = [
    addExport('theirs', 'theirs', { profileId: 'other' }),
    addExport('a'),
    addExport('b'),
    addExport('c'),
  ];
  expect(listedIds()).toEqual(ids);
  expect(entries.map(folderExists)).toEqual(folders);
});

// The stamp equals the id here, so "_demo" ends the folder's name. Adding e_demo drops c_demo, and
// adding f drops a, which leaves two of each kind.
test('demos take no place among the real exports, nor these among the demos', () => {
  updateSettings({ dataRetentionCount: 2 });
  for (const id of ['a', 'b', 'c_demo', 'd_demo', 'e_demo', 'f']) addExport(id);
  expect(listedIds()).toEqual(['f', 'e_demo', 'd_demo', 'b']);
});

// The settings file breaks off in the middle of its JSON. A fallback to some default count here
// could delete exports that the customer chose to keep.
test('nothing is pruned while the settings cannot be read', () => {
  const oldest = addExport('oldest');
  userData.write('settings.json', '{"dataRetentionCount": 500, "the');
  for (let number = 1; number <= 20; number++) addExport(`newer${number}`);
  expect(listedIds()).toHaveLength(21);
  expect(folderExists(oldest)).toBe(true);
});

// Adding c already prunes a, hence the false for a second deletion. The folder stays while b or c
// names it.
test('a shared folder goes with the last entry that names it', () => {
  updateSettings({ dataRetentionCount: 2 });
  const pruned = addExport('a', 'demo');
  addExport('b', 'demo');
  addExport('c', 'demo');
  expect(deleteHistoryEntry('a')).toBe(false);
  expect(deleteHistoryEntry('b')).toBe(true);
  expect(existsSync(pruned.jsonPath)).toBe(true);
  deleteHistoryEntry('c');
  expect(folderExists(pruned)).toBe(false);
});

// The first entry names the root while its snapshot lies deeper, so nothing is removed for it. For
// the second, the paths alone are compared, so the missing file does not matter.
test('only the folder that holds the snapshot goes with an entry, also once that snapshot is gone', () => {
  const root = join(userData.documents, 'Quorvane Reports');
  const [wrong, own] = [addExport('wrong'), addExport('own')];
  updateHistoryEntry('wrong', { folder: root });
  rmSync(own.jsonPath);
  expect(['wrong', 'own'].map(deleteHistoryEntry)).toEqual([true, true]);
  expect([wrong, own].map(folderExists)).toEqual([true, false]);
});

// A folder in the place of the file that is being written makes the write fail. As the list is
// written before any folder is removed, the old export keeps both its entry and its files.
test('no folder is pruned when the history cannot be written', () => {
  updateSettings({ dataRetentionCount: 1 });
  const old = addExport('a');
  mkdirSync(join(userData.folder, 'history.json.writing'));
  expect(() => addExport('b')).toThrow();
  expect(listedIds()).toEqual(['a']);
  expect(existsSync(old.jsonPath)).toBe(true);
});

// Node refuses a path with a null character, so the removal throws after the list was written.
test('a folder that cannot be removed is logged, and its entry goes all the same', () => {
  addHistoryEntry(historyEntry('a', join(userData.root, 'no\0name')));
  expect(deleteHistoryEntry('a')).toBe(true);
  expect(listedIds()).toEqual([]);
  expect(userData.log()).toContain('[WARN] Kon exportmap niet verwijderen "');
});
