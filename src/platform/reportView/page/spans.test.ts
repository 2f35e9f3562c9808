/*
 * Checks `spansOf` by what its spans cut out of the original text, so a shifted position fails
 * like a missed match.
 */
import { expect, test } from 'vitest';
import { spansOf } from './spans';

test.each([
  ['zoe', 'Élise, Zoë en ZOE', ['Zoë', 'ZOE']],
  ['é', 'Ee', ['E', 'e']],
  ['+32 (0)2', 'tel +32\u00a0\n (0)2 1', ['+32\u00a0\n (0)2']],
  ["d'attente", 'File d’attente', ['d’attente']],
  ['a.c', 'abc', []],
  [' ', 'a b', []],
])('%j is found in %j as %j', (wanted, text, found) => {
  expect(spansOf(wanted, text).map(({ start, end }) => text.slice(start, end))).toEqual(found);
});
