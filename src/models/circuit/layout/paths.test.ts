/*
 * Pins the exact path text of `elbow`, rounding included, and checks that `shiftPath` can read
 * that text back.
 */
import { expect, it } from 'vitest';
import { elbow, shiftPath } from './paths';

// The radius shrinks to half the drop (6 gives 3) or to the room beside the bend (9), and to 0
// when the end lies before the bend.
it.each<[Parameters<typeof elbow>, string]>([
  [[100, 50, 123, 80, 146], 'M100,50 H113 Q123,50 123,60 V70 Q123,80 133,80 H146'],
  [[100, 80, 123, 50, 146], 'M100,80 H113 Q123,80 123,70 V60 Q123,50 133,50 H146'],
  [[100, 50, 123, 56, 146], 'M100,50 H120 Q123,50 123,53 V53 Q123,56 126,56 H146'],
  [[100, 50, 109, 80, 118], 'M100,50 H100 Q109,50 109,59 V71 Q109,80 118,80 H118'],
  [[100, 50, 123, 80, 120], 'M100,50 H123 Q123,50 123,50 V80 Q123,80 123,80 H120'],
  [[100.25, -0.04, 123, 0.4, 145.96], 'M100.3,0 H146'],
])('draws the elbow %j', (points, path) => {
  expect(elbow(...points)).toBe(path);
});

it('moves only the heights of a path', () => {
  expect(shiftPath('M1.5,-6 H3 Q4,-6 4,4.1 V19 Q4,29 5,29 H6', 10.2)).toBe(
    'M1.5,4.2 H3 Q4,4.2 4,14.3 V29.2 Q4,39.2 5,39.2 H6',
  );
});
