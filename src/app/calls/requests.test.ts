/*
 * Holds the cleaning of page requests against values that are almost right. Some of them are
 * refused whole, while others lose a field or fall back to a default.
 */
import { expect, test } from 'vitest';
import { cleanFolder, cleanInterval, cleanMapping, isoOk, windowFromSpec } from './requests';

test.each([
  ['2024-05-01T10:00:00.000Z', true],
  ['2024-05-01T10:00+02:00', true],
  ['2024-02-30T10:00:00Z', false],
  ['2024-05-01', false],
  ['May 1, 2024', false],
  ['call 1', false],
  [1714557600000, false],
])('isoOk(%j) is %s', (value, expected) => {
  expect(isoOk(value)).toBe(expected);
});

test('a period is rewritten in UTC, and must have a length', () => {
  const fromUtc = '2024-05-01T10:00+02:00';
  // 10:00 at +02:00 is 08:00 in UTC, so the next line's end at 08:00Z leaves a period of no
  // length.
  expect(cleanInterval({ fromUtc, toUtc: '2024-05-01T09:00Z' })?.fromUtc).toBe('2024-05-01T08:00:00.000Z');
  expect(cleanInterval({ fromUtc, toUtc: '2024-05-01T08:00Z' })).toBeUndefined();
});

test('a mapping keeps known fields with exact headers', () => {
  // 'end' fails on its letter case. `constructor` is a name every plain object inherits, so a
  // careless lookup would take it for a known field.
  const mapping = { startTime: 'Start', endTime: 'end', constructor: 'End', mediaRegion: 'End' };
  expect(cleanMapping(mapping, ['Start', 'End'])).toEqual({ startTime: 'Start', mediaRegion: 'End' });
});

// The range is checked before rounding: 0.5 is refused although it would round to 1.
test.each([
  [0.5, undefined],
  [1.5, 2],
  [1440, 1440],
  [1441, undefined],
  ['24', undefined],
])('a folder period of %j hours is %j', (asked, periodHours) => {
  const folder = cleanFolder({ path: 'in', tenantConfirmed: 'yes', periodHours: asked });
  expect(folder).toEqual({ path: 'in', tenantConfirmed: false, periodHours });
});

// Brussels is two hours ahead in May, so its day starts at 22:00Z the day before.
test.each([
  [{ kind: 'calendarDay', day: '2024-05-01', zone: 'Europe/Brussels' }, 'calendarDay', '2024-04-30T22:00:00.000Z'],
  [{ kind: 'calendarDay', day: '2024-05-01', zone: 'Mars/Olympus' }, 'calendarDay', '2024-05-01T00:00:00.000Z'],
  [{ kind: 'calendarDay', day: '2024-5-1' }, 'rolling24', '2024-05-02T12:00:00.000Z'],
  [{ kind: 'all' }, 'all', '1970-01-01T00:00:00.000Z'],
])('the window of %j', (spec, kind, fromUtc) => {
  expect(windowFromSpec({ ...spec, anchorUtc: '2024-05-03T12:00:00Z' })).toMatchObject({ kind, fromUtc });
});
