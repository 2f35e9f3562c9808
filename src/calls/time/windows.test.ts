/*
 * Checks the bounds of the three kinds of window around one fixed anchor. Windows are half open,
 * so the end of one calendar day is the start of the next and no instant belongs to both.
 */
import { expect, test } from 'vitest';
import { allTimeWindow, calendarDayWindow, inWindow, rollingWindow } from './windows';

const anchorUtc = '2024-05-01T12:00:00.000Z';
const anchor = Date.parse(anchorUtc);

test('the rolling window holds its start but not its anchor', () => {
  const window = rollingWindow(anchor, 'Europe/Brussels');
  // An unreadable or absent time gives NaN, which fails both comparisons.
  const times = ['2024-04-30T11:59:59.999Z', '2024-04-30T12:00:00.000Z', anchorUtc, 'soon', undefined];
  expect(times.map((time) => inWindow(time, window))).toEqual([false, true, false, false, false]);
});

test('all time runs to ten years after the anchor', () => {
  // The end is 3650 days on, not ten calendar years: the leap days of 2028 and 2032 make it 29
  // April.
  expect(allTimeWindow(anchor, 'UTC')).toMatchObject({
    fromUtc: '1970-01-01T00:00:00.000Z',
    toUtc: '2034-04-29T12:00:00.000Z',
  });
});

// Santiago skips midnight itself on this day, so the start is read with the old offset of -04:00
// and the day lasts 23 hours.
test.each([
  ['2024-03-31', 'Europe/Brussels', '2024-03-30T23:00:00.000Z', '2024-03-31T22:00:00.000Z'],
  ['2024-10-27', 'Europe/Brussels', '2024-10-26T22:00:00.000Z', '2024-10-27T23:00:00.000Z'],
  ['2024-12-31', 'UTC', '2024-12-31T00:00:00.000Z', '2025-01-01T00:00:00.000Z'],
  ['2024-09-08', 'America/Santiago', '2024-09-08T04:00:00.000Z', '2024-09-09T03:00:00.000Z'],
])('the day %s in %s runs from %s to %s', (day, zone, fromUtc, toUtc) => {
  expect(calendarDayWindow(day, zone, anchor)).toEqual({ kind: 'calendarDay', fromUtc, toUtc, zone, anchorUtc });
});
