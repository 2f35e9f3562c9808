/*
 * Checks that recordsOf pairs legs with records by id when the two lists are not side by side.
 */
import { expect, it } from 'vitest';
import { callRecord } from '../../../../tests/support/calls/callRecords';
import { toLeg } from '../legs/toLeg';
import { recordsOf } from './legRecords';

it('finds the record of each leg among records in another order, and none for a leg whose record is gone', () => {
  const first = callRecord('manual', {}, { id: 'r1' });
  const second = callRecord('manual', {}, { id: 'r2' });
  const gone = callRecord('manual', {}, { id: 'r3' });
  const legs = [first, second, gone].map((record) => toLeg(record));
  // The swapped order rules out the shortcut for lists in step.
  expect(recordsOf(legs, [second, first])).toEqual([first, second, undefined]);
});
