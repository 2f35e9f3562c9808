/*
 * Checks how a history is searched, compared and counted, with entries made by their age in days
 * before a fixed moment. The age also serves as the id unless another is given, so most expected
 * ids read as ages.
 */
import { expect, test } from 'vitest';
import { historyEntry } from '../../../../tests/support/stores/historyEntry';
import { DAY_MS } from '../../../core/clock';
import { countsBefore, daysSince, exportsOf, latestByProfile, previousExport, weeklyExports } from './history';

const NOW = Date.parse('2025-06-01T12:00:00Z');

function aged(days: number, id = String(days), profileId = 'acme') {
  return historyEntry(id, 'folder', { profileId, createdAt: new Date(NOW - days * DAY_MS).toISOString() });
}

test("a customer's exports are found in a history of any order", () => {
  const history = [aged(9), aged(2, 'other', 'globex'), aged(1, 'first'), aged(1, 'twin'), aged(5)];
  expect(latestByProfile(history).get('acme')?.id).toBe('first');
  expect(exportsOf('acme', history).map(({ id }) => id)).toEqual(['first', 'twin', '5', '9']);
  // The entry made here is as old as "first" and "twin", and an equal time is not earlier, so both
  // are passed over for "5".
  expect(previousExport(aged(1), history)?.id).toBe('5');
  expect(previousExport(aged(9), history)).toBeUndefined();
});

test('a demo is compared with demos only, and stands for a customer who has nothing else', () => {
  const demo = (days: number) => ({ ...aged(days), folder: `${days}_demo` });
  const history = [demo(1), demo(2), aged(3), demo(4), aged(5)];
  // The demo of 2 days skips the export of 3 and finds the demo of 4; the export of 3 skips that
  // demo and finds 5.
  expect(history.map((entry) => previousExport(entry, history)?.id)).toEqual(['2', '4', '5', undefined, undefined]);
  expect(latestByProfile(history).get('acme')?.id).toBe('3');
  expect(latestByProfile([demo(2), demo(1)]).get('acme')?.id).toBe('1');
});

test('a count that one side does not know is no change', () => {
  const counted = (partial: boolean, callQueues: number, users: number) => ({
    ...aged(1),
    partial,
    counts: { ...aged(1).counts, callQueues, users },
  });
  // A zero in a partial export is unknown, so the entry's own count stands in; a 3 in a partial
  // export is known and is used.
  expect(countsBefore(counted(true, 0, 12), counted(false, 3, 10))).toMatchObject({ callQueues: 0, users: 10 });
  expect(countsBefore(counted(false, 3, 12), counted(true, 0, 10))).toMatchObject({ callQueues: 3, users: 10 });
  expect(countsBefore(counted(false, 0, 12), counted(true, 3, 10))).toMatchObject({ callQueues: 3, users: 10 });
  const uncounted = { ...aged(1), counts: {} };
  expect(countsBefore(counted(false, 3, 12), uncounted)).toMatchObject({ callQueues: 3, users: 12 });
  expect(countsBefore(uncounted, counted(false, 3, 12))).toEqual({});
});

test('ages are fractional, and weeks are counted back from now', () => {
  expect([daysSince(aged(30.5).createdAt, NOW), daysSince(undefined)]).toEqual([30.5, Infinity]);
  const history = [-1, 0, 6, 7, 20.9, 21].map((days) => aged(days));
  // The position is 2 − floor(age / 7): 0 and 6 land in 2, 7 in 1 and 20.9 in 0. The ages −1 and
  // 21 give 3 and −1, outside the array, and are not counted.
  expect(weeklyExports(history, 3, NOW)).toEqual([1, 1, 2]);
});
