/*
 * Checks that a digit is read from the key's position and is refused with modifiers.
 */
import { expect, it } from 'vitest';
import { digitOn } from './digitKey';

it.each([
  ['the key of "&" and 1', { code: 'Digit1' }, '1'],
  ['the key of "à" and 0', { code: 'Digit0' }, '0'],
  ['Shift with it', { code: 'Digit1', shiftKey: true }, undefined],
  ['AltGr with it, which types "@"', { code: 'Digit2', altKey: true }, undefined],
  ['a letter', { code: 'KeyA' }, undefined],
])('reads %s', (_, press, digit) => {
  // `press` comes last, so a case names just the modifiers it holds.
  expect(digitOn({ shiftKey: false, altKey: false, ...press })).toBe(digit);
});
