import type { PeriodFilter } from '../../../circuit/model';
import type { TraceEdge } from '../../pack/record';
import type { TraceGraph } from '../record';

/** An edge with its position in the pack. */
export interface Step {
  readonly position: number;
  readonly edge: TraceEdge;
}

/** An attendant without business hours passes calls on at every moment. */
export function periodOk({ periods }: TraceEdge, period?: PeriodFilter): boolean {
  if (!period || period === 'all' || !periods?.length) return true;
  return periods.includes(period) || periods.includes('always');
}

/** The edges out of or into a node that apply in the period, in pack order. */
export function stepsAt(index: TraceGraph, side: 'out' | 'inn', ref: string, period?: PeriodFilter): Step[] {
  const steps: Step[] = [];
  for (const position of index[side].get(ref) ?? []) {
    const edge = index.pack.edges[position];
    if (edge && applies(index, edge, period)) steps.push({ position, edge });
  }
  return steps;
}

/** On a holiday, an attendant plays its flow for that instead of any other, and goes on as ever if it has none. */
function applies({ pack, out }: TraceGraph, edge: TraceEdge, period?: PeriodFilter): boolean {
  const { from, periods = [] } = edge;
  if (period !== 'holiday' || periods.length === 0 || periods.includes(period)) return periodOk(edge, period);
  return !out.get(from)?.some((position) => pack.edges[position]?.periods?.includes(period));
}
