/*
 * Checks steps without a focused item, round both ends, and for a key of the other direction.
 */
import { expect, it } from 'vitest';
import { indexAfterKey } from './arrowKeys';

it.each([
  ['ArrowDown', -1, 0],
  ['ArrowUp', -1, 2],
  ['ArrowDown', 2, 0],
  ['ArrowUp', 0, 2],
  ['End', 0, 2],
  ['ArrowLeft', 1, undefined],
])('leads %s in a column of three from %i to %s', (key, current, expected) => {
  expect(indexAfterKey(key, 'column', current, 3)).toBe(expected);
});
