/*
 * Checks how exports fall into days, where month labels go and how counts become levels. The
 * current time is passed in, so the results do not depend on the day of the run.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { exportOf } from '../../../../../tests/support/stores/customers';
import { heatLevel, heatmap } from './heatmap';

afterEach(() => vi.unstubAllEnvs());

/**
 * Without an offset the text is read as local time, so the time zone must be stubbed before this
 * is called.
 */
const exportAt = (localTime: string) => exportOf('Acme', 0, {}, { createdAt: new Date(localTime).toISOString() });
const monthsOn = (localTime: string) =>
  heatmap([], 'en-GB', new Date(localTime)).months.map(({ column, label }) => `${column} ${label}`);

test('an export counts on its local day, also across the change to summer time', () => {
  vi.stubEnv('TZ', 'Europe/Brussels');
  const times = [
    '2025-11-23T23:59',
    '2025-11-24T00:00',
    '2026-03-29T23:59',
    '2026-03-30T00:00',
    '2026-03-30T18:00',
    '2026-04-10T09:00',
  ];
  // The grid runs from Monday 24 November to Sunday 12 April. The export of 23 November falls
  // outside, and the one of 10 April gets a cell but is not in the total, as it lies after the
  // current time.
  const { weeks, total, busiest } = heatmap(times.map(exportAt), 'en-GB', new Date('2026-04-08T00:30'));
  const counted = weeks.flatMap((days, column) => days.flatMap(({ n }, row) => (n ? `${column}/${row}: ${n}` : [])));
  expect(counted).toEqual(['0/0: 1', '17/6: 1', '18/0: 2', '19/4: 1']);
  expect({ total, busiest }).toEqual({ total: 4, busiest: 2 });
  expect(
    weeks
      .at(-1)
      ?.map(({ today, future }) => (today ? 'T' : future ? 'f' : '.'))
      .join(''),
  ).toBe('..Tffff');
});

test('a month is named over its first Monday, and over the first column where there is room', () => {
  // On Sunday 5 April the week still starts in March, so April has no label yet.
  expect(monthsOn('2026-04-05T12:00')).toEqual(['0 Nov', '2 Dec', '7 Jan', '11 Feb', '15 Mar']);
  expect(monthsOn('2026-04-06T12:00')).toEqual(['1 Dec', '6 Jan', '10 Feb', '14 Mar', '19 Apr']);
});

// A lone export gets level 3, not 4. The other rows match quarters of the busiest day, rounded up:
// 3 of 10 is 1.2 quarters and gives 2.
test.each([
  [1, [0, 1], [0, 3]],
  [5, [1, 2, 3, 4, 5], [1, 2, 3, 4, 4]],
  [10, [1, 3, 6, 8], [1, 2, 3, 4]],
])('with a busiest day of %i, %j exports get the levels %j', (busiest, counts, levels) => {
  expect(counts.map((n) => heatLevel(n, busiest))).toEqual(levels);
});
