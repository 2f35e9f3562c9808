/*
 * Checks which zone spellings are accepted, which offset applies at an instant, and how local text
 * is built from that offset. Fixed offsets come from the spelling alone, while named zones go
 * through the remembered block edges.
 */
import { expect, test } from 'vitest';
import { formatInZone, localYmd, offsetLabel } from './localText';
import { fixedOffset, isValidZone, offsetMinutesAt } from './zones';

test.each([
  ['UTC', 0, true],
  ['+14:00', 840, true],
  ['-03:30', -210, true],
  ['Europe/Brussels', undefined, true],
  ['+14:30', undefined, false],
  ['+05:60', undefined, false],
  ['+0530', undefined, false],
  ['Europe/Atlantis', undefined, false],
  ['', undefined, false],
])('the zone %j has the fixed offset %s; valid: %s', (zone, offset, valid) => {
  expect([fixedOffset(zone), isValidZone(zone)]).toEqual([offset, valid]);
});

// New York changes exactly on the edge of a six-hour block and the others inside one; Lord Howe
// moves by only 30 minutes.
test.each([
  ['Europe/Brussels', '2024-03-31T01:00:00Z', 60, 120],
  ['America/New_York', '2024-11-03T06:00:00Z', -240, -300],
  ['Australia/Lord_Howe', '2024-10-05T15:30:00Z', 630, 660],
])('remembered offsets of %s change on the millisecond', (zone, change, before, after) => {
  // The last shift steps back over the change, when the edges are already remembered, to show that
  // they do not leak the later offset.
  const offsets = [-1, 0, -1].map((shift) => offsetMinutesAt(Date.parse(change) + shift, zone));
  expect(offsets).toEqual([before, after, before]);
});

test('times are written as the clocks of the zone show them', () => {
  const utc = '2024-06-30T22:05:09.999Z';
  expect(formatInZone(utc, 'Europe/Brussels')).toBe('2024-07-01 00:05:09');
  // Zero is a real instant, not an absent value; 210 minutes before it is 20:30 on the previous
  // day.
  expect(formatInZone(0, '-03:30', false)).toBe('1969-12-31 20:30');
  expect(localYmd(Date.parse(utc), 'Europe/Brussels')).toBe('2024-07-01');
  expect([undefined, '', 'queue 1', Number.NaN].map((value) => formatInZone(value, 'UTC'))).toEqual(['', '', '', '']);
  const labels = ['Europe/Brussels', '-03:30', 'UTC'].map((zone) => offsetLabel(utc, zone));
  expect(labels).toEqual(['UTC+02:00', 'UTC-03:30', 'UTC+00:00']);
});
