/*
 * Feeds small tenants to callGraph and compares the links, mostly written as "from > to", and the
 * nodes of its columns. The cases cover what a menu option, a queue and a number lead to, which
 * flows count in a period, and how columns are ordered. The last test holds the graph against the
 * circuit, which must use the same references.
 */
import { describe, expect, it } from 'vitest';
import { account, agent, attendant, flow, option, queue, snapshot } from '../../../../tests/support/records';
import { buildCallFlow } from '../../../models/circuit/build';
import { allNodes } from '../../../models/circuit/model';
import { largeSampleSnapshot } from '../../../snapshot/demo/samples';
import type { Snapshot } from '../../../snapshot/record';
import { callGraph, findNode } from './callGraph';

const menuTo = (...destinations: string[]) =>
  flow({ menuOptions: destinations.map((destination) => option({ destination })) });
/**
 * Links come out in a fixed order, first those of attendants, then of queues, then of numbers, and
 * the expected lists rely on it.
 */
const linksOf = (tenant: Snapshot, period?: Parameters<typeof callGraph>[1]) =>
  callGraph(tenant, period, 'en').links.map(({ from, to }) => `${from} > ${to}`);

describe('a menu option', () => {
  // The tenant has one attendant and nothing else, so each link in the graph comes from the given
  // options. The result has one node per link, not per option.
  function endsOf(...options: Parameters<typeof option>[0][]) {
    const menu = attendant({ operator: 'Ann', defaultCallFlow: flow({ menuOptions: options.map(option) }) });
    const graph = callGraph(snapshot({ autoAttendants: [menu] }), 'all', 'en');
    return graph.links.map(({ to }) => findNode(graph, to));
  }

  it.each([
    [{ action: 'TransferCallToOperator' }, { id: 'd:operator:ann', kind: 'operator', sub: 'Ann' }],
    [{ destination: 'TEL:+3221' }, { id: 'd:external:+3221', label: '+3221', sub: 'External number' }],
    [{ destination: '112', destinationType: 'ExternalPstn' }, { id: 'd:external:112' }],
    [
      { destination: 'Desk', destinationType: 'SharedVoicemail' },
      { id: 'd:voicemail:desk', sub: 'Shared voicemail' },
    ],
    [{ destination: '0a1b2c3d-4e5f-gone' }, { kind: 'more', label: 'Unknown destination' }],
    [{ destination: ' Bob ' }, { id: 'd:user:bob', label: 'Bob', sub: 'User' }],
  ])('%j ends in %j', (fields, node) => {
    // Comparing with a list of one also proves that the option gives exactly one link. Of the
    // node, only the listed fields count.
    expect(endsOf(fields)).toMatchObject([node]);
  });

  // The last option names the attendant itself in other capitals. It does resolve, but a link back
  // to its own start is dropped.
  it('has no link when it hangs up, announces, names nothing or returns to its own menu', () => {
    const ends = endsOf(
      { action: 'DisconnectCall', destination: 'Bob' },
      { action: 'Announcement', destination: 'Closed today' },
      { destination: ' ' },
      { destination: 'main MENU' },
    );
    expect(ends).toEqual([]);
  });

  // Both spellings get the same id, so two options give one link and one node.
  it('shares its link and its destination, which keeps the first spelling', () => {
    expect(endsOf({ destination: 'Bob' }, { destination: 'BOB' })).toMatchObject([{ label: 'Bob' }]);
  });
});

// The option carries the id of the queue's account, so it must lead to the queue, although the
// attendant has the same name. Each number likewise follows the type and id of its association.
it('goes by ids and associations where an attendant, a queue and an account share a name', () => {
  const toAccount = flow({ menuOptions: [option({ destination: 'Sales', destinationId: 'ra-queue' })] });
  const named = { displayName: 'Sales', associatedName: 'Sales' };
  const tenant = snapshot({
    autoAttendants: [attendant({ name: 'Sales', defaultCallFlow: toAccount })],
    callQueues: [queue({ name: 'Sales' })],
    resourceAccounts: [
      account({ ...named, objectId: 'ra-menu', phoneNumber: '+321', associatedType: 'AutoAttendant' }),
      account({ ...named, objectId: 'ra-queue', phoneNumber: '+322', associatedType: 'CallQueue' }),
    ],
  });
  expect(linksOf(tenant)).toEqual([
    'aa:aa-1 > cq:cq-1',
    'cq:cq-1 > agents:cq-1',
    'n:+321 > aa:aa-1',
    'n:+322 > cq:cq-1',
  ]);
});

// The name is the same twice, but the ids differ. Going by name would merge the two operators into
// one node.
it('has an operator for each attendant', () => {
  const defaultCallFlow = flow({ menuOptions: [option({ action: 'TransferCallToOperator' })] });
  const autoAttendants = ['1', '2'].map((identity) =>
    attendant({ identity, operator: 'Ann', operatorId: `Ann-${identity}`, defaultCallFlow }),
  );
  expect(linksOf(snapshot({ autoAttendants }))).toEqual(['aa:1 > d:operator:ann-1', 'aa:2 > d:operator:ann-2']);
});

