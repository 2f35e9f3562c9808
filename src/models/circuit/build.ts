import type { Lang } from '../../core/languages';
import type { AutoAttendant, Snapshot } from '../../snapshot/record';
import { cachedModel } from '../modelCache';
import { blockSource, mainNode, noNumberNode, numberNode, periodNode } from './blocks';
import type { AttendantBranch } from './branches';
import { type PlannedLane, planLanes } from './lanePlan';
import type { CircuitModel, CircuitNode, PeriodFilter } from './model';
import { targetResolver } from './targets';

/** How every dial-in number leads to a destination. A filter only leaves out branches of attendants, never lanes. */
export function buildCallFlow(snapshot: Snapshot, filter: PeriodFilter = 'all', lang: Lang = 'nl'): CircuitModel {
  const { plan, source } = prepare(snapshot, lang);
  const mainOf = ({ subject }: PlannedLane) => mainNode(source, subject, filter);

  // The order of making sets the ids: numbers, main blocks, the other entries; an unused queue follows its entry.
  const numbers = new Map(plan.dialIns.map((dialIn) => [dialIn, numberNode(source, dialIn)]));
  const mains = plan.lanes.map((lane) => (isUnusedQueue(lane) ? undefined : mainOf(lane)));
  const lanes = plan.lanes.map((lane, position) => {
    const { group, dialIns, index } = lane;
    const entries =
      group === 'reachable' ? dialIns.flatMap((dialIn) => numbers.get(dialIn) ?? []) : [noNumberNode(source, group)];
    return { group, entries, main: mains[position] ?? mainOf(lane), index };
  });
  return { lanes: lanes.sort((a, b) => a.index - b.index) };
}

/** The circuit for whoever only reads it. */
export const circuitOf = cachedModel((snapshot, filter: PeriodFilter, lang: Lang) =>
  buildCallFlow(snapshot, filter, lang),
);

/**
 * Makes the "period" node of any one call flow, also of one that the circuit does not show. Its "aaRef" nodes point
 * to the lanes of `buildCallFlow`. Make one builder for a snapshot; each call then costs only its own flow.
 */
export function branchBuilder(
  snapshot: Snapshot,
  lang: Lang = 'nl',
): (attendant: AutoAttendant, branch: AttendantBranch) => CircuitNode {
  const { source } = prepare(snapshot, lang);
  return (attendant, branch) => periodNode(source, attendant, branch);
}

function prepare(snapshot: Snapshot, lang: Lang) {
  const resolver = targetResolver(snapshot);
  const plan = planLanes(snapshot, resolver, lang);
  return { plan, source: blockSource(snapshot, resolver, plan, lang) };
}

function isUnusedQueue({ subject, group }: PlannedLane): boolean {
  return subject.kind === 'cq' && group !== 'reachable';
}
