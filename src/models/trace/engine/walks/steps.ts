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

/**
 * An attendant plays its flow for the moment. Without one for holidays it goes on as on other days, and one that is
 * always closed does so during the day too.
 */
function applies({ pack, out }: TraceGraph, edge: TraceEdge, period?: PeriodFilter): boolean {
  const { from, periods = [] } = edge;
  if (periods.length === 0 || isFor(edge, period)) return true;
  const hasFlow = out.get(from)?.some((position) => isFor(pack.edges[position], period));
  return !hasFlow && period !== 'closed' && periods.some((own) => own !== 'holiday');
}

/** "Always" does not include the holidays, which can have a flow of their own. */
function isFor(edge: TraceEdge | undefined, period?: PeriodFilter): boolean {
  if (!edge?.periods?.length) return false;
  return period === 'holiday' ? edge.periods.includes(period) : periodOk(edge, period);
}
