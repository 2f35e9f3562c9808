/*
 * Checks `referrersOf` on small texts that run through the import, so the back links are those the
 * import makes and not hand-made ones. One test covers several links from one row, the other
 * covers rows that form a set.
 */
import { expect, test } from 'vitest';
import { importedText, iniTable } from '../../../../../tests/support/sbc';
import { objectsOf } from '../../../../sbc/accessors';
import { referrersOf } from './referrers';

test('a row that refers through two columns is one referrer', () => {
  const result = importedText(
    iniTable('IPGroup', ['Name'], [['Teams']]) +
      iniTable(
        'IP2IPRouting',
        ['RouteName', 'SrcIPGroupName', 'DestIPGroupName'],
        [
          ['Loop', 'Teams', 'Teams'],
          ['In', 'Any', 'Teams'],
        ],
      ),
  );
  const referrers = objectsOf(result, 'IPGroup').flatMap((group) => referrersOf(result, group));
  // Loop names Teams as source and as destination, so its two links become one entry that keeps
  // both fields.
  expect(referrers.map(({ object, fields }) => [object.name, ...fields])).toEqual([
    ['Loop', 'SrcIPGroupName', 'DestIPGroupName'],
    ['In', 'DestIPGroupName'],
  ]);
});

test('who uses a set of message manipulations refers to each of its rows', () => {
  const result = importedText(
    iniTable('MessageManipulations', ['ManSetID'], [[1], [2], [1], ['']]) +
      iniTable('IPGroup', ['Name', 'OutboundManSet'], [['Teams', 1]]),
  );
  const referrers = objectsOf(result, 'MessageManipulations').map((row) => referrersOf(result, row));
  // The first and third rows share set 1, so the group refers to both. Nobody uses set 2, and the
  // last row has no set.
  expect(referrers.map((users) => users.map(({ object }) => object.name))).toEqual([['Teams'], [], ['Teams'], []]);
});
