/*
 * Checks both answers of the unescaping: the text, and whether an apostrophe was taken off it.
 */
import { expect, test } from 'vitest';
import { unescapePowerBi } from './powerBi';

test('only an apostrophe before a formula sign is an escape', () => {
  expect(unescapePowerBi("'+3231234567")).toEqual({ text: '+3231234567', changed: true });
  for (const text of ["'", "''+32", "'s Gravenwezel"]) expect(unescapePowerBi(text)).toEqual({ text, changed: false });
});
