/*
 * Checks the notes that a route shows at its two ends, on packs built from small tenants.
 * deadEndNote is read for a number without a destination, and arrivalNote for people, after
 * trace.inbound has worked out which calls reach them in a period.
 */
import { expect, test } from 'vitest';
import { account, agent, queue, snapshot, user } from '../../../tests/support/records';
import { trace } from './engine/trace';
import { buildTracePack } from './pack/build';
import { arrivalNote, deadEndNote } from './routeView';
import { traceText } from './texts';

// The two rows differ only in the collection error: a missing destination is a finding when the
// queues were read, but proves nothing when access to them was denied.
test.each([
  [{}, 'Nothing further is configured here.'],
  [{ callQueues: 'Denied' }, 'What comes next was not collected.'],
])('of a number that leads nowhere, after the errors %j, it says "%s"', (errors, note) => {
  const { nodes } = buildTracePack(snapshot({ resourceAccounts: [account({ phoneNumber: '+321' })], errors }), 'en');
  expect(nodes.map((node) => deadEndNote(node, traceText('en')))).toEqual([note]);
});

test.each([
  ['all', 'Apart from that, no dial-in number leads here.', 'No dial-in number leads here.'],
  [
    'closed',
    'Apart from that, no dial-in number leads here at this moment.',
    'At this moment no dial-in number leads here.',
  ],
] as const)('at the moment "%s" it warns only of people whom no call reaches', (period, nothingElse, nothing) => {
  const person = (userPrincipalName: string, telephoneNumber?: string, extension?: string) =>
    user({ userPrincipalName, telephoneNumber, extension });
  // Ann has a number, Bob has nothing, Cas has a number and a queue, Dirk has only the queue, and
  // Eva shares the queue's +329 by extension 12.
  const tenant = snapshot({
    users: [person('ann', '+321'), person('bob'), person('cas', '+322'), person('dirk'), person('eva', '+329', '12')],
    callQueues: [queue({ agents: ['cas', 'dirk'].map((userPrincipalName) => agent({ userPrincipalName })) })],
    resourceAccounts: [account({ phoneNumber: '+329', associatedType: 'CallQueue', associatedId: 'cq-1' })],
  });
  const index = trace.prepare(buildTracePack(tenant, 'en'));
  const notes = index.pack.nodes
    .filter(({ kind }) => kind === 'user')
    .map((node) => arrivalNote(node, trace.inbound(index, node.ref, { period }), period, traceText('en')));
  // Dirk gets no note, since calls to +329 reach him through the queue. Only Bob is a warning: the
  // others without a dial-in route can still be called directly. Eva's note names the extension,
  // because +329 alone leads to the queue.
  expect(notes).toEqual([
    { text: `Calls to +321 arrive here directly. ${nothingElse}`, warn: false },
    { text: nothing, warn: true },
    { text: 'Calls to +322 arrive here directly.', warn: false },
    undefined,
    { text: `Calls to +329 ext 12 arrive here directly. ${nothingElse}`, warn: false },
  ]);
});
