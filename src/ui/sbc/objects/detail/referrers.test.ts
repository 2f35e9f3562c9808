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
  expect(referrers.map(({ object, fields }) => [object.name, ...fields])).toEqual([
    ['Loop', 'SrcIPGroupName', 'DestIPGroupName'],
    ['In', 'DestIPGroupName'],
  ]);
});
