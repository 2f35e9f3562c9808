/*
 * Checks that a line URI is cut down to its number, or to undefined without one.
 */
import { expect, it } from 'vitest';
import { lineNumber } from './phoneNumbers';

it.each([
  ['TEL:+3221234567;ext=567;x=1', '+3221234567'],
  ['+3221234567', '+3221234567'],
  ['tel:;ext=567', undefined],
  [undefined, undefined],
])('the line URI %s has the number %s', (lineUri, number) => {
  expect(lineNumber(lineUri)).toBe(number);
});
