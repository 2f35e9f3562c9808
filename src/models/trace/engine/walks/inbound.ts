import type { PeriodFilter } from '../../../circuit/model';
import type { InboundRoutes, TraceGraph, TracePath } from '../record';
import { type Step, stepsAt } from './steps';

/** Menus that all lead to each other hold more routes than can ever be walked. */
const MAX_VISITS = 20_000;

export interface InboundOptions {
  readonly period?: PeriodFilter;
  /** The most paths, and the most orphans. */
  readonly max?: number;
  /** The most edges in one path. */
  readonly depth?: number;
}

/** The routes by which a call reaches a node, shortest first. No route passes a node twice. */
export function inbound(index: TraceGraph, ref: string, options: InboundOptions = {}): InboundRoutes {
  const node = index.byRef.get(ref);
  if (!node) return { paths: [], orphans: [], numbers: 0, truncated: false };
  if (node.kind === 'number') return { paths: [{ start: ref, edges: [] }], orphans: [], numbers: 1, truncated: false };

  const { paths, orphans, truncated } = walkBack(index, ref, options);
  const shortestFirst = routeOrder(index);
  return {
    paths: paths.toSorted(shortestFirst),
    orphans: orphans.toSorted(shortestFirst),
    numbers: entries(index, ref, options.period).length,
    truncated,
  };
}

/** The dial-in numbers from which a node is reached, the nearest first, however many routes there are. */
export function entries(index: TraceGraph, target: string, period?: PeriodFilter): string[] {
  const isNumber = (ref: string) => index.byRef.get(ref)?.kind === 'number';
  const reached = new Set([target]);
  // A set also hands out what is added meanwhile.
  for (const ref of reached) {
    if (!isNumber(ref)) for (const { edge } of stepsBack(index, ref, target, period)) reached.add(edge.from);
  }
  return [...reached].filter(isNumber);
}

/** Only the last step of a route can be that from a queue to an agent. */
function stepsBack(index: TraceGraph, ref: string, target: string, period?: PeriodFilter): Step[] {
  return stepsAt(index, 'inn', ref, period).filter(({ edge }) => ref === target || edge.role !== 'agent');
}

function walkBack(
  index: TraceGraph,
  target: string,
  { period, max = 60, depth = 12 }: InboundOptions,
): Omit<InboundRoutes, 'numbers'> {
  const paths: TracePath[] = [];
  const orphans: TracePath[] = [];
  const onChain = new Set([target]);
  let visits = 0;
  let truncated = false;

  function visit(ref: string, chain: readonly number[]): void {
    if (paths.length >= max || ++visits > MAX_VISITS) truncated = true;
    else if (index.byRef.get(ref)?.kind === 'number') paths.push({ start: ref, edges: chain });
    else stepBack(ref, chain);
  }

  function stepBack(ref: string, chain: readonly number[]): void {
    const incoming = stepsBack(index, ref, target, period);
    if (incoming.length === 0 && ref !== target && orphans.length < max) orphans.push({ start: ref, edges: chain });

    for (const { position, edge } of incoming) {
      if (onChain.has(edge.from)) continue;
      if (chain.length >= depth) {
        truncated = true;
        return;
      }
      onChain.add(edge.from);
      visit(edge.from, [position, ...chain]);
      onChain.delete(edge.from);
    }
  }

  visit(target, []);
  return { paths, orphans, truncated };
}

function routeOrder({ byRef }: TraceGraph): (a: TracePath, b: TracePath) => number {
  const { compare } = new Intl.Collator(undefined, { numeric: true });
  const labelOf = ({ start }: TracePath) => byRef.get(start)?.label ?? '';
  return (a, b) => a.edges.length - b.edges.length || compare(labelOf(a), labelOf(b));
}
