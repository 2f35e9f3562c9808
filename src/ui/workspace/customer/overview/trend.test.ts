/*
 * Runs trendPoints over three sample exports that differ in count and completeness.
 */
import { expect, test } from 'vitest';
import { exportOf } from '../../../../../tests/support/stores/customers';
import { trendPoints } from './trend';

test('a zero of a partial export is no point of the trend, unlike that of a complete one', () => {
  const exports = [
    exportOf('A', 1, { users: 0 }, { partial: true }),
    exportOf('A', 2, { users: 12 }, { partial: true }),
    exportOf('A', 3, { users: 0 }),
  ];
  // The series turns the list round, so the complete 0 comes first and 12 second.
  expect(trendPoints(exports, 'users').map(({ value }) => value)).toEqual([0, 12]);
});
