/*
 * Checks how holiday dates are read, written and compared with a clock. The cases mix year-first
 * and day-first texts, ends at midnight, and texts that are no date. Some tests set the time zone
 * of the process, to show that its summer time does not affect the result.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { activeHoliday, formatHolidayDate, holidayRange, parseLocalDate } from './holidays';
import { wallClock } from './wallClock';

// The zone set by one test must not reach the next, whose dates may be in local time.
afterEach(() => vi.unstubAllEnvs());

it.each([
  ['2024-12-25T00:00:00', new Date(2024, 11, 25), '25 Dec 2024'],
  ['2024-12-25 18:05:00Z', new Date(2024, 11, 25, 18, 5), '25 Dec 2024 18:05'],
  ['25/12/2024 09:30', new Date(2024, 11, 25, 9, 30), '25 Dec 2024 09:30'],
  ['1.5.2025  9:30', new Date(2025, 4, 1, 9, 30), '1 May 2025 09:30'],
  ['2024-02-30', new Date(2024, 2, 1), '1 Mar 2024'],
  ['Christmas 2024-12-25', undefined, 'Christmas 2024-12-25'],
  [undefined, undefined, ''],
])('reads and writes the holiday date %s', (text, date, written) => {
  // The expected dates are in local time too, so this holds in whatever zone the tests run.
  expect(parseLocalDate(text)).toEqual(date);
  expect(formatHolidayDate(text, 'en')).toBe(written);
});

it('writes a time as stored, also one that summer time skips on this computer', () => {
  vi.stubEnv('TZ', 'Europe/Brussels');
  // In Brussels the clock went from 02:00 to 03:00 that night, so a local date could not hold
  // 02:30.
  expect(formatHolidayDate('2024-03-31T02:30', 'fr')).toBe('31 mars 2024 02:30');
});

it.each([
  ['2024-12-25T00:00:00', '2024-12-26T00:00:00', '25 Dec 2024'],
  ['2024-12-31', '2025-01-02', '31 Dec 2024 → 1 Jan 2025'],
  ['2024-12-24T12:00', '2024-12-25T00:00', '24 Dec 2024 12:00 → 24 Dec 2024 24:00'],
  ['2024-12-24', '2024-12-25T12:00', '24 Dec 2024 → 25 Dec 2024 12:00'],
  ['2024-12-25', '25/12/2024', '25 Dec 2024'],
  [undefined, '2024-12-27', '27 Dec 2024'],
  [undefined, undefined, ''],
])('writes a holiday from %s to %s', (startDate, endDate, text) => {
  // An end at midnight is written as the day before it, or as 24:00 when the start has a time.
  // Equal dates in two notations merge into one.
  expect(holidayRange({ name: 'Christmas', startDate, endDate }, 'en')).toBe(text);
});

it.each([
  ['2026-12-25T12:00', '2026-12-27', '2026-12-25T11:59', false],
  ['2026-12-25T12:00', '2026-12-27', '2026-12-25T12:00', true],
  ['2026-12-25T12:00', '2026-12-27', '2026-12-27T00:00', false],
  ['25/12/2026', undefined, '2026-12-25T23:59', true],
  ['25/12/2026', 'soon', '2026-12-26T00:00', false],
  ['2026-12-25', '2026-12-25', '2026-12-25T00:00', false],
  ['Christmas', '2026-12-27', '2026-12-25T10:00', false],
  // This computer's summer time skips that hour; the attendant's zone need not.
  ['2026-03-29T02:30', undefined, '2026-03-29T03:00', true],
])('a holiday from %s until %s is active at %s: %s', (startDate, endDate, moment, active) => {
  vi.stubEnv('TZ', 'Europe/Brussels');
  const holiday = { name: 'Feast', startDate, endDate };
  // The moment is read as UTC and shown in UTC, so the clock has exactly the digits of the row.
  expect(activeHoliday([holiday], wallClock(new Date(`${moment}Z`), 'UTC').clock)).toBe(active ? holiday : undefined);
});
