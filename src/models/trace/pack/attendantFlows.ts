import type { CircuitLane, CircuitNode } from '../../circuit/model';
import { destRef } from './destinations';
import { addEdge, addTerm, laneOwner, type PackDraft } from './draft';
import type { TraceEdge } from './record';

type Step = Pick<TraceEdge, 'to' | 'role' | 'key' | 'hint' | 'text'>;

/** An edge for every way on from the attendant of a lane, period by period. */
export function addAttendantFlows(draft: PackDraft, lane: CircuitLane): void {
  const attendant = laneOwner(draft, lane);
  if (attendant?.kind !== 'aa') return;
  for (const { periods, label, children } of lane.main.children) {
    const [flow] = children;
    if (!flow) continue;
    const greet = flow.sub?.startsWith('“') ? flow.sub : undefined;
    for (const step of stepsOf(draft, flow)) {
      if (step.key !== 'auto') addTerm(attendant, 'menu', step.hint);
      addEdge(draft, { from: attendant.ref, ...step, periods, when: label, greet });
    }
  }
}

function stepsOf(draft: PackDraft, flow: CircuitNode): Step[] {
  if (flow.kind === 'menu') {
    return flow.children.map((destination, position) => ({
      to: destRef(draft, destination),
      role: 'menu',
      ...flow.ports?.[position],
      text: destination.kind === 'announcement' ? destination.sub : undefined,
    }));
  }
  // The node of a missing flow has no child: the call ends right there.
  const [end = flow] = flow.children;
  const to = destRef(draft, end);
  return [end.kind === 'none' ? { to, role: 'flow' } : { to, role: 'direct', key: 'auto' }];
}
