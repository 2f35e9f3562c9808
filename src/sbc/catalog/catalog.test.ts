/*
 * Checks that the catalogue's references agree with its own tables, and that lookups ignore letter
 * case without picking up names that every JavaScript object inherits.
 */
import { expect, test } from 'vitest';
import { CATALOG } from './catalog';
import { lookupCi, specFor } from './lookup';

test('every reference names a table of the catalogue, and a column that its overview shows', () => {
  const references = Object.values(CATALOG).flatMap((spec) => spec.refs ?? []);
  const stray = references.filter(({ table, target }) => {
    const columns = CATALOG[table]?.summary;
    return !columns || (target !== 'index' && !columns.includes(target));
  });
  // Without this, a catalogue that had lost its references would pass the next expectation
  // untested.
  expect(references).not.toEqual([]);
  expect(stray).toEqual([]);
});

test.each([
  ['ipgroup', 'IPGroup'],
  [' IP\u00a0Group\t', 'IPGroup'],
  ['IPGroups', undefined],
  ['constructor', undefined],
  ['__proto__', undefined],
])('the table %j is known as %s', (written, name) => {
  expect(specFor(written)?.name).toBe(name);
});

// Both keys match "TYPE" once case is ignored, so the earlier one wins, even over the exact
// spelling.
test('lookupCi takes the first own key in any letter case', () => {
  const map = { Type: 'first', TYPE: 'second' };
  expect(['TYPE', 'constructor', '__proto__'].map((key) => lookupCi(map, key))).toEqual([
    'first',
    undefined,
    undefined,
  ]);
  expect(lookupCi(undefined, 'Type')).toBeUndefined();
});
