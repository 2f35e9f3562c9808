/*
 * Checks the card order on a small import built from tables.
 */
import { expect, it } from 'vitest';
import { importedText, iniTable } from '../../../../tests/support/sbc';
import { sbcPeers } from '../../../sbc/peers/peers';
import { inCardOrder } from './peerOrder';

it('puts Microsoft first and idle peers last, and keeps the order of the table in between', () => {
  // `Called` and `Caller` have no proxy set and count as used only through the route between them.
  // `Idle` has neither route nor address, and stands first here so that it has to move.
  const groups = [
    ['Idle', ''],
    ['Called', ''],
    ['Trunk', 'T'],
    ['Caller', ''],
    ['Teams', 'M'],
  ];
  // The `ProxySetId` values 0 and 1 point to the rows `T` and `M`.
  const result = importedText(
    iniTable('ProxySet', ['ProxyName'], [['T'], ['M']]) +
      iniTable(
        'ProxyIp',
        ['ProxySetId', 'IpAddress'],
        [
          ['0', '10.0.0.1'],
          ['1', 'sip.pstnhub.microsoft.com'],
        ],
      ) +
      iniTable('IPGroup', ['Name', 'ProxySetName'], groups) +
      iniTable('IP2IPRouting', ['SrcIPGroupName', 'DestIPGroupName'], [['Caller', 'Called']]),
  );
  expect(inCardOrder(sbcPeers(result)).map(({ name }) => name)).toEqual(['Teams', 'Called', 'Trunk', 'Caller', 'Idle']);
});
