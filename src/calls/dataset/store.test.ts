/*
 * Checks how a dataset is written, read back and deleted in a user data folder of the test. Saving
 * prunes first and returns what it wrote; loading falls back to an empty dataset when the file
 * cannot be used.
 */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, it } from 'vitest';
import { callFixture, datasetOf, importFile, yesterday } from '../../../tests/support/calls/calls';
import { useUserData } from '../../../tests/support/stores/userData';
import { emptyDataset } from './record';
import { deleteDataset, fileOf, loadDataset, saveDataset } from './store';

const userData = useUserData();

it('saves compact JSON without what has aged out, reads it back and deletes it', () => {
  const dataset = datasetOf(
    importFile(callFixture('tac-pstn')),
    importFile(callFixture('graph-call-record', yesterday())),
  );
  // A field that the code does not know must survive both saving and loading.
  const saved = saveDataset(Object.assign({ fromNewerVersion: [1] }, dataset));
  expect(saved).toMatchObject({ fromNewerVersion: [1], records: [{ source: 'graph-call-record' }] });
  expect(readFileSync(fileOf('p1'), 'utf8')).toBe(`${JSON.stringify(saved)}\n`);
  expect(loadDataset('p1')).toStrictEqual(saved);
  expect(userData.log()).toContain('[calls] 2 rijen ouder dan 45 dagen opgeruimd');
  deleteDataset('p1');
  // Deleting a file that is already gone must not throw.
  deleteDataset('p1');
  expect(loadDataset('p1')).toEqual(emptyDataset('p1'));
});

// JSON that was cut off, another version, runs that are no list, and a record that is null.
it.each([
  '{"version":1,"runs":[],"records":[{"id":',
  '{"version":2,"runs":[],"records":[]}',
  '{"version":1,"runs":{},"records":[]}',
  '{"version":1,"runs":[],"records":[null]}',
])('counts %s as empty and keeps it aside before saving', (content) => {
  const folder = dirname(fileOf('p1'));
  mkdirSync(folder, { recursive: true });
  writeFileSync(fileOf('p1'), content);
  // Loading alone leaves the damaged file in place; the save moves it aside under another name,
  // with its content unchanged.
  expect(saveDataset(loadDataset('p1'))).toEqual(emptyDataset('p1'));
  const copies = readdirSync(folder).filter((name) => name !== 'p1.json');
  expect(copies.map((name) => readFileSync(join(folder, name), 'utf8'))).toEqual([content]);
  expect(userData.log()).toContain('[calls] dataset kon niet gelezen worden "SyntaxError"');
});

it("deletes every copy of a customer's calls, and nobody else's", () => {
  const folder = dirname(fileOf('p1'));
  mkdirSync(folder, { recursive: true });
  // The id p10 begins with p1, so a deletion that matched on the bare prefix would take its files
  // too.
  for (const id of ['p1', 'p10']) {
    writeFileSync(fileOf(id), 'damaged');
    saveDataset(loadDataset(id));
  }
  writeFileSync(`${fileOf('p1')}.writing`, 'broken off');
  deleteDataset('p1');
  expect(readdirSync(folder).sort()).toEqual(['p10.json', expect.stringContaining('p10.json.unreadable-')]);
});

it('stays inside its folder whatever the id', () => {
  // Dots and slashes are dropped before the cut at 80 characters, so none of them counts towards
  // the length.
  expect(fileOf(`../..\\${'a'.repeat(100)}`)).toBe(join(userData.folder, 'call-data', `${'a'.repeat(80)}.json`));
});
