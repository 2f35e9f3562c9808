/*
 * Runs the script text in an empty global object and holds the engine it leaves there against the
 * one imported as a module. `answersOf` puts the same queries to both and walks inbound, entries
 * and outbound from every node of one large pack. Hits are compared by ref instead of by whole
 * node, which keeps the compared answers small.
 */
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { largeSampleSnapshot } from '../../../snapshot/demo/samples';
import { buildTracePack } from '../pack/build';
import type { TracePack } from '../pack/record';
import { traceText } from '../texts';
import { TRACE_CORE_SCRIPT } from './script';
import { type TraceEngine, trace } from './trace';

const QUERIES = ['', 'E', 'é an', 'cq: a', '@de', '100', '+32', 'a 101'];

function answersOf(engine: TraceEngine, pack: TracePack) {
  const index = engine.prepare(pack);
  const hits = QUERIES.map((query) =>
    engine.search(index, query).map(({ node, ...hit }) => ({ ...hit, ref: node.ref })),
  );
  const walks = pack.nodes.map(({ ref }) => ({
    routes: engine.inbound(index, ref).paths.map((path) => engine.pathText(index, path, traceText())),
    entries: engine.entries(index, ref, 'closed'),
    tree: engine.outbound(index, ref, { period: 'open' }),
  }));
  return { hits, walks };
}

test('in a bare page the script defines only the engine, which answers as the module does', () => {
  const page = {} as { QUA_TRACE_CORE: TraceEngine };
  runInNewContext(TRACE_CORE_SCRIPT, page);
  expect(Object.keys(page)).toEqual(['QUA_TRACE_CORE']);

  const pack = buildTracePack(largeSampleSnapshot());
  const expected = answersOf(trace, pack);
  // Two empty lists would be equal as well, so every query has to find something.
  expect(expected.hits.map((hits) => hits.length)).not.toContain(0);
  // The page engine gets the pack as parsed JSON, so it shares no node objects with the first run.
  expect(answersOf(page.QUA_TRACE_CORE, JSON.parse(JSON.stringify(pack)))).toEqual(expected);
});
