/*
 * Checks where a tip lands for each wanted side, with room and without, by moving one small target
 * around a fixed window.
 */
import { expect, it } from 'vitest';
import { tipPosition } from './tipPosition';

it.each([
  ['above, centred', 'top', [200, 200], [160, 173]],
  ['below when there is no room above', 'top', [200, 10], [160, 37]],
  ['above when there is no room below', 'bottom', [200, 370], [160, 343]],
  ['inside the window in a corner', 'bottom', [480, 0], [394, 27]],
  ['at the right', 'right', [0, 200], [27, 200]],
  ['at the left when there is no room at the right', 'right', [470, 200], [363, 200]],
] as const)('puts a tip %s', (_, side, [left, top], expected) => {
  // In the corner case centring gives 480 + (20 - 100) / 2 = 440, which is cut to 500 - 100 - 6 =
  // 394.
  const at = tipPosition(
    { left, top, width: 20, height: 20 },
    { width: 100, height: 20 },
    { width: 500, height: 400 },
    side,
  );
  expect([at.left, at.top]).toEqual(expected);
});
