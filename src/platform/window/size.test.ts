/*
 * Places the opening window 10 pixels inside three free areas and expects either no correction or
 * a centred fit.
 */
import { expect, it } from 'vitest';
import { WINDOW_SIZE, withinScreen } from './size';

const area = (left: number, top: number, width: number, height: number) => ({ left, top, width, height });

// At 125% only the height shrinks, to 816, and left becomes (1536 - 1440) / 2 = 48.
it.each([
  ['a desktop screen', area(0, 0, 1920, 1032), undefined],
  ['a laptop at 125%', area(0, 0, 1536, 816), area(48, 0, 1440, 816)],
  ['a laptop at 150%, left of the main screen', area(-1280, 48, 1280, 672), area(-1280, 48, 1280, 672)],
])('a window that opens on %s stays within it', (_, screen, corrected) => {
  expect(withinScreen({ left: screen.left + 10, top: screen.top + 10, ...WINDOW_SIZE }, screen)).toEqual(corrected);
});
