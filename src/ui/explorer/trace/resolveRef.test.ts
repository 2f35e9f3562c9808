/*
 * Checks which trace node a reference from the circuit leads to. A small handmade index covers the
 * separate rules, and the demo snapshot then shows that the references of a whole circuit find
 * their nodes. In that second test both models are built in the same language, since destinations
 * are matched by their label.
 */
import { expect, it } from 'vitest';
import { buildCallFlow } from '../../../models/circuit/build';
import { allNodes } from '../../../models/circuit/model';
import { prepare } from '../../../models/trace/engine/search/prepare';
import { largeSampleSnapshot } from '../../../snapshot/demo/samples';
import { resolveRef } from './resolveRef';
import { traceModelOf } from './traceModel';

/**
 * Three nodes share one label, so a match by name has to depend on the kind and, between the two
 * users, on their order.
 */
const ix = prepare({
  v: 1,
  edges: [],
  nodes: [
    { ref: 'aa:1', kind: 'aa', label: 'Zoë Maes' },
    { ref: 'u:zoe@acme.example', kind: 'user', label: 'Zoë Maes' },
    { ref: 'x:ext:3221234567', kind: 'external', label: '+3221234567' },
    { ref: 'x:operator:desk', kind: 'operator', label: 'Operator', sub: 'Front desk' },
    { ref: 'u:id-2', kind: 'user', label: 'Zoë Maes' },
    { ref: 'x:unknown:gone', kind: 'unknown', label: 'Gone' },
  ],
});

// The name after the kind may be the end of a ref, a label or a sub. For d:operator:id-2 no
// operator fits, so the search goes on to the users and finds u:id-2. The voicemail case finds
// nothing although the label exists, because no node here has that kind.
it.each([
  ['aa:1', 'aa:1'],
  ['d:external:+32 2 123 45 67', 'x:ext:3221234567'],
  ['d:user:zoe maes', 'u:zoe@acme.example'],
  ['d:user:zoe@acme.example', 'u:zoe@acme.example'],
  ['d:user:id-2', 'u:id-2'],
  ['d:operator:front desk', 'x:operator:desk'],
  ['d:operator:id-2', 'u:id-2'],
  ['d:operator:+3221234567', 'x:ext:3221234567'],
  ['d:more:gone', 'x:unknown:gone'],
  ['aa:2', undefined],
  ['d:external:+3290000000', undefined],
  ['d:voicemail:zoë maes', undefined],
  ['d:more:zoë maes', undefined],
  ['d:user:', undefined],
])('%s stands for %s', (ref, expected) => {
  expect(resolveRef(ix, ref)).toBe(expected);
});

// Blocks without a ref are dropped by the empty array. Comparing the failures with an empty list
// makes a failed run print the refs that found no node.
it('finds a node for every block of the demo circuit that can be traced', () => {
  const snapshot = largeSampleSnapshot();
  const refs = allNodes(buildCallFlow(snapshot, 'all', 'fr')).flatMap(({ ref }) => ref ?? []);
  const { ix } = traceModelOf(snapshot, 'fr');
  expect(refs.filter((ref) => !resolveRef(ix, ref))).toEqual([]);
});
