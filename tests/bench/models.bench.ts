/*
 * Measures the call circuit and the trace models on generated tenants, without a browser. Growth
 * is judged by building from one tenant and from another twice its size, and comparing the
 * medians. Search is judged by its slowest prefix, on an index prepared once from the trace pack.
 */
import { deepStrictEqual, ok } from 'node:assert';
import { buildCallFlow } from '../../src/models/circuit/build';
import type { TraceIndex } from '../../src/models/trace/engine/record';
import { trace } from '../../src/models/trace/engine/trace';
import { buildTracePack } from '../../src/models/trace/pack/build';
import type { Snapshot } from '../../src/snapshot/record';
import { largeTenant } from './data/largeTenant';
import { median, medianMs, report, reportRatio } from './timing/measure';

const ROUNDS = 7;
const FRAME_MS = 16;
/** Typed letter by letter, from the empty field on. The first letters match nearly everything, and cost most. */
const QUERIES = ['amelie peeters', 'e a n s', 'vestiging 12', '09 201 23 45', '+3292012345', 'zoe 201', 'cq: verkoop'];

/**
 * Both tenants are made once, outside the timings.
 */
const tenant = largeTenant();
const doubled = largeTenant(2);

async function measureGrowth(name: string, build: (snapshot: Snapshot) => unknown): Promise<void> {
  const single: number[] = [];
  const double: number[] = [];
  // In turns, so that a busy moment of the machine hits both alike.
  for (let round = 0; round < ROUNDS; round++) {
    // Each round keeps the median of three runs, and the medians of seven rounds are then
    // compared.
    single.push(await medianMs(() => build(tenant), { runs: 3 }));
    double.push(await medianMs(() => build(doubled), { runs: 3 }));
  }
  // Linear work gives a ratio near 2 and quadratic work one near 4, so 2.5 leaves room for noise
  // only.
  reportRatio(`${name}: twice the tenant, in ms`, median(double), median(single), { atMost: 2.5 });
}

async function measureKeystrokes(index: TraceIndex): Promise<void> {
  for (const query of QUERIES) {
    // A query without results could look fast while measuring little.
    ok(trace.search(index, query).length > 0, `"${query}" finds nothing`);
    const keystrokes: number[] = [];
    // The bound is inclusive: a query of 14 letters gives 15 prefixes, from empty to complete.
    for (let typed = 0; typed <= query.length; typed++) {
      keystrokes.push(await medianMs(() => trace.search(index, query.slice(0, typed)), { runs: 9 }));
    }
    report(`slowest keystroke of "${query}"`, Math.max(...keystrokes), 'ms', { atMost: FRAME_MS });
  }
}

const pack = buildTracePack(tenant);
const nodesOf = (kind: string) => pack.nodes.filter((node) => node.kind === kind).length;
// Checks the size of the data first, so that the timings below belong to the stated tenant.
deepStrictEqual(['aa', 'cq', 'user', 'unknown'].map(nodesOf), [300, 500, 20_000, 0]);

await measureGrowth('call circuit', (snapshot) => buildCallFlow(snapshot));
await measureGrowth('trace pack', (snapshot) => buildTracePack(snapshot));
report(
  `index of ${pack.nodes.length} nodes and ${pack.edges.length} edges`,
  await medianMs(() => trace.prepare(pack)),
  'ms',
);
await measureKeystrokes(trace.prepare(pack));
