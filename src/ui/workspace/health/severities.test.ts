/*
 * Tests the order in which health checks are listed.
 */
import { expect, test } from 'vitest';
import { healthCheck } from '../../../../tests/support/records';
import { worstFirst } from './severities';

// The severity outranks the count: the failed check with 1 item stays above the warning with 7,
// which in turn comes before the one with 3. The two passed checks are equal and keep their order.
test('checks are ordered by severity, then by the number of items, and otherwise stay as they are', () => {
  const checks = [
    healthCheck({ id: 'passed' }),
    healthCheck({ id: 'few', severity: 'warn', count: 3 }),
    healthCheck({ id: 'unassessed', severity: 'unknown' }),
    healthCheck({ id: 'many', severity: 'warn', count: 7 }),
    healthCheck({ id: 'failed', severity: 'fail', count: 1 }),
    healthCheck({ id: 'also-passed' }),
  ];
  expect(worstFirst(checks).map(({ id }) => id)).toEqual([
    'failed',
    'many',
    'few',
    'unassessed',
    'passed',
    'also-passed',
  ]);
});
