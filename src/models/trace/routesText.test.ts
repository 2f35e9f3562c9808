import { expect, test } from 'vitest';
import { queue, snapshot } from '../../../tests/support/records';
import { trace } from './engine/trace';
import { buildTracePack } from './pack/build';
import { routesText } from './routesText';
import { traceText } from './texts';

test.each([
  ['cq', 'Call queue: Sales'],
  ['voicemail', 'Voicemail: Ann'],
])('the routes of a node of the kind "%s" begin with "%s"', (kind, heading) => {
  const callQueues = [queue({ timeoutAction: 'Voicemail', timeoutDestination: 'Ann' })];
  const index = trace.prepare(buildTracePack(snapshot({ callQueues }), 'en'));
  const node = index.pack.nodes.find((candidate) => candidate.kind === kind);
  const routes = node && { paths: [], tree: trace.outbound(index, node.ref) };
  expect(routes && routesText(index, node, routes, traceText('en')).split('\n')[0]).toBe(heading);
});
