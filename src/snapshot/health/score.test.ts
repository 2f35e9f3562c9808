/*
 * Pins down the arithmetic of the score, the bounds of its words and the sort order of checks, for
 * tallies as well as lists of checks.
 */
import { expect, test } from 'vitest';
import { healthCheck } from '../../../tests/support/records';
import { healthScore, scoreWord, worstFirst } from './score';

// The first row gives (800 + 350) / 16 = 71.875, rounded to 72. The second gives 350 / 4 = 87.5,
// rounded to 88, and leaves out unknown, which then counts as 0.
test.each([
  [
    { pass: 8, warn: 7, fail: 1, unknown: 0 },
    { score: 72, coverage: 16, total: 16 },
  ],
  [
    { pass: 3, warn: 1, fail: 0 },
    { score: 88, coverage: 4, total: 4 },
  ],
  [
    { pass: 0, warn: 0, fail: 0, unknown: 16 },
    { score: 0, coverage: 0, total: 16 },
  ],
])('the tally %o scores %o', (tally, score) => {
  expect(healthScore(tally)).toEqual(score);
});

test('an unassessed check lowers the coverage, not the score', () => {
  const checks = (['pass', 'warn', 'unknown'] as const).map((severity) => healthCheck({ severity }));
  // One pass and one warning give 150 / 2 = 75; dividing by all three checks would give 50.
  expect(healthScore(checks)).toEqual({ score: 75, coverage: 2, total: 3 });
});

// The scores lie on both sides of each bound. Without coverage the score is not looked at.
test.each([
  [90, 16, 'Excellent'],
  [89, 16, 'Good'],
  [75, 16, 'Good'],
  [74, 16, 'Needs attention'],
  [55, 16, 'Needs attention'],
  [54, 16, 'Critical'],
  [0, 0, 'Not assessed'],
])('%i over %i checks reads "%s"', (score, coverage, word) => {
  expect(scoreWord(score, coverage, 'en')).toBe(word);
});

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
