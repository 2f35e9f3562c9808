/*
 * Runs records through the whole journey building and compares the drawn route with an expected
 * one. The table covers voice app flows, Direct Routing, PSTN and Graph records, with nodes and
 * edges flattened to short strings so that a case reads as a picture. The later tests look at what
 * those strings hide, such as absent fields and leg numbers, and at routes long enough to change
 * how the builder finds duplicates.
 */
import { expect, it } from 'vitest';
import { flowRows, graphRowOf, journeyOf, rowOf, trunkRows } from '../../../../tests/support/calls/journeys';
import { queue, snapshot } from '../../../../tests/support/records';
import type { CallRecord } from '../../dataset/record';

/**
 * A queue whose name is just an identifier like this one is drawn as an `unknown` node, not as a
 * `cq`.
 */
const GUID = '11111111-2222-3333-4444-555555555555';
/**
 * The first node of a flow whose rows give no caller; the edge that leaves it has `unknown`
 * evidence.
 */
const NOBODY = 'unknown caller (caller-unknown)';
/**
 * The capitals in the SBC name matter: a later row spells it in lower case and must still land on
 * the same node, which keeps the first spelling.
 */
const inbound = { callType: 'dr_in', callerNumber: '+3225550123', sbcFqdn: 'SBC.example', userUpn: 'ann@x' };
const ann = { kind: 'user', id: 'u1', display: 'Ann' } as const;

