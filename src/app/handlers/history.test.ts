/*
 * Tests the history handlers against files in the folders of useUserData. They cover which
 * snapshots may be loaded, what a deletion does to the profile's last export, and what it answers
 * when files stay behind.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { historyEntry } from '../../../tests/support/stores/historyEntry';
import { useUserData } from '../../../tests/support/stores/userData';
import { addHistoryEntry, listHistory } from '../../core/history/store';
import { mainT } from '../../core/messages/main';
import { listProfiles } from '../../core/profiles/store';
import { removePath } from '../../core/storage/removePath';
import { historyHandlers } from './history';

// As a spy, removePath still removes files, and a single test can make it throw.
vi.mock('../../core/storage/removePath', { spy: true });

const userData = useUserData();

test("the page can load a history entry's snapshot and no other file", () => {
  const { jsonPath } = addHistoryEntry(historyEntry('a', userData.folder));
  // The entry exists but its file does not, which gives null and no error.
  expect(historyHandlers.loadSnapshot(jsonPath)).toBeNull();

  userData.write('export.json', { id: 'a' });
  expect(historyHandlers.loadSnapshot(jsonPath)).toEqual({ id: 'a' });
  // A path that belongs to no entry gives null, even in the same folder as the snapshot.
  expect(historyHandlers.loadSnapshot(join(userData.folder, 'history.json'))).toBeNull();

  // The JSON breaks off halfway. The path is accepted and the file exists, so this throws where a
  // missing file gives null.
  userData.write('export.json', '{"id":');
  expect(() => historyHandlers.loadSnapshot(jsonPath)).toThrow(mainT('en').snapshotMissing);
});

test("the last export on a customer's profile is the newest that is left", () => {
  // The profile says 10:02 while the May entry says 10:00, so the test can tell an untouched
  // profile from a rewritten one.
  const profile = { id: 'acme', name: 'Acme', lastExportAt: '2025-05-01T10:02:00.000Z', lastExportStatus: 'success' };
  userData.write('profiles.json', [profile]);
  addHistoryEntry(historyEntry('march', 'a', { partial: true }));
  addHistoryEntry(historyEntry('may', 'b', { createdAt: '2025-05-01T10:00:00.000Z' }));
  addHistoryEntry(historyEntry('january', 'c', { createdAt: '2025-01-01T10:00:00.000Z' }));
  addHistoryEntry(historyEntry('orphan', 'd', { profileId: 'gone' }));
  const told = (id: string) => {
    historyHandlers.deleteHistory(id);
    return listProfiles().map(({ lastExportAt, lastExportStatus }) => [lastExportAt, lastExportStatus]);
  };
  expect(told('january')).toEqual([[profile.lastExportAt, 'success']]);
  // May was the newest, so March takes over, and its partial flag becomes the status.
  expect(told('may')).toEqual([['2025-03-01T10:00:00.000Z', 'partial']]);
  // January went first, so no export is left and both fields are cleared.
  expect(told('march')).toEqual([[undefined, undefined]]);
  // The customer of this entry does not exist, and deleting it must not create a second profile.
  expect(told('orphan')).toHaveLength(1);
});

test('a deletion says when files stay behind, but not for a folder that another export needs', () => {
  const [own, shared] = [join(userData.root, 'own'), join(userData.root, 'shared')];
  for (const folder of [own, shared]) mkdirSync(folder);
  addHistoryEntry(historyEntry('own', own));
  for (const id of ['first', 'second']) addHistoryEntry(historyEntry(id, shared));
  // Throws once, so it hits the first deletion, that of 'own'.
  vi.mocked(removePath).mockImplementationOnce(() => {
    throw new Error('EBUSY: resource busy or locked');
  });

  // 'first' answers true because 'second' still needs the shared folder. The repeated 'second'
  // finds no entry and answers false.
  expect(['own', 'first', 'second', 'second'].map((id) => historyHandlers.deleteHistory(id))).toEqual([
    'filesLeft',
    true,
    true,
    false,
  ]);
  expect(listHistory()).toEqual([]);
});