// The attendant is given no flow for business hours, so "open" falls back on the default flow. On
// a holiday the calls go the way of the after-hours flow.
it.each([
  ['open', ['day']],
  ['closed', ['night']],
  ['holiday', ['night']],
  ['all', ['day', 'night']],
] as const)('in the period %s follows the flows to %j', (period, people) => {
  const menu = attendant({ defaultCallFlow: menuTo('Day'), afterHoursCallFlow: menuTo('Night') });
  expect(linksOf(snapshot({ autoAttendants: [menu] }), period)).toEqual(people.map((to) => `aa:aa-1 > d:user:${to}`));
});

// The timeout of the first queue names an attendant, and the overflow of the second a person;
// neither gets a link. The second queue hangs up on timeout, so the destination left in that field
// does not count either.
it('links a queue to its agents, and to the queues and outside numbers that it falls back on', () => {
  const agents = ['Ann Smith', '', 'Cas Jones', 'Dirk', 'Els'].map((displayName) => agent({ displayName }));
  const tenant = snapshot({
    autoAttendants: [attendant()],
    callQueues: [
      queue({ agents, timeoutDestination: 'Main menu', overflowDestination: 'Spare', noAgentDestination: 'tel:+329' }),
      queue({
        identity: 'spare',
        name: 'Spare',
        timeoutAction: 'DisconnectWithBusy',
        timeoutDestination: 'Sales',
        overflowDestination: 'Bob',
      }),
    ],
  });
  expect(linksOf(tenant)).toEqual([
    'cq:cq-1 > agents:cq-1',
    'cq:cq-1 > cq:spare',
    'cq:cq-1 > d:external:+329',
    'cq:spare > agents:spare',
  ]);
  // Three of the five agents are named and the other two counted as "+2". The one with an empty
  // name is shown by mail address.
  expect(callGraph(tenant, 'all', 'en').columns[3]?.nodes).toMatchObject([
    { label: '5 agents', sub: 'Ann, ann@acme.example, Cas +2', warn: false },
    { label: '+329', sub: 'External number' },
    { label: 'No agents', warn: true },
  ]);
});

// An attendant without accounts looks the same when the accounts could not be read. Only the first
// case may warn.
it.each([{}, { resourceAccounts: 'Access denied' }])(
  'warns of an attendant that really has no account (%j)',
  (errors) => {
    const graph = callGraph(snapshot({ autoAttendants: [attendant()], errors }));
    expect(graph.columns[1]?.nodes).toMatchObject([{ warn: !errors.resourceAccounts }]);
  },
);

// With a threshold of 0 no call gets to wait, so the agents and the timeout are out of reach.
it('links a queue that has room for no call to where its overflow leads only', () => {
  const full = { overflowThreshold: 0, overflowDestination: '+321', timeoutDestination: '+322' };
  expect(linksOf(snapshot({ callQueues: [queue({ agents: [agent()], ...full })] }))).toEqual([
    'cq:cq-1 > d:external:+321',
  ]);
});

// Attendants and queues are given in the reverse of the expected order, so a graph that just kept
// the snapshot's order would fail. "École" must come before "Zuid", which a plain comparison of
// character codes would turn round.
it('orders every column after the attendants, and shows a number once', () => {
  const dialIn = (phoneNumber: string, associatedType: 'AutoAttendant' | 'CallQueue', associatedId: string) =>
    account({ phoneNumber, associatedType, associatedId });
  const { columns } = callGraph(
    snapshot({
      autoAttendants: [
        attendant({ identity: 'z', name: 'Zuid', defaultCallFlow: menuTo('of-z', 'Bob') }),
        attendant({ identity: 'e', name: 'École', defaultCallFlow: menuTo('of-e') }),
      ],
      callQueues: ['dialled', 'unlinked', 'of-z', 'of-e', 'next'].map((name) =>
        queue({ identity: name, name, overflowDestination: name === 'of-e' ? 'next' : '' }),
      ),
      resourceAccounts: [
        dialIn('+1', 'CallQueue', 'gone'),
        dialIn('+1', 'AutoAttendant', 'e'),
        dialIn('+2', 'CallQueue', 'dialled'),
        dialIn('+3', 'AutoAttendant', 'z'),
      ].map((each, at) => ({ ...each, displayName: `Account ${at}` })),
    }),
  );
  expect(columns.map(({ nodes }) => nodes.map(({ id }) => id).join(' '))).toEqual([
    'n:+3 n:+2 n:+1',
    'aa:e aa:z',
    'cq:next cq:of-e cq:of-z cq:unlinked cq:dialled',
    'd:user:bob agents:next agents:of-e agents:of-z agents:unlinked agents:dialled',
  ]);
  // Two accounts have the number +1. The first one stands, and since its queue does not exist, the
  // number warns and closes the column.
  expect(columns[0]?.nodes.at(-1)).toMatchObject({ sub: 'Account 0', warn: true });
});

it.each(['all', 'open', 'closed', 'holiday'] as const)(
  'has a node for every reference of the circuit (%s)',
  (period) => {
    const tenant = largeSampleSnapshot();
    const graph = callGraph(tenant, period, 'fr');
    const refs = allNodes(buildCallFlow(tenant, period, 'fr')).flatMap(({ ref }) => ref ?? []);
    // Without this, a circuit that carries no reference would pass the next check unnoticed.
    expect(refs.length).toBeGreaterThan(0);
    expect(refs.filter((ref) => !findNode(graph, ref))).toEqual([]);
  },
);
