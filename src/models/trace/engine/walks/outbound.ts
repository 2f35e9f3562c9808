import type { PeriodFilter } from '../../../circuit/model';
import type { TraceBranch, TraceGraph } from '../record';
import { stepsAt } from './steps';

export interface OutboundOptions {
  readonly period?: PeriodFilter;
  /** The levels below the root. */
  readonly depth?: number;
  /** After this many branches none is expanded any more; one that is under way still gets all its kids. */
  readonly budget?: number;
}

/** The tree of what happens to a call once it is at a node. */
export function outbound(index: TraceGraph, root: string, options: OutboundOptions = {}): TraceBranch {
  const { period, depth = 3, budget = 400 } = options;
  let made = 0;

  function branch(ref: string, edge: number, trail: readonly string[]): TraceBranch {
    made++;
    const loop = trail.includes(ref);
    const steps = loop ? [] : stepsAt(index, 'out', ref, period);
    const agents = steps.filter((step) => step.edge.role === 'agent').map((step) => step.position);
    const next = steps.filter((step) => step.edge.role !== 'agent');
    const more = next.length > 0 && (trail.length >= depth || made >= budget);
    const kids = more ? [] : next.map((step) => branch(step.edge.to, step.position, [...trail, ref]));
    return { ref, edge, kids, agents, loop, more };
  }

  return branch(root, -1, []);
}
