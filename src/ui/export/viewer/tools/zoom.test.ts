/*
 * Checks a step up, a step down and that both ends hold.
 */
import { expect, test } from 'vitest';
import { stepZoom } from './zoom';

test.each([
  [1, 1, 1.1],
  [0.8, -1, 0.67],
  [2, 1, 2],
  [0.5, -1, 0.5],
] as const)('from %d a step of %d gives %d', (zoom, direction, next) => {
  expect(stepZoom(zoom, direction)).toBe(next);
});
