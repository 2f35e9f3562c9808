/*
 * Checks the chart arithmetic on plain numbers, without drawing anything: axis ends, the layout of
 * a trend chart, the search for the nearest point, sparkline heights and filled shares.
 */
import { describe, expect, it } from 'vitest';
import { filledShare, nearestIndex, niceCeil, sparklinePoints, trendLayout } from './chartGeometry';

/**
 * The height of 220 puts the floor at 220 - 28 = 192. Label and date have no bearing on the
 * positions.
 */
const layoutOf = (...values: number[]) =>
  trendLayout(
    values.map((value) => ({ value, label: '', date: '' })),
    220,
  );

it('ends an axis at a round number', () => {
  // Takes values on a step and just past it: 100 stays, while 101 goes up to 200.
  const values = [0.5, 4, 4.5, 5, 6, 11, 21, 25, 26, 100, 101, 1000, 1001];
  expect(values.map(niceCeil)).toEqual([4, 4, 5, 5, 10, 20, 25, 25, 50, 100, 200, 1000, 2000]);
});

describe('a trend chart', () => {
  it('spreads the points over the plot, and puts the middle tick at its own value', () => {
    // The axis ends at 5, and its middle of 2.5 rounds to 3. That tick must stand at the height of
    // 3, 16 + 0.4 * 176 = 86.4, and not halfway up.
    const { points, ticks } = layoutOf(0, 3, 5);
    expect(points).toMatchObject([
      { x: 40, y: 192 },
      { x: 331, y: expect.closeTo(86.4) },
      { x: 622, y: 16 },
    ]);
    expect(ticks).toEqual([
      { value: 0, y: 192 },
      { value: 3, y: expect.closeTo(86.4) },
      { value: 5, y: 16 },
    ]);
  });

  it('centres a single point, and has an axis even when all is zero', () => {
    // The largest value is raised to 1 and then to the smallest axis, 4, so nothing is divided by
    // zero.
    const { points, ticks } = layoutOf(0);
    expect(points).toMatchObject([{ x: 331, anchor: 'middle' }]);
    expect(ticks.map(({ value }) => value)).toEqual([0, 2, 4]);
  });

  it('labels up to six points, and of more only the ends', () => {
    // The empty array makes `flatMap` drop the points that have no label.
    const anchors = (count: number) => layoutOf(...Array(count).fill(1)).points.flatMap(({ anchor }) => anchor ?? []);
    expect(anchors(6)).toEqual(['start', 'middle', 'middle', 'middle', 'middle', 'end']);
    expect(anchors(7)).toEqual(['start', 'end']);
  });

  it('finds the point nearest to the pointer, the earlier of two', () => {
    const { points } = layoutOf(1, 2, 3);
    // The points stand at 40, 331 and 622, so 185.5 is exactly halfway between the first two.
    expect([0, 185.5, 186, 640].map((x) => nearestIndex(points, x))).toEqual([0, 0, 1, 2]);
  });
});

it.each([
  { values: [7], heights: [] },
  { values: [0, 0], heights: [27, 27] },
  { values: [2, 4], heights: [15, 3] },
  { values: [-1, 0, 1], heights: [27, 15, 3] },
])('draws the sparkline of $values', ({ values, heights }) => {
  // The inset of 3 leaves heights from 27 up to 3. The scale includes 0, so of 2 and 4 the first
  // lies halfway, at 15.
  expect(sparklinePoints(values, 96, 30).map(({ y }) => y)).toEqual(heights);
});

it('never fills a bar or ring beyond its ends', () => {
  // The last case has a `max` of 0, which must give an empty bar and not a division by zero.
  expect([filledShare(1, 4), filledShare(130, 100), filledShare(-5, 100), filledShare(3, 0)]).toEqual([0.25, 1, 0, 0]);
});
