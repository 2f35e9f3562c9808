/*
 * Pins down how exports are grouped by age, where cards begin and end, and how filters combine.
 * The labels are those of the Dutch dictionary, and times are written in local time because the
 * grouping counts from local midnight.
 */
import { expect, test } from 'vitest';
import { historyEntry } from '../../../../tests/support/stores/historyEntry';
import { build } from '../../shell/language/dictionary';
import { bucketOf, placeInCard } from './buckets';
import { type Filters, filterHistory } from './filters';

const t = build('nl');
/**
 * A time without an offset is read as local, so the expectations hold in whatever time zone the
 * tests run.
 */
const iso = (localTime: string) => new Date(localTime).toISOString();

// The cases sit on the edges. From midnight on 20 July, 14 July 00:00 is exactly 6 days back and
// still this week; one second earlier is more than 6 and falls to the month. 29 June at noon is
// 3.5 days before 3 July, so the week wins over the change of month.
test.each([
  ['2026-07-21T09:00', '2026-07-20', 'Vandaag'],
  ['2026-07-20T00:00', '2026-07-20', 'Vandaag'],
  ['2026-07-19T23:59:59', '2026-07-20', 'Gisteren'],
  ['2026-07-19T00:00', '2026-07-20', 'Gisteren'],
  ['2026-07-14T00:00', '2026-07-20', 'Deze week'],
  ['2026-07-13T23:59:59', '2026-07-20', 'Deze maand'],
  ['2026-06-29T12:00', '2026-07-03', 'Deze week'],
  ['2026-06-30T12:00', '2026-07-20', 'Juni 2026'],
  ['2025-07-01T12:00', '2026-07-20', 'Juli 2025'],
])('an export of %s stands on %s under "%s"', (time, today, label) => {
  expect(bucketOf(iso(time), t, new Date(`${today}T15:00`))).toBe(label);
});

// `placeInCard` compares with the real clock, so the dates lie far enough back to get a month
// heading on any later day.
test('a heading opens each card, also for a time that cannot be read', () => {
  const times = [iso('2020-02-10T12:00'), iso('2020-02-05T12:00'), 'broken'];
  const entries = times.map((createdAt) => historyEntry(createdAt, '', { createdAt }));
  expect(entries.map((_, index) => placeInCard(entries, index, t)).map(({ heading, last }) => [heading, last])).toEqual(
    [
      ['Februari 2020', false],
      [undefined, true],
      ['onbekend', true],
    ],
  );
});

// Each letter of the expected string is the id of one export that stays, in order.
test.each<[Partial<Filters>, string]>([
  [{ search: '  ' }, 'abc'],
  [{ search: ' BREAD.ex ' }, 'c'],
  [{ search: 'acme', status: 'full' }, 'a'],
  [{ status: 'partial' }, 'bc'],
  [{ status: 'partial', profileId: 'anna' }, 'c'],
])('the filters %j leave %s', (filters, ids) => {
  const history = [
    historyEntry('a', ''),
    historyEntry('b', '', { partial: true }),
    historyEntry('c', '', { partial: true, profileId: 'anna', customerName: 'Anna', tenantDomain: 'bread.example' }),
  ];
  expect(filterHistory(history, { search: '', status: 'all', ...filters }).map(({ id }) => id)).toEqual([...ids]);
});
