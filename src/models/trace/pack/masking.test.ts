/*
 * Pins down what a mask hides in a pack and what it leaves readable. One made-up tenant spreads
 * personal data over a user, the number inventory, an operator, menu options, an agent and queue
 * rules. The first tests build it with MASKS and compare the text, refs, labels and terms that
 * come out; the last one builds it with and without masks and compares the shape of the graph.
 * Smaller tenants cover an operator's fact and an agent without a name.
 */
import { describe, expect, it } from 'vitest';
import {
  account,
  agent,
  attendant,
  flow,
  option,
  phoneNumber,
  queue,
  snapshot,
  user,
} from '../../../../tests/support/records';
import { buildTracePack } from './build';
import type { TraceMasks } from './record';

/**
 * The three results look different, so an expected label shows which mask was applied: "Ann
 * Secret" gives "A.", "+321777" gives "+321***" and "ann.secret@x" gives "a***@".
 */
const MASKS: TraceMasks = {
  person: (name) => `${name[0]}.`,
  phone: (number) => `${number.slice(0, -3)}***`,
  email: (address) => `${address[0]}***@`,
};

// Whatever must be hidden holds "secret" or "777".
const tenant = snapshot({
  users: [
    user({
      displayName: 'Ann Secret',
      userPrincipalName: 'ann.secret@x',
      telephoneNumber: '+321777',
      extension: '777',
      emergencyLocation: 'Ghent',
    }),
  ],
  resourceAccounts: [account({ phoneNumber: '+322777', associatedType: 'AutoAttendant', associatedId: 'aa-1' })],
  phoneNumbers: [
    phoneNumber({ telephoneNumber: '+321778', assignedTo: 'ann.secret@x' }),
    phoneNumber({ telephoneNumber: '+323777', assignedTo: 'lift.secret@x' }),
  ],
  autoAttendants: [
    attendant({
      operator: 'Olga Secret',
      resourceAccounts: [{ name: 'Front door', upn: '', phoneNumber: '+322777' }],
      defaultCallFlow: flow({
        menuOptions: [
          option({ action: 'TransferCallToOperator' }),
          option({ destination: 'dirk.secret@x' }),
          option({ destination: 'Help desk', destinationType: 'SharedVoicemail' }),
          option({ action: 'DisconnectCall' }),
        ],
      }),
    }),
  ],
  callQueues: [
    queue({
      agents: [agent({ displayName: 'Bob Secret', userPrincipalName: 'bob.secret@x' })],
      timeoutAction: 'Forward',
      timeoutDestination: '+324777',
      overflowAction: 'Voicemail',
      overflowDestination: 'Ann Secret',
    }),
  ],
});

describe('a masked pack', () => {
  it('gives away no name, address, number or extension', () => {
    expect(JSON.stringify(buildTracePack(tenant, 'en', MASKS))).not.toMatch(/secret|777/i);
  });

  // Refs that start with "aa:", "cq:" or "x:disconnect:" are kept and use up no alias, so m2
  // follows m1 across two such nodes. The voicemail "Help desk" gets an alias although its label
  // stays readable.
  it('numbers the personal refs in node order and leaves the configuration readable', () => {
    const { nodes } = buildTracePack(tenant, 'en', MASKS);
    expect(nodes.map(({ ref, label }) => `${ref} ${label}`)).toEqual([
      'm0 A.',
      'm1 B.',
      'aa:aa-1 Main menu',
      'cq:cq-1 Sales',
      'm2 +322***',
      'm3 +323***',
      'm4 Operator',
      'm5 d***@',
      'm6 Help desk',
      'x:disconnect:call ends Call ends',
      'm7 +324***',
      'm8 Voicemail: A.',
    ]);
    // Ann has +321777 and, from the inventory, +321778. Both mask to "+321***", and the set of
    // numbers keeps one. The terms must match in full, so an "ext" term would fail here.
    expect(nodes[0]).toMatchObject({
      numbers: ['+321***'],
      terms: [
        ['upn', 'a***@'],
        ['location', 'Ghent'],
      ],
    });
    // This is the dial-in +322777. The UPN of its resource account counts as configuration and is
    // added without a mask.
    expect(nodes[4]?.terms).toContainEqual(['upn', 'front.door@acme.example']);
  });

  it.each([
    ['0a1b2c3d-1111-2222-3333-444455556666', 'unknown destination'],
    ['+32470123456', '+32470123***'],
  ])('says of the operator %s "%s"', (operator, text) => {
    const autoAttendants = [attendant({ operator })];
    const [node] = buildTracePack(snapshot({ autoAttendants }), 'en', MASKS).nodes;
    expect(node?.facts).toContainEqual(['Operator', text]);
  });

  // The word stands for a missing name and bypasses the person mask, which would make it "U.".
  it('says in full that the account of an agent is gone', () => {
    const callQueues = [queue({ agents: [agent({ objectId: 'id-1', userPrincipalName: '' })] })];
    const [node] = buildTracePack(snapshot({ callQueues }), 'en', MASKS).nodes;
    expect(node?.label).toBe('Unknown');
  });

  // Refs differ between the two packs, so each end of an edge is compared by the position of its
  // node.
  it('joins the same nodes as the unmasked pack', () => {
    const [plain, masked] = [undefined, MASKS].map((mask) => {
      const { nodes, edges } = buildTracePack(tenant, 'en', mask);
      return edges.map(({ from, to }) => [from, to].map((end) => nodes.findIndex(({ ref }) => ref === end)));
    });
    expect(masked).toEqual(plain);
  });
});
