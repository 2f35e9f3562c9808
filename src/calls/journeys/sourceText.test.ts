/*
 * Pins what `num` reads: '1.234,5', for one, becomes '1.234.5' and so no number.
 */
import { expect, it } from 'vitest';
import { num } from './sourceText';

it.each([
  [' 12,5 ', 12.5],
  ['0', 0],
  ['0x1A', 26],
  ['1.234,5', undefined],
  ['12 s', undefined],
  ['Infinity', undefined],
  [' ', undefined],
])('reads "%s" as %s', (text, value) => {
  expect(num(text)).toBe(value);
});
