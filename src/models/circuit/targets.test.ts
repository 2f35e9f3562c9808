/*
 * Checks how a text, an id or an account's association leads to an attendant or queue, against one
 * small snapshot full of clashing names.
 */
import { expect, it } from 'vitest';
import { account, attendant, queue, snapshot, user } from '../../../tests/support/records';
import { targetResolver } from './targets';

/**
 * "Desk" names two attendants and a queue; "Sales" names two queues, a person and an account. The
 * account points to "Q2" while the queue is "q2", so ids have to match in any case.
 */
const { lookup, raTarget } = targetResolver(
  snapshot({
    autoAttendants: [attendant({ identity: 'a1', name: 'Desk' }), attendant({ identity: 'a2', name: 'Desk' })],
    callQueues: [
      queue({ identity: 'q0', name: 'Desk' }),
      queue({ identity: 'Q1', name: 'Sales' }),
      queue({ identity: 'q2', name: 'Sales' }),
      queue({ identity: 'nameless', name: '' }),
    ],
    users: [user({ displayName: 'Sales', objectId: 'Person' })],
    resourceAccounts: [
      account({
        displayName: 'Sales',
        objectId: 'ra',
        associatedType: 'CallQueue',
        associatedId: 'Q2',
        phoneNumber: '+321',
      }),
    ],
  }),
);

// A given id replaces the text altogether: "RA" leads to q2 although the text says Desk, and
// "gone" finds nothing. The target carries the identity as the queue spells it, hence "Q1".
it.each([
  ['the number of an account', 'TEL:+321', undefined, { kind: 'cq', id: 'q2' }],
  ['the last attendant of a name, before any queue', ' DESK ', undefined, { kind: 'aa', id: 'a2' }],
  ['the first queue of a name, before an account', 'sales', undefined, { kind: 'cq', id: 'Q1' }],
  ['the id of an account before the text', 'Desk', 'RA', { kind: 'cq', id: 'q2' }],
  ['nothing for an id that is unknown, whatever the text', 'front.door@acme.example', 'gone', undefined],
  ['nothing for a person who is called like a queue', 'Sales', 'person', undefined],
  ['nothing for an empty text', '', undefined, undefined],
  ['nothing for what every object has', 'constructor', '__proto__', undefined],
])('finds %s', (_, raw, id, target) => {
  expect(lookup(raw, id)).toEqual(target);
});

// An association by name takes the first namesake, a1, whereas the lookup by text above takes the
// last attendant, a2.
it.each([
  [
    { associatedType: 'CallQueue', associatedName: 'Sales', associatedId: 'q2' },
    { kind: 'cq', id: 'q2' },
  ],
  [
    { associatedType: 'AutoAttendant', associatedName: 'desk' },
    { kind: 'aa', id: 'a1' },
  ],
  [{ associatedType: 'Unknown', associatedId: 'a1' }, undefined],
  [{ associatedType: 'CallQueue', associatedId: 'gone' }, undefined],
] as const)('follows the association %j by its id, else to the first namesake of its type', (association, target) => {
  expect(raTarget(account(association))).toEqual(target);
});
