/*
 * Runs source texts through parseSourceTime and compares the whole result, so an unexpected issue
 * or a missing time fails as well. A text with its own zone yields its instant directly; other
 * texts are read by the date order and then placed in Brussels, at +01:00 in winter and +02:00 in
 * summer.
 */
import { expect, test } from 'vitest';
import { type DateOrder, parseSourceTime } from './sourceTime';

const inBrussels = (text: string | undefined, dateFormat: DateOrder = 'dmy') =>
  parseSourceTime(text, { zone: 'Europe/Brussels', dateFormat });

// A zone in the text overrides Brussels: 24:00 on 1 May at -00:30 is 00:00 on 2 May plus 30
// minutes. Without a zone, 12:05 AM on 1 May becomes hour 0, which at +02:00 is 22:05 UTC on 30
// April.
test.each<[string, DateOrder, string]>([
  ['2024-05-01T10:00:00+0200', 'mdy', '2024-05-01T08:00:00.000Z'],
  [' 2024-05-01t08:00z ', 'iso', '2024-05-01T08:00:00.000Z'],
  ['2024-05-01 10:00:00,1239999 -03:30', 'dmy', '2024-05-01T13:30:00.123Z'],
  ['2024-05-01T24:00-00:30', 'iso', '2024-05-02T00:30:00.000Z'],
  ['2024-5-1 9:05:07.5', 'mdy', '2024-05-01T07:05:07.500Z'],
  ['29.02-2024 10:00', 'dmy', '2024-02-29T09:00:00.000Z'],
  ['5/1/2024 12:05 AM', 'mdy', '2024-04-30T22:05:00.000Z'],
  ['5/1/2024 12:05 PM', 'mdy', '2024-05-01T10:05:00.000Z'],
  ['5/1/2024, 1:00:00p.m.', 'mdy', '2024-05-01T11:00:00.000Z'],
  ['2024-10-27 03:30', 'iso', '2024-10-27T02:30:00.000Z'],
  ['2024-03-31 01:59', 'iso', '2024-03-31T00:59:00.000Z'],
  ['1970-01-01 00:00', 'iso', '1969-12-31T23:00:00.000Z'],
])('%j under %s is %s', (text, order, utc) => {
  expect(inBrussels(text, order)).toStrictEqual({ utc });
});

// The last row is well formed, but its offset carries it into the year 10000, whose UTC text is
// longer than 24 characters.
test.each<[string, DateOrder]>([
  ['2024-02-30T10:00:00Z', 'iso'],
  ['2024-02-30 10:00', 'iso'],
  ['29/02/2100 10:00', 'dmy'],
  ['31/04/2024 10:00', 'dmy'],
  ['2024-05-01T25:00Z', 'iso'],
  ['2024-05-01T24:00:01Z', 'iso'],
  ['2024-05-01T10:00+24:00', 'iso'],
  ['2024-05-01 10:60', 'iso'],
  ['2024-05-01T10:00:00 UTC', 'iso'],
  ['2024-05-01t10:00', 'iso'],
  ['2024-05-01', 'iso'],
  ['01/05/24 10:00', 'dmy'],
  ['01/05/2024 10:00', 'iso'],
  ['5/1/2024 0:05 AM', 'mdy'],
  ['5/1/2024 13:05 PM', 'mdy'],
  ['9999-12-31T23:59:59-05:00', 'iso'],
])('%j under %s is unparsable', (text, order) => {
  expect(inBrussels(text, order)).toStrictEqual({ issue: 'unparsable' });
});

// The cut-off at 1971 applies to texts with a zone; the zoneless 1970 row in the first table still
// gives a time.
test.each([undefined, ' ', '1970-01-01T00:00:00Z', '0001-01-01T00:00:00Z'])('%j holds no time', (text) => {
  expect(inBrussels(text)).toStrictEqual({});
});

test('a time that the clocks skip or repeat is read and marked', () => {
  // Neither offset holds here: 02:30 less one hour is 01:30 UTC, when +02:00 already applies, and
  // less two hours is 00:30 UTC, when +01:00 still does.
  expect(inBrussels('2024-03-31 02:30')).toEqual({ utc: '2024-03-31T01:30:00.000Z', issue: 'nonexistent' });
  // Both 00:30 and 01:30 UTC show 02:30 on this night, and the earlier one is taken.
  expect(inBrussels('2024-10-27 02:30')).toEqual({ utc: '2024-10-27T00:30:00.000Z', issue: 'ambiguous' });
});

test('the year 1 stays the year 1, also west of Greenwich', () => {
  // Etc/GMT+5 lies five hours behind UTC despite its plus sign, so midnight there is 05:00 UTC.
  const { utc } = parseSourceTime('1/1/0001 12:00:00 AM', { zone: 'Etc/GMT+5', dateFormat: 'mdy' });
  expect(utc).toBe('0001-01-01T05:00:00.000Z');
});
