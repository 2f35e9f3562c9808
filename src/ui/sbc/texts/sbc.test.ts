/*
 * Checks that tableTitle matches letter case exactly and that 'constructor' does not pick up an
 * inherited object property.
 */
import { expect, test } from 'vitest';
import { sbcMessages, tableTitle } from './sbc';

test('a table has a title only under its exact name', () => {
  const titles = ['IPGroup', 'ipgroup', 'constructor'].map((name) => tableTitle(sbcMessages.en, name));
  expect(titles).toEqual(['IP Groups', 'ipgroup', 'constructor']);
});
