/*
 * Checks that an export gets its calls back only while all of them are still stored. Each case
 * stores demo calls and a snapshot under a clock set back by some days, returns to the present,
 * and asks `callsBefore` for the same snapshot before and after a change to the data set.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { callFixture, datasetOf, importFile, yesterday } from '../../../tests/support/calls/calls';
import { snapshot } from '../../../tests/support/records';
import { useUserData } from '../../../tests/support/stores/userData';
import { mergeRun } from '../../calls/dataset/runs';
import { loadDataset, saveDataset } from '../../calls/dataset/store';
import { demoDataset } from '../../calls/demo/demoDataset';
import { DAY_MS, nowIso } from '../../core/clock';
import { upsertProfile } from '../../core/profiles/store';
import { callsBefore } from './forReports';

useUserData();
// Brings the real clock back also when a case fails while it is still set back.
afterEach(() => void vi.useRealTimers());

const recentImport = () => importFile(callFixture('tac-pstn', yesterday()), { now: nowIso() });

function addRecent(id: string): void {
  const { run, records } = recentImport();
  saveDataset(mergeRun(loadDataset(id), run, records).dataset);
}

// With 45 days of retention, the day before a snapshot of 43 days ago is still whole. At 44.5 days
// that day reaches back to 45.5, so its oldest calls go.
test.each([
  ['all are still there', 43, addRecent, true],
  ['some were cleared away without an import', 44.5, (id: string) => saveDataset(loadDataset(id)), false],
  // As earlier versions left it, which did not note when they cleared.
  ['all were', 80, (id: string) => saveDataset({ ...datasetOf(recentImport()), profileId: id }), false],
])('an export is asked for its calls again: %s', async (_, daysAgo, change, told) => {
  const then = Date.now() - daysAgo * DAY_MS;
  vi.useFakeTimers({ now: then, toFake: ['Date'] });
  const { id } = upsertProfile({ name: 'Acme' });
  saveDataset(demoDataset(id, then));
  const tenant = snapshot({ createdAt: nowIso() });
  vi.useRealTimers();

  const before = await callsBefore(id, tenant);
  expect(before?.analysis.stats.journeys).toBeGreaterThan(0);
  // The calls were found until here, however old, because nothing had saved the data set since. A
  // partial loss must then give no answer at all, not lower numbers.
  change(id);
  expect((await callsBefore(id, tenant))?.analysis.stats).toEqual(told ? before?.analysis.stats : undefined);
});
