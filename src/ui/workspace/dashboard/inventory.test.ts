/*
 * Checks the bar lengths, peaks and changes that inventoryRows derives from two sets of counts,
 * and the case where all counts are zero.
 */
import { expect, test } from 'vitest';
import { exportOf } from '../../../../tests/support/stores/customers';
import type { SnapshotCounts } from '../../../snapshot/counts';
import { inventoryRows } from './inventory';

const countsOf = (counts: Partial<SnapshotCounts>) => exportOf('Acme', 0, counts).counts;

// With 200 as the maximum, 50 gives 25 percent, and 1 would give 0.5 but is raised to 2. The 900
// phone numbers are not among the rows, so they do not set the scale.
test('bars are relative to the largest value shown, and a small one stays visible', () => {
  const counts = countsOf({ users: 200, assignedNumbers: 200, resourceAccounts: 50, callQueues: 1, phoneNumbers: 900 });
  const rows = inventoryRows(counts, { ...counts, users: 205, callQueues: 0, autoAttendants: 4 });
  expect(rows.slice(0, 5).map(({ percent, peak, change }) => [percent, peak, change])).toEqual([
    [100, true, -5],
    [100, true, 0],
    [25, false, 0],
    [2, false, 1],
    [0, false, -4],
  ]);
});

// The maximum is at least 1, so a value of 0 cannot equal it and become a peak.
test('an empty tenant has no bar and no peak', () => {
  expect(inventoryRows(countsOf({})).filter(({ percent, peak }) => percent !== 0 || peak)).toEqual([]);
});
