/*
 * Small packs of nodes and edges go through preparation, then through the inbound and the outbound
 * walk of one node, and the results of both walks feed the figures and the copied text. The
 * earlier tests build their pack from a snapshot and look at how the copied text begins. The last
 * one writes its pack by hand, to go just past the limits at which lists are cut.
 */
import { expect, test } from 'vitest';
import { queue, snapshot, user } from '../../../tests/support/records';
import { trace } from './engine/trace';
import { buildTracePack } from './pack/build';
import type { TracePack } from './pack/record';
import { routesText } from './routesText';
import { routeFigures } from './routeView';
import { traceText } from './texts';

const t = traceText('en');

/**
 * Takes the first node of the kind, so a pack has to list the wanted node before others of that
 * kind.
 */
function told(pack: TracePack, kind: string) {
  const index = trace.prepare(pack);
  const node = pack.nodes.find((candidate) => candidate.kind === kind);
  if (!node) throw new Error(`No ${kind}`);
  const [routes, tree] = [trace.inbound(index, node.ref), trace.outbound(index, node.ref)];
  return { figures: routeFigures(routes, tree, t), copied: routesText(index, node, { routes, tree }, t) };
}

test.each([
  ['cq', 'Call queue: Sales'],
  ['voicemail', 'Voicemail: Ann'],
])('the routes of a node of the kind "%s" begin with "%s"', (kind, heading) => {
  const callQueues = [queue({ timeoutAction: 'Voicemail', timeoutDestination: 'Ann' })];
  const pack = buildTracePack(snapshot({ callQueues }), 'en');
  expect(told(pack, kind).copied.split('\n')[0]).toBe(heading);
});

test('the routes to a person begin with the number at which calls arrive directly', () => {
  const pack = buildTracePack(snapshot({ users: [user({ telephoneNumber: '+321' })] }), 'en');
  expect(told(pack, 'user').copied.split('\n\n').slice(0, 2)).toEqual([
    'Person: Ann',
    'Calls to +321 arrive here directly.',
  ]);
});

// Each list is one longer than its limit: 61 numbers against 60 inbound paths, 201 queues against
// 200 outbound lines.
test('of more routes than a list holds, the figures tell the true number or a plus, and the copied list its cut', () => {
  const refs = (name: string, length: number) => Array.from({ length }, (_, at) => name + at);
  const [numbers, queues] = [refs('+', 61), refs('Queue ', 201)];
  const { figures, copied } = told(
    {
      v: 1,
      nodes: [
        { ref: 'Main', kind: 'aa', label: 'Main' },
        ...numbers.map((ref) => ({ ref, kind: 'number', label: ref }) as const),
      ],
      edges: [
        ...numbers.map((from) => ({ from, to: 'Main', role: 'entry' }) as const),
        ...queues.map((to) => ({ from: 'Main', to, role: 'menu' }) as const),
      ],
    },
    'aa',
  );
  // The numbers and next steps are counted apart from the paths that were kept, so 61 and 201 come
  // out whole. Only the routes stop at 60 and need the plus.
  expect(figures.map(({ n, plus, word }) => `${n}${plus} ${word}`)).toEqual([
    '61 dial-in numbers',
    '60+ routes here',
    '201 next steps',
  ]);
  // Blank lines separate the blocks, and the last line of a block is where its cut is told. An
  // attendant has no note on an own number, so four blocks remain.
  expect(copied.split('\n\n').map((part) => part.split('\n').at(-1))).toEqual([
    'Auto attendant: Main',
    'First 60 routes shown — narrow down with a moment.',
    'First 200 routes shown — narrow down with a moment.',
    'Based on the exported configuration — not a live test.',
  ]);
});
