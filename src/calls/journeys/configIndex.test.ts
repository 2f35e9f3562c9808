/*
 * Checks which names lead to an attendant or queue, and which of several namesakes wins. One
 * shared index holds the clashes on purpose.
 */
import { expect, it } from 'vitest';
import { demoAccount, demoAttendant, demoQueue } from '../../snapshot/demo/building';
import { emptySnapshot } from '../../snapshot/record';
import { configIndex, lookup } from './configIndex';

/**
 * Shared by an attendant and a queue, so that both claim the same names.
 */
const front = { name: 'Front desk', upn: 'front@acme.be' };
const account = demoAccount({ associatedType: 'None', displayName: 'Night line', userPrincipalName: 'night@acme.be' });
const index = configIndex(
  emptySnapshot({
    autoAttendants: [
      { ...demoAttendant({ identity: 'AA-1', name: 'Main' }), resourceAccounts: [front] },
      demoAttendant({ identity: 'AA-2', name: ' main ' }),
    ],
    callQueues: [{ ...demoQueue({ identity: 'CQ-1', name: 'Sales' }), resourceAccounts: [front] }],
    resourceAccounts: [
      { ...account, associatedType: 'CallQueue', associatedId: 'CQ-1' },
      { ...account, userPrincipalName: 'spare@acme.be', associatedType: 'Unknown', associatedId: 'CQ-1' },
    ],
  }),
);

it.each([
  ['MAIN', 'aa', 'AA-1'],
  [' aa-2 ', 'aa', 'AA-2'],
  ['Front@acme.be', 'aa', 'AA-1'],
  ['front desk', 'aa', 'AA-1'],
  ['sales@elsewhere.be', 'cq', 'CQ-1'],
  ['night', 'cq', 'CQ-1'],
])('finds "%s"', (text, kind, identity) => {
  expect(lookup(index, text)).toEqual({ kind, identity });
});

it('finds the namesake of the kind that is asked for', () => {
  expect(lookup(index, 'Front desk', 'cq')).toEqual({ kind: 'cq', identity: 'CQ-1' });
  // The kind is a preference, not a filter: no attendant is called Sales, so the queue is
  // returned.
  expect(lookup(index, 'Sales', 'aa')).toEqual({ kind: 'cq', identity: 'CQ-1' });
});

// A tenant account's display name is not indexed, an account of unknown association is skipped,
// and an empty user part is no key.
it.each(['Night line', 'spare@acme.be', '@acme.be', ' '])('finds nothing for "%s"', (text) => {
  expect(lookup(index, text)).toBeUndefined();
});
