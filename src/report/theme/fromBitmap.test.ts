/*
 * Feeds small hand-made bitmaps to `fromBitmap` and compares the whole theme, with cases on both
 * sides of its limits.
 */
import { expect, test } from 'vitest';
import { GRAPHITE } from '../../core/settings/reportThemes';
import { fromBitmap } from './fromBitmap';

/** Pixels by their colour as RRGGBB or RRGGBBAA, in scan order. */
function bitmapOf(...runs: [colour: string, count: number][]): Uint8Array {
  const pixels = runs.flatMap(([colour, count]) => {
    // Six digits give three bytes, so alpha falls back to 255. The ending `8b` is 139, one below
    // the least alpha that counts.
    const [red = 0, green = 0, blue = 0, alpha = 255] = Buffer.from(colour, 'hex');
    return Array.from({ length: count }, () => [blue, green, red, alpha]);
  });
  return Uint8Array.from(pixels.flat());
}

const BLUE = '#0a0af5 #0d0df2 #8813ec #8813ec #10101c';
const BLUE_AND_ORANGE = '#0a0af5 #0d0df2 #f5a20a #9b6708 #10101c';
const RED = '#f50a0a #e90c0c #ec8813 #aa620e #1c1010';

// Of 100 blue pixels 12 % is the least for a second colour, so 12 orange ones count and 11 do not.
// The two reds have 4 pixels each, under the minimum of 6, and pass only when they share a bucket.
test.each([
  ['one colour gets a neighbour as its accent', bitmapOf(['0000ff', 6]), BLUE],
  ['a light colour is darkened for text', bitmapOf(['ffff00', 6]), '#f5f50a #747406 #77ec13 #43840b #1c1c10'],
  ['a second colour becomes the accent', bitmapOf(['ffa500', 12], ['0000ff', 100]), BLUE_AND_ORANGE],
  ['but not a speck of it', bitmapOf(['ffa500', 11], ['0000ff', 100]), BLUE],
  ['nor a hue close to the first', bitmapOf(['0000ff', 100], ['6000ff', 50]), BLUE],
  ['of two equal colours the first wins', bitmapOf(['0000ff', 8], ['ffa500', 8]), BLUE_AND_ORANGE],
  ['reds on both sides of the seam make red', bitmapOf(['ff0010', 4], ['ff1000', 4]), RED],
])('%s', (_, bitmap, colours) => {
  const [brand, brandInk, accent, accentInk, deep] = colours.split(' ');
  expect(fromBitmap(bitmap)).toEqual({ brand, brandInk, accent, accentInk, deep, fromLogo: true });
});

// Dark pixels must exceed 8 % of those that are not white: 8 of 100 fail and 9 of 100 pass, as the
// 900 white ones are left out.
test.each([
  ['five coloured pixels', bitmapOf(['0000ff', 5], ['0000ff8b', 100]), undefined],
  ['8 % of dark pixels', bitmapOf(['000000', 8], ['999999', 92]), undefined],
  ['9 % of dark pixels, on any amount of white', bitmapOf(['000000', 9], ['999999', 91], ['ffffff', 900]), GRAPHITE],
])('a logo without colour: %s', (_, bitmap, theme) => {
  expect(fromBitmap(bitmap)).toBe(theme);
});
