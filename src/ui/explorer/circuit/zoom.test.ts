/*
 * Checks fitting and zoom steps against worked numbers.
 */
import { expect, it } from 'vitest';
import { fitTo, zoomIn, zoomOut } from './zoom';

it.each([
  [0, 840, 1],
  [400, 840, 0.5],
  [630, 840, 0.75],
  [1200, 1200, 1],
  [2000, 1480, 1],
])('lays a box of %d out at %d and shows it at %d', (box, width, scale) => {
  expect(fitTo(box)).toEqual({ width, scale });
});

// 0.9995 lies within the margin of 1, so it steps to 0.9 and 1.15, not to 1.
it.each([
  [0.83, 0.8, 0.9],
  [0.9995, 0.9, 1.15],
  [0.5, 0.5, 0.6],
  [1.5, 1.3, 1.5],
])('steps from %d out to %d and in to %d', (scale, smaller, larger) => {
  expect([zoomOut(scale), zoomIn(scale)]).toEqual([smaller, larger]);
});
