/*
 * Checks how message manipulations are grouped, sorted and matched with their users.
 */
import { expect, it } from 'vitest';
import { importedText, iniTable } from '../../../../tests/support/sbc';
import { manipulationSets } from './sets';

it('orders the sets by number, and lists their users by direction', () => {
  const result = importedText(
    iniTable('MessageManipulations', ['ManSetID'], [[2], [''], [10], [1], [2]]) +
      iniTable('SIPInterface', ['InterfaceName', 'PreClassificationManSet'], [['Edge', 1]]) +
      iniTable(
        'IPGroup',
        ['Name', 'InboundManSet', 'OutboundManSet'],
        [
          ['Out', -1, 1],
          ['Both', 1, 1],
          ['Lost', 7, ''],
        ],
      ),
  );
  // Rows are told by index: id 2 is in the first and fifth, hence '0,4'. 'Lost' names set 7, which
  // has no rows, so it turns up nowhere.
  const told = manipulationSets(result).map(({ setId, rows, usedBy }) => [
    setId,
    rows.map(({ index }) => index).join(),
    ...usedBy.map(({ name, dir }) => `${name} ${dir}`),
  ]);
  expect(told).toEqual([
    ['1', '3', 'Both in', 'Out out', 'Both out', 'Edge pre'],
    ['2', '0,4'],
    ['10', '2'],
    ['?', '1'],
  ]);
});
