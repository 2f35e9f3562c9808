/*
 * Exercises the settings store through settings.json: the first run, incomplete and broken files,
 * and updates. A sound but incomplete file is completed in memory only, whereas a broken one is
 * replaced by defaults at the next save and kept aside. The tests often compare the file itself,
 * since what is loaded can differ from what is stored.
 */
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';
import { useUserData } from '../../../tests/support/stores/userData';
import { DEFAULT_PDF_SETTINGS } from './reportOptions';
import { defaultSettings, loadSettings, saveSettings, settingsPath, updateSettings } from './store';

const userData = useUserData();

// The system speaks French here, so Dutch in a result comes from how a stored file is read and not
// from the system.
beforeEach(() => void vi.stubEnv('LANGUAGE', 'fr_BE'));

test("the first run stores the defaults in the system's language and creates the export folder", () => {
  const settings = loadSettings();
  const defaultExportFolder = join(userData.documents, 'Quorvane Reports');
  expect(settings).toMatchObject({ language: 'fr', defaultExportFolder, dataRetentionCount: 20 });
  expect(userData.readJson('settings.json')).toEqual(settings);
  expect(existsSync(defaultExportFolder)).toBe(true);
});

test('an export folder that cannot be created fails only the update that names it, which then changes nothing', () => {
  // With a file in this place, no folder can be created beneath it.
  writeFileSync(userData.documents, 'a file in place of the folder');
  expect(loadSettings().language).toBe('fr');
  // This patch names no folder, so the failure to create the standard one is merely logged and the
  // theme is stored.
  const saved = updateSettings({ theme: 'dark' });
  expect(saved.theme).toBe('dark');
  // The folder is tried before anything is written, so the light theme of the same patch is not
  // stored either.
  expect(() => updateSettings({ theme: 'light', defaultExportFolder: join(userData.documents, 'new') })).toThrow(
    /ENOTDIR|ENOENT/,
  );
  expect(userData.readJson('settings.json')).toEqual(saved);
});

// 1e999 is parsed as Infinity and so falls back to the default, as do null, text and 0. The 0.5 is
// positive and stays; `exportsToKeep` is what later makes it 1.
test.each([
  ['{}', {}],
  ['{"language": "FR", "accent": "green", "defaultPdf": {"reportLanguage": "de"}}', {}],
  ['{"dataRetentionCount": null, "powershellTimeoutSeconds": "300"}', {}],
  ['{"dataRetentionCount": 0, "powershellTimeoutSeconds": 1e999}', {}],
  ['{"defaultExportFolder": "", "defaultPdf": "A4"}', {}],
  ['{"language": "en", "dataRetentionCount": 0.5}', { language: 'en', dataRetentionCount: 0.5 }],
  ['{"defaultPdf": {"sections": ["users"]}}', { defaultPdf: { ...DEFAULT_PDF_SETTINGS, sections: ['users'] } }],
])('%s loads as the Dutch defaults with %j, and is not written back', (stored, differences) => {
  userData.write('settings.json', stored);
  expect(loadSettings()).toStrictEqual({ ...defaultSettings(), language: 'nl', ...differences });
  expect(readFileSync(settingsPath(), 'utf8')).toBe(stored);
});

// 'null' is valid JSON but no record, so it counts as broken like the truncated text.
test.each(['{"theme": "da', 'null'])('the broken file %j stays until a save, which prunes no exports', (broken) => {
  userData.write('settings.json', broken);
  // The usual 20 could prune exports that the unreadable settings had allowed; 500 is the most a
  // user can choose.
  expect(loadSettings()).toEqual({ ...defaultSettings(), dataRetentionCount: 500 });
  expect(readFileSync(settingsPath(), 'utf8')).toBe(broken);
  updateSettings({ theme: 'dark' });
  // The update started from the loaded values, so the 500 is now in the file and outlasts the
  // repair.
  expect(loadSettings()).toMatchObject({ theme: 'dark', dataRetentionCount: 500 });
});

test('saving over a broken file keeps it aside, also when it was never loaded', () => {
  userData.write('settings.json', '{"theme": "da');
  // Nothing has loaded the file before this, so the save itself must discover that it is broken.
  saveSettings(defaultSettings());
  expect(readdirSync(userData.folder)).toContainEqual(expect.stringMatching(/^settings\.json\.unreadable/));
});

test('an update merges report options, clears keys without a value, keeps unknown keys and drops the retired one', () => {
  const defaultPdf = { maskPii: true, reportLanguage: 'en' };
  userData.write('settings.json', { language: 'en', later: 1, showVelmoraBranding: true, defaultPdf });
  // The undefined language clears the stored 'en', while `maskPii`, which the patch does not
  // mention, survives the merge.
  const saved = updateSettings({ accent: 'ocean', defaultPdf: { includeCalls: false, reportLanguage: undefined } });
  // The strict comparison tells an absent key from an undefined one, so it proves that the cleared
  // and retired keys are really gone.
  expect(saved).toStrictEqual({
    ...defaultSettings(),
    language: 'en',
    later: 1,
    accent: 'ocean',
    defaultPdf: { ...DEFAULT_PDF_SETTINGS, maskPii: true, includeCalls: false },
  });
  expect(userData.readJson('settings.json')).toStrictEqual(saved);
});
