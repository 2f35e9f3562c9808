/*
 * Stores exports in a test user data folder and reads back the report, the snapshot file and the
 * history. The tests cover what counts as the previous export, how demos differ from real exports,
 * what remains when the report fails, and which folder a demo gets.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { snapshot, user } from '../../../tests/support/records';
import { newMarksIn } from '../../../tests/support/stores/storedExport';
import { useUserData } from '../../../tests/support/stores/userData';
import { formatDateStamp } from '../../core/clock';
import { profileHistoryDir } from '../../core/history/exportFolders';
import { listHistory } from '../../core/history/store';
import { getProfile, upsertProfile } from '../../core/profiles/store';
import { generateReportHtml } from '../../report/assemble';
import { loadSnapshot } from '../../snapshot/files';
import type { Snapshot } from '../../snapshot/record';
import { latestSnapshotFor } from '../handlers/sbc';
import { runDemoExport } from './demoExport';
import { storeExport } from './storeExport';

// With `spy`, the real generator still runs, so the tests read real HTML. Only the call that a
// test overrides behaves otherwise.
vi.mock('../../report/assemble', { spy: true });

const userData = useUserData();

/**
 * The day follows a fixed 0 in the date, so it must be 1 to 9. A higher day is a later export.
 */
function tenantOn(day: number, names: readonly string[], errors: Snapshot['errors'] = {}): Snapshot {
  const users = names.map((name) => user({ userPrincipalName: `${name}@acme.example` }));
  return snapshot({ id: `export-${day}`, createdAt: `2025-03-0${day}T10:00:00.000Z`, users, errors });
}

test('the report marks what is new since the last real export, as far as that one knew', async () => {
  const profile = upsertProfile({ name: 'Acme' });
  // Each call also adds an export to the history, which later calls are compared with.
  const marksOf = async (tenant: Snapshot) =>
    newMarksIn(readFileSync((await storeExport(profile, tenant, 'tenant')).htmlPath, 'utf8'));

  // There is no earlier export to compare with, so nothing is marked.
  expect(await marksOf(tenantOn(1, ['an', 'bo']))).toBe(0);
  await runDemoExport(profile.id);
  // The demo in between is passed over: compared with day 1, only cas is new.
  expect(await marksOf(tenantOn(2, ['an', 'bo', 'cas']))).toBe(1);
  // This export could not read its users, so its empty list does not mean that they were gone.
  // Otherwise day 4 would mark all three.
  await marksOf(tenantOn(3, [], { users: 'Access denied' }));
  expect(await marksOf(tenantOn(4, ['an', 'bo', 'cas']))).toBe(0);
});

test('a demo says so in its report, and is the last export only of a customer without a real one', async () => {
  const { id } = upsertProfile({ name: 'Acme', reportLanguage: 'en' });
  const demo = await runDemoExport(id);
  const { lastExportAt } = getProfile(id) ?? {};
  expect(lastExportAt).toBeDefined();

  // storeExport itself leaves the profile's date alone, so below it must still be that of the
  // first demo.
  const real = await storeExport(upsertProfile({ id }), tenantOn(1, ['an']), 'tenant');
  await runDemoExport(id);
  expect(getProfile(id)?.lastExportAt).toBe(lastExportAt);
  expect(latestSnapshotFor(id)?.id).toBe(real.snapshot.id);
  // Splitting gives one piece more than the phrase occurs, hence the minus one.
  const marks = [demo, real].map(
    ({ htmlPath }) => readFileSync(htmlPath, 'utf8').split('not a real tenant').length - 1,
  );
  expect(marks).toEqual([2, 0]);
});

test('the snapshot survives a report that fails', async () => {
  const profile = upsertProfile({ name: 'Acme' });
  const tenant = tenantOn(1, ['an']);
  // Fails once, after saveSnapshot and before addHistoryEntry, which is why the file exists and
  // the history stays empty.
  vi.mocked(generateReportHtml).mockImplementationOnce(() => {
    throw new Error('No report');
  });

  await expect(storeExport(profile, tenant, 'tenant')).rejects.toThrow('No report');

  const history = profileHistoryDir(profile.id, profile.name);
  expect(readdirSync(history).map((stamp) => loadSnapshot(join(history, stamp, 'export.json')))).toEqual([tenant]);
  expect(listHistory()).toEqual([]);
});

test("a day's demo exports share a folder, but not with another customer of the same slug", async () => {
  const first = { id: 'first', name: 'Café' };
  const second = { id: '../../imported', name: 'Cafe' };
  userData.write('profiles.json', [first, second]);

  // Each customer exports twice at once, so sharing a folder and keeping two customers apart are
  // tried together.
  const results = await Promise.all([first, second, first, second].map(({ id }) => runDemoExport(id)));

  const [usual, apart] = [`${formatDateStamp()}_demo`, `${formatDateStamp()}________demo`];
  expect(results.map(({ history }) => basename(history.folder))).toEqual([usual, apart, usual, apart]);
  // Two folders, yet four entries: a shared folder does not merge the history.
  expect(listHistory()).toHaveLength(4);
});
