/*
 * Checks which items of a profile file an import adds, which of their fields it takes over and
 * when it refuses the file as a whole. The items go through JSON text, as they would from a real
 * file, and the outcome is read back from the store. The fixed clock makes the times that the
 * import fills in predictable, while ids that it generates are matched by their form.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useUserData } from '../../../tests/support/stores/userData';
import { readProfiles } from './store';
import { exportProfilesJson, importProfilesJson } from './transfer';

const userData = useUserData();
const NOW = '2025-03-01T10:00:00.000Z';
const NEW_ID = expect.stringMatching(/^[\da-f-]{36}$/);
const importItems = (...items: unknown[]) => importProfilesJson(JSON.stringify(items));

beforeEach(() => void vi.setSystemTime(NOW));
afterEach(() => vi.useRealTimers());

test('an exported profile arrives whole on another machine', () => {
  const profile = {
    id: 'Acme_1-a',
    name: 'Acme',
    logoDataUrl: 'data:image/png;base64,AAAA',
    favorite: false,
    tags: ['gold'],
    reportLanguage: 'fr',
    callImport: { path: 'D:\\Calls', tenantConfirmed: true, periodHours: 24 },
    createdAt: '2020-01-01T00:00:00.000Z',
    fromLaterVersion: { kept: true },
  };
  userData.write('profiles.json', [profile]);
  const file = exportProfilesJson();
  // With the profile still stored, the import would skip it as known.
  userData.write('profiles.json', []);
  // The text starts with a byte order mark, which `JSON.parse` by itself rejects.
  expect(importProfilesJson(`\uFEFF${file}`)).toEqual({ imported: 1, skipped: 0 });
  // `createdAt` and the unknown field survive; `updatedAt` becomes the time of the import.
  expect(readProfiles()).toEqual([{ ...profile, updatedAt: NOW }]);
});

test('known customers and items without a name are skipped', () => {
  userData.write('profiles.json', [{ id: 'a', name: 'Acme', tenantDomain: 'acme.example' }]);
  const known = [
    { id: 'a', name: 'Renamed' },
    { name: 'Acme', tenantDomain: 'ACME.example' },
  ];
  const nameless = [null, 'Bravo', { name: '' }, { name: 7 }, { name: ['Bravo'] }];
  // Both resemble the stored Acme but count as new: the first has no domain, and the second
  // differs in the case of its name, which matters, unlike that of a domain.
  const fresh = [{ name: 'Acme' }, { name: 'ACME', tenantDomain: 'acme.example' }];
  // The last item equals the first fresh one, added a moment before, since an empty domain counts
  // as none. With 2 known and 5 nameless items that makes 8 skipped.
  expect(importItems(...known, ...nameless, ...fresh, { name: 'Acme', tenantDomain: '' })).toEqual({
    imported: 2,
    skipped: 8,
  });
  expect(readProfiles().slice(1)).toMatchObject(fresh);
});

// Each case spoils only fields beside the name, so the customer still arrives, without those
// fields and with a generated id and times where needed. The id of 81 characters is one too long.
test.each([
  { id: '../../settings' },
  { id: 'a'.repeat(81) },
  { id: 'abc\n' },
  { id: 7, tenantDomain: 7, notes: null, favorite: 'yes', createdAt: 0 },
  { tags: ['gold', 1], reportLanguage: 'de', callImport: { path: 7 } },
  { logoDataUrl: 'https://tracker.example/logo.png' },
  { logoDataUrl: 'data:image/heic;base64,AAAA' },
])('nothing of %j is taken over', (fields) => {
  importItems({ name: 'Acme', ...fields });
  expect(readProfiles()).toEqual([{ id: NEW_ID, name: 'Acme', createdAt: NOW, updatedAt: NOW }]);
});

test('an id that differs from another only in case is replaced', () => {
  userData.write('profiles.json', [{ id: 'acme', name: 'Acme' }]);
  // 'ACME' clashes with a stored id, 'b' with the 'B' that this same import has just added.
  importItems({ id: 'ACME', name: 'Other' }, { id: 'B', name: 'Bravo' }, { id: 'b', name: 'Beta' });
  expect(readProfiles().map(({ id }) => id)).toEqual(['acme', NEW_ID, 'B', NEW_ID]);
});

test('a file that holds no list is refused', () => {
  // Broken JSON fails in the parser, valid JSON that is no list in the import's own check.
  expect(() => importProfilesJson('[{')).toThrow(SyntaxError);
  expect(() => importProfilesJson('{"name": "Acme"}')).toThrow('Invalid profile file');
});
