/*
 * Tests the studio's report pages from stored exports to the HTML that is written. The exports are
 * made so that the number of users equals the day, which makes the expected number of changes a
 * simple subtraction. A render helper reads the page back and reduces it to its file name,
 * chapters, marks for what is new and count of changes. The last test follows the pages when their
 * export is deleted or pruned.
 */
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';
import { snapshot, user } from '../../../tests/support/records';
import { newMarksIn, storedExport } from '../../../tests/support/stores/storedExport';
import { useUserData } from '../../../tests/support/stores/userData';
import { deleteHistoryEntry } from '../../core/history/store';
import { studioFolder } from '../../core/history/studioPages';
import { updateSettings } from '../../core/settings/store';
import { renderStudioHtml, type StudioSettings } from './studio';

const userData = useUserData();

beforeEach(() => {
  // The studio pages go to the temporary folder, which these variables move into the test's own
  // folder.
  for (const name of ['TMPDIR', 'TEMP']) vi.stubEnv(name, userData.root);
});

/** An export with as many users as the number of its day. Its id is also the name of its folder. */
function exportOn(day: number, id = `day${day}`) {
  // User ids depend on the index alone, so day 4 holds the users of day 1 plus three new ones.
  const users = Array.from({ length: day }, (_, index) =>
    user({ objectId: `u${index}`, displayName: 'Lotte Maes', userPrincipalName: `user${index}@acme.example` }),
  );
  return storedExport(
    join(userData.documents, id),
    snapshot({ id, createdAt: `2025-03-0${day}T10:00:00.000Z`, users }),
  );
}

async function render(id: string, settings: object = {}) {
  const page = await renderStudioHtml(id, { sections: ['users'], ...settings } as StudioSettings);
  const html = readFileSync(page.htmlPath, 'utf8');
  // The chapters are the ids of the section elements, in page order.
  const chapters = [...html.matchAll(/<section [^>]*\bid="([^"]+)"/g)].map(([, chapter]) => chapter);
  return { name: basename(page.htmlPath), changes: page.changes, marks: newMarksIn(html), chapters, html };
}

test('an export is compared with the newest older one that loads, and a demo with demos only', async () => {
  exportOn(1);
  // Broken JSON makes day 2 unloadable, so the search for an older export has to pass over it.
  writeFileSync(exportOn(2).jsonPath, '{');
  exportOn(3, 'day3_demo');
  exportOn(4);
  // Made at the same moment as day 4, so it is not earlier and must not be picked.
  exportOn(4, 'same-time');
  exportOn(5, 'day5_demo');
  const changesOf = (id: string) => render(id, { includeChanges: true });

  // Day 3 is a demo and day 2 does not load, which leaves day 1: 4 - 1 = 3 changes.
  expect(await changesOf('day4')).toMatchObject({ changes: 3, marks: 3 });
  // The newest earlier demo is day 3, so 5 - 3 = 2, although day 4 is nearer in time.
  expect(await changesOf('day5_demo')).toMatchObject({ changes: 2, marks: 2 });
  expect(await changesOf('day1')).toMatchObject({ changes: undefined, marks: 0 });
  // The marks do not depend on the changes chapter: without it the count is absent, but the three
  // new users are still marked.
  expect(await render('day4')).toMatchObject({ changes: undefined, marks: 3 });
});

test.each([
  [{ sections: ['healthChecks', 'users'] }, 'dashboard users appendix'],
  [{ sections: ['healthChecks', 'users'], includeHealthChecks: true }, 'dashboard health users appendix'],
  [{ includeAppendix: false, includeChanges: true }, 'dashboard users changes'],
])('%j gives the chapters %s', async (settings, chapters) => {
  exportOn(1);
  expect((await render(exportOn(2).id, settings)).chapters).toEqual(chapters.split(' '));
});

test.each([
  [{ profile: 'privacy' }, 'day1_privacy_fr.html', false],
  [{ profile: 'privacy', maskPii: false, reportLanguage: 'en' }, 'day1_privacy_en.html', true],
  [{ profile: '../x', maskPii: true, reportLanguage: '../y' }, 'day1_technical_nl.html', false],
])('%j gives the page %s; names readable: %s', async (settings, expectedName, readable) => {
  // The customer's report language applies where the settings name none, which is why the first
  // case ends in "fr".
  userData.write('profiles.json', [{ id: 'acme', name: 'Acme', reportLanguage: 'fr' }]);
  const { name, html } = await render(exportOn(1).id, settings);
  expect([name, html.includes('Lotte Maes')]).toEqual([expectedName, readable]);
});

test('a render says what is missing', async () => {
  // The history entry stays, so this error differs from the one for an id that is not in the
  // history.
  rmSync(exportOn(1).jsonPath);
  await expect(render('day1')).rejects.toThrow('The snapshot data of this export is no longer available');
  await expect(render('day2')).rejects.toThrow('Export not found');
});

test('the pages of an export go when it is deleted or pruned', async () => {
  for (const day of [1, 2, 3]) await render(exportOn(day).id);
  // Day 2 now has two pages, and deleting the export must remove both.
  await render('day2', { profile: 'privacy' });

  deleteHistoryEntry('day2');
  expect(readdirSync(studioFolder())).toEqual(['day1_technical_en.html', 'day3_technical_en.html']);

  // Days 1, 3 and 4 would make three exports, so day 1 is pruned with its page. Day 4 was never
  // rendered and has none.
  updateSettings({ dataRetentionCount: 2 });
  exportOn(4);
  expect(readdirSync(studioFolder())).toEqual(['day3_technical_en.html']);
});
