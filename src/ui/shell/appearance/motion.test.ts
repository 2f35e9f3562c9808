/*
 * Checks the delays with which the items of a list appear.
 */
import { expect, it } from 'vitest';
import { listVariants } from './motion';

it('staggers the first items of a list, and shows the thousandth within a second', () => {
  const delayOf = listVariants.show.transition.delayChildren;
  expect([delayOf(0), delayOf(2)]).toEqual([0.04, expect.closeTo(0.11, 5)]);
  // The index is capped at 20: 0.04 + 20 × 0.035 = 0.74.
  expect(delayOf(999)).toBeLessThan(1);
});
