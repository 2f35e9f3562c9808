/*
 * Checks the search, the choice of columns and the lookup of cells. The shared import has a table
 * whose summary column is written in another letter case in the file, and a table without summary
 * columns.
 */
import { expect, test } from 'vitest';
import { importedText, iniTable } from '../../../../tests/support/sbc';
import { objectsOf } from '../../../sbc/accessors';
import { cellsOf, columnKeys, searchObjects } from './tableRows';

const result = importedText(
  iniTable(
    'IPGroup',
    ['NAME', 'Remark', 'Password'],
    [
      ['Teams', 'Head Office', 'secret'],
      ['Carrier', '', ''],
    ],
  ) + iniTable('Unheard', ['B', 'A'], [[1, 2]]),
);
const groups = objectsOf(result, 'IPGroup');

// Spaces around the search and its letter case don't matter. "1" finds Carrier by its row index,
// the bullet must not match the masked password, and a blank search keeps all rows.
test.each([
  ['  head OFF ', ['Teams']],
  ['1', ['Carrier']],
  ['•', []],
  [' ', ['Teams', 'Carrier']],
])('a search for "%s" leaves %j', (search, names) => {
  expect(searchObjects(groups, search).map(({ name }) => name)).toEqual(names);
});

test('a table shows its summary columns, or all of them when asked or when it has none', () => {
  expect(result.tables.map((table) => columnKeys(table, false))).toEqual([['Name'], ['B', 'A']]);
  expect(result.tables.map((table) => columnKeys(table, true))[0]).toEqual(['NAME', 'Remark', 'Password']);
});

test('a summary column shows its value in whatever letter case the file names it', () => {
  expect(groups.map((group) => cellsOf(group, ['Name'])[0]?.text)).toEqual(['Teams', 'Carrier']);
});
