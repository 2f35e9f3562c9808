import type { PeriodFilter } from '../../../circuit/model';
import type { TraceEdge } from '../../pack/record';
import type { TraceGraph } from '../record';

/** An edge with its position in the pack. */
export interface Step {
  readonly position: number;
  readonly edge: TraceEdge;
}

/** An attendant without business hours is always open, so its edges never apply when closed or on a holiday. */
export function periodOk({ periods }: TraceEdge, period?: PeriodFilter): boolean {
  if (!period || period === 'all' || !periods?.length) return true;
  return periods.includes(period) || (period === 'open' && periods.includes('always'));
}

/** The edges out of or into a node that apply in the period, in pack order. */
export function stepsAt(index: TraceGraph, side: 'out' | 'inn', ref: string, period?: PeriodFilter): Step[] {
  const steps: Step[] = [];
  for (const position of index[side].get(ref) ?? []) {
    const edge = index.pack.edges[position];
    if (edge && periodOk(edge, period)) steps.push({ position, edge });
  }
  return steps;
}
