/*
 * Checks what the overview's cards are fed with: the groups of tables, the choice of main findings
 * and the address line of a peer. The inputs go through the import, mostly as small texts written
 * in the test.
 */
import { expect, test } from 'vitest';
import { importedFixture, importedText, iniTable } from '../../../../tests/support/sbc';
import { peersOf } from '../derived';
import { addressLine, tableGroups, topFindings } from './contents';

test('tables are grouped in the order of the categories, the unknown ones last', () => {
  // The unknown table comes first here and IPGroup before the network tables, so the expected
  // order can't come from the file.
  const names = ['Mystery', 'IPGroup', 'DeviceTable', 'InterfaceTable'];
  const result = importedText(names.map((name) => iniTable(name, ['Name'], [['x']])).join(''));
  expect(tableGroups(result).map(({ category, tables }) => [category, ...tables.map(({ name }) => name)])).toEqual([
    ['network', 'DeviceTable', 'InterfaceTable'],
    ['ipgroup', 'IPGroup'],
    ['other', 'Mystery'],
  ]);
});

test('the main findings are at most five, and no mere notes', () => {
  // The damaged file has enough findings to reach the limit of five.
  expect(topFindings(importedFixture('damaged.ini'))).toHaveLength(5);
  expect(topFindings(importedText(iniTable('Mystery', ['Password'], [['x']])))).toEqual([]);
});

test('an address has its port and transport only when the file gives them', () => {
  const result = importedText(
    iniTable('ProxySet', ['ProxyName'], [['Set']]) +
      iniTable(
        'ProxyIp',
        ['ProxySetId', 'IpAddress', 'TransportType'],
        [
          [0, 'a.example:5061', 2],
          [0, 'b.example', ''],
        ],
      ) +
      iniTable('IPGroup', ['Name', 'ProxySetName'], [['Trunk', 'Set']]),
  );
  // The port is shown as part of the address, the transport 2 reads as TLS, and an empty transport
  // adds nothing.
  expect(peersOf(result).map(addressLine)).toEqual(['a.example:5061 TLS  ·  b.example']);
});