// Order counts in both lists, because `n0`, `n1` and so on are positions in the node list. In the
// call passed on through one SBC, the second row repeats `n0>n1`, which is not drawn again, and
// links `ann@x` to `bo@x` as `n2>n3`. The third row finds `BO@x` on the node of `bo@x`, so its
// link from the previous party would be a loop and is left out.
it.each<[string, CallRecord[], nodes: string[], edges: string[]]>([
  [
    'missing legs before an answered call',
    flowRows({
      leg: '3',
      aaName: 'Main',
      aaResult: 'Transferred (CQ)',
      cqName: 'Sales',
      cqResult: 'Timed Out',
      agentUsername: 'ann',
    }),
    [NOBODY, 'unknown missing-leg (legs 1–2)', 'aa Main (transferred)', 'cq Sales (timeout)', 'agent ann (answered)'],
    ['n0>n1 unknown leg-order', 'n1>n2 unknown leg-order', 'n2>n3 observed aa-result', 'n3>n4 observed agent-username'],
  ],
  [
    'an unannounced queue, and an end on the last leg only',
    flowRows(
      { leg: '1', aaName: 'Main', cqName: 'Sales', cqResult: 'Overflowed' },
      { leg: '2', cqName: GUID, cqFinalAction: 'voicemail' },
    ),
    [NOBODY, 'aa Main', 'cq Sales (overflow)', `unknown ${GUID} (voicemail)`, 'voicemail voicemail (voicemail)'],
    [
      'n0>n1 unknown caller-unknown',
      'n1>n2 inferred same-row',
      'n2>n3 correlated call-identifier',
      'n3>n4 observed same-row',
    ],
  ],
  [
    'legs that only share their start, and an unnamed agent',
    [
      rowOf('manual', { leg: '1', aaName: 'Main', callerNumber: '+32***' }),
      rowOf('manual', { leg: '2', cqResult: 'Agent Answered' }),
    ],
    ['caller +32*** (masked)', 'aa Main', 'unknown agent (unknown-agent)'],
    ['n0>n1 observed same-row', 'n1>n2 inferred start-time-group'],
  ],
  [
    'a transfer to the outside',
    flowRows({ aaName: 'Main', aaResult: 'Transferred (External)' }),
    [NOBODY, 'aa Main (transferred)', 'external transfer:external (Transferred (External))'],
    ['n0>n1 unknown caller-unknown', 'n1>n2 unknown aa-result'],
  ],
  [
    'a failure on the trunk',
    trunkRows({ ...inbound, success: 'No', finalSipCode: '503', finalSipPhrase: 'Unavailable' }),
    ['caller +3225550123', 'sbc SBC.example', 'user ann@x', 'end failed (503 Unavailable)'],
    ['n0>n1 observed same-row', 'n1>n2 unknown same-row', 'n1>n3 observed same-row'],
  ],
  [
    'a busy tone without SBC or party',
    trunkRows({ success: 'No', finalSipCode: '486' }),
    ['end not-connected (486)'],
    [],
  ],
  [
    'a call to the outside that fails, from the side of the one who made it',
    trunkRows({ ...inbound, callType: 'dr_out', calleeNumber: '+3225550999', success: 'No', finalSipCode: '503' }),
    ['user ann@x', 'sbc SBC.example', 'external +3225550999', 'end failed (503)'],
    ['n0>n1 observed same-row', 'n1>n2 unknown same-row', 'n1>n3 observed same-row'],
  ],
  [
    'a call passed on and then forwarded through one SBC',
    trunkRows(
      inbound,
      { ...inbound, sbcFqdn: 'sbc.example', userUpn: 'bo@x' },
      { ...inbound, callType: 'dr_out', userUpn: 'BO@x', calleeNumber: '+3225550999' },
    ),
    ['caller +3225550123', 'sbc SBC.example', 'user ann@x', 'user bo@x', 'external +3225550999'],
    [
      'n0>n1 observed same-row',
      'n1>n2 observed same-row',
      'n1>n3 observed same-row',
      'n2>n3 correlated shared-correlation',
      'n3>n1 observed same-row',
      'n1>n4 observed same-row',
    ],
  ],
  [
    'a PSTN row with one number on both sides',
    [rowOf('tac-pstn', { pstnCallerId: '+3225550123', pstnDestinationNumber: '+3225550123' })],
    ['unknown party', 'number +3225550123'],
    ['n1-n0 observed same-row', 'n0-n1 observed same-row'],
  ],
  [
    'sessions that share a participant',
    [graphRowOf([{ kind: 'phone', id: '+322' }, ann], [ann, ann], [ann, { kind: 'application', id: 'bot' }])],
    ['number +322', 'user Ann', 'user bot'],
    ['n0>n1 observed same-row', 'n1>n2 observed same-row'],
  ],
])('draws %s', (_, records, nodes, edges) => {
  const { route } = journeyOf(records);
  expect(route.nodes.map(({ kind, label, note }) => `${kind} ${label}${note ? ` (${note})` : ''}`)).toEqual(nodes);
  // A `-` marks an edge without direction. The two ends still keep their order, so `n1-n0` and
  // `n0-n1` are two separate edges.
  expect(
    route.edges.map((edge) => `${edge.from}${edge.undirected ? '-' : '>'}${edge.to} ${edge.evidence} ${edge.basis}`),
  ).toEqual(edges);
});

it('ties a node to its leg and configuration, and leaves out what it does not have', () => {
  const { route } = journeyOf(flowRows({ leg: '1', cqName: 'Sales' }), snapshot({ callQueues: [queue()] }));
  // The strict comparison also fails on a key that is present but undefined, such as an empty
  // `note`, which `toEqual` would let pass. The queue is `n1` because the unknown caller comes
  // first.
  expect(route.nodes[1]).toStrictEqual({
    id: 'n1',
    kind: 'cq',
    label: 'Sales',
    evidence: 'observed',
    configRef: 'cq-1',
    legIndex: 1,
  });
  expect(route.edges).toStrictEqual([
    { from: 'n0', to: 'n1', evidence: 'unknown', basis: 'caller-unknown', legIndex: 1 },
  ]);
});

it('draws each link once in a long route too', () => {
  const legs = Array.from({ length: 20 }, (_, at) => ({ ...inbound, callerNumber: `+32255501${at}` }));
  // Twenty callers give 20 edges to the one SBC, and the edge from there to `ann@x` makes 21; the
  // second round of the same legs adds none. Beyond 16 edges the builder looks for duplicates in a
  // set instead of searching its list, so this covers both ways and the change between them.
  expect(journeyOf(trunkRows(...legs, ...legs)).route.edges).toHaveLength(21);
});
