/*
 * Exercises creating, updating, sorting, marking and deleting profiles against profiles.json, with
 * the clock fixed at `NOW` so that times can be compared exactly. The seeds are often bare records
 * without a name or dates, which the store accepts as they are. Several tests read the file back
 * as well, because a return value alone would not show what happened to the neighbouring profiles.
 */
import { existsSync } from 'node:fs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useUserData } from '../../../tests/support/stores/userData';
import type { Lang } from '../languages';
import { deleteProfile, getProfile, listProfiles, touchProfileExport, upsertProfile } from './store';

const userData = useUserData();
const NOW = '2025-03-01T10:00:00.000Z';
const callImport = { path: 'D:\\Calls', tenantConfirmed: true };

beforeEach(() => void vi.setSystemTime(NOW));
afterEach(() => vi.useRealTimers());

test('a new profile gets its own id and times, and only fields that are valid at creation', () => {
  const kept = { name: 'Acme', tags: ['gold'], favorite: false };
  // None of these raises an error, they are just dropped: 'de' is no `Lang`, 64 characters is one
  // more than a zone may have, and a creation does not copy `callImport`.
  const refused = { reportLanguage: 'de' as Lang, timeZone: 'z'.repeat(64), callImport };
  // No stored profile has this id, so the input counts as new and its id and `createdAt` give way
  // to fresh ones.
  const created = upsertProfile({ ...kept, ...refused, id: 'unknown', createdAt: 'long ago' });
  expect(created).toStrictEqual({
    ...kept,
    id: expect.stringMatching(/^[\da-f-]{36}$/),
    createdAt: NOW,
    updatedAt: NOW,
  });
  expect(getProfile(created.id)).toStrictEqual(created);

  const valid = { reportLanguage: 'fr', timeZone: 'Europe/Brussels' } as const;
  expect(upsertProfile({ name: 'Bravo', ...valid })).toMatchObject(valid);
});

test('an update stays in place, takes every field, and removes those given without a value', () => {
  userData.write('profiles.json', [{ id: 'z', name: 'Zulu', notes: 'old', createdAt: 'then' }, { id: 'a' }]);
  // `notes` is present but undefined, so it overrides the stored text and is then removed; `name`
  // is absent and therefore stays.
  const updated = upsertProfile({ id: 'z', notes: undefined, callImport });
  expect(updated).toStrictEqual({ id: 'z', name: 'Zulu', createdAt: 'then', updatedAt: NOW, callImport });
  expect(userData.readJson('profiles.json')).toEqual([updated, { id: 'a' }]);
});

test('the list is in alphabetical order whatever the case and accents', () => {
  userData.write('profiles.json', [{ name: 'Zulu' }, { name: 'École' }, {}, { name: 'acme' }, { name: 'Fox' }]);
  expect(listProfiles().map(({ name }) => name)).toEqual([undefined, 'acme', 'École', 'Fox', 'Zulu']);
});

test('marking an export and deleting touch that profile alone', () => {
  userData.write('profiles.json', [{ id: 'a' }, { id: 'b' }, { id: 'c' }]);
  touchProfileExport('b', 'partial');
  expect(deleteProfile('a')).toBe(true);
  expect(userData.readJson('profiles.json')).toEqual([
    { id: 'b', lastExportAt: NOW, lastExportStatus: 'partial', updatedAt: NOW },
    { id: 'c' },
  ]);
});

test('nothing is written for an unknown id', () => {
  touchProfileExport('gone', 'success');
  expect(deleteProfile('gone')).toBe(false);
  // Not even the folder exists, which proves that neither call got as far as a write.
  expect(existsSync(userData.folder)).toBe(false);
});
