/*
 * Checks how the texts of business hours become ranges in minutes, which days count as open, and
 * which range a moment falls in. The tests build a week from short lists of slots and use English
 * names.
 */
import { describe, expect, it } from 'vitest';
import { attendant } from '../../../tests/support/records';
import { openDaysText, openRangeAt, weekHours } from './openingHours';

/**
 * Gives all seven days from Monday on; a day without a slot has no ranges.
 */
function week(...slots: [day: string, ...ranges: string[]][]) {
  return weekHours(attendant({ businessHours: slots.map(([day, ...ranges]) => ({ day, ranges })) }), 'en');
}

describe('weekHours', () => {
  it.each([
    ['22:00-02:00', { start: 1320, end: 1560, overnight: true, text: '22:00 – 02:00 (next day)' }, 240],
    ['00:00 – 00:00', { start: 0, end: 1440, overnight: false, text: '00:00 – 24:00' }, 1440],
    ['17:00-17:00', { start: 1020, end: 1020, overnight: false, text: '17:00 – 17:00' }, 0],
    ['8h30—12.00', { start: 510, end: 720, overnight: false, text: '08:30 – 12:00' }, 210],
    ['20:00-25:00', { start: 1200, end: 1440, overnight: false, text: '20:00 – 24:00' }, 240],
  ])('reads %s', (text, range, minutes) => {
    // 02:00 lies before 22:00, so it ends at 120 + 1440 = 1560. An end at 00:00 means 1440, 25:00
    // is capped there, and equal times give no minutes.
    expect(week(['Monday', text])[0]).toMatchObject({ ranges: [range], raw: [], minutes });
  });

  it('takes the first slot of a day, sorts its ranges and keeps what it cannot read', () => {
    const days = week(['TUESDAY', '13:00–17:00', '08:00', 'noon-14:00', '09:00–12:00'], ['Tuesday', '00:00–00:00']);
    // The first slot gives 240 + 180 = 420; the second one for Tuesday would have given 1440.
    expect(days.map(({ minutes }) => minutes)).toEqual([0, 420, 0, 0, 0, 0, 0]);
    expect(days[1]).toMatchObject({
      key: 'tuesday',
      short: 'Tue',
      long: 'Tuesday',
      ranges: [{ start: 540 }, { start: 780 }],
      raw: ['08:00', 'noon-14:00'],
    });
  });
});

it.each([
  ['Monday Tuesday Wednesday Thursday Friday', 'Mon–Fri'],
  ['Monday Tuesday Thursday', 'Mon, Tue, Thu'],
  ['Monday Friday Saturday Sunday', 'Mon, Fri–Sun'],
  ['Someday', ''],
])('writes the open days %s as "%s", also when their hours are unreadable', (days, text) => {
  // "08:00" is a single time and so stays unread, yet the day counts as open.
  expect(openDaysText(week(...days.split(' ').map((day): [string, string] => [day, '08:00'])))).toBe(text);
});

// 2 March 2026 is a Monday.
it.each([
  [6, 21, 59, undefined],
  [6, 22, 0, 'Friday'],
  [7, 5, 59, 'Friday'],
  [7, 6, 0, undefined],
  [2, 0, 30, 'Sunday'],
  [3, 23, 59, 'Tuesday'],
  [4, 0, 0, undefined],
])('on %i March at %i:%i the open range is that of %s', (day, hour, minute, found) => {
  const days = week(['Tuesday', '08:00–00:00'], ['Friday', '22:00–06:00'], ['Sunday', '20:00–01:00']);
  // Saturday 05:59 is tried as minute 359 + 1440 = 1799 of Friday, whose range ends at 1800. For
  // Monday, the day before is the last of the week, Sunday.
  expect(openRangeAt(days, { year: 2026, month: 3, day, hour, minute })?.day.long).toBe(found);
});
