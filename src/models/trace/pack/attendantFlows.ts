/*
 * Turns the call flows of auto attendants into edges of the draft. The periods drawn in the
 * circuit and the holidays it leaves out take the same path: the first child of a period is its
 * flow, the flow yields steps, and each step becomes an edge that carries the period's label and
 * greeting. The node at the far end comes from destRef. The operator pass reads the menu edges
 * already in the draft, so it has to run after the other two.
 */
import { groupBy } from '../../../core/collections';
import type { AutoAttendant, Snapshot } from '../../../snapshot/record';
import { operatorBlock } from '../../circuit/blocks';
import type { AttendantBranch } from '../../circuit/branches';
import { holidayFlows, menuKey } from '../../circuit/holidayFlows';
import type { CircuitLane, CircuitNode, MenuPort } from '../../circuit/model';
import { operatorTarget, type TargetResolver } from '../../circuit/targets';
import { attendantRef, targetRef } from '../../refs';
import { holidayNames } from '../../schedule/holidays';
import { destRef } from './destinations';
import { addEdge, addTerm, laneOwner, type NodeDraft, type PackDraft } from './draft';
import type { TraceEdge } from './record';

type Step = Pick<TraceEdge, 'to' | 'role' | 'key' | 'hint' | 'text'>;

/** An edge for every way on from the attendant of a lane, period by period. */
export function addAttendantFlows(draft: PackDraft, lane: CircuitLane): void {
  const attendant = laneOwner(draft, lane);
  if (attendant?.kind !== 'aa') return;
  for (const period of lane.main.children) addPeriod(draft, attendant, period);
}

/** The circuit draws one flow for all holidays; this adds the others, those with the same menu as one. */
export function addOtherHolidays(
  draft: PackDraft,
  attendant: AutoAttendant,
  buildBranch: (attendant: AutoAttendant, branch: AttendantBranch) => CircuitNode,
): void {
  const node = draft.nodes.get(attendantRef(attendant.identity));
  if (!node) return;
  const [, ...others] = holidayFlows(attendant);
  for (const alike of groupBy(others, ({ flow }) => flow && menuKey(flow)).values()) {
    const [first] = alike;
    // Merged holidays may each have their own greeting, so none is kept: Easter and Bridge, both
    // leading to +322, share one edge without a greeting.
    const flow = first?.flow && (alike.length > 1 ? { ...first.flow, greeting: undefined } : first.flow);
    const holidays = alike.flatMap((other) => other.holidays);
    addPeriod(draft, node, {
      ...buildBranch(attendant, { periods: ['holiday'], flow }),
      label: holidayNames(holidays, 2),
    });
  }
}

/** Whoever presses a wrong key three times gets the operator, also where no key leads there. */
export function addOperators(draft: PackDraft, { autoAttendants }: Snapshot, resolver: TargetResolver): void {
  const { edges, lang, texts } = draft;
  // Only edges with the role 'menu' count, since a caller can press a wrong key only where there
  // is a choice of keys.
  const keysOf = groupBy(edges, ({ from, role }) => (role === 'menu' ? from : undefined));
  for (const attendant of autoAttendants) {
    const from = attendantRef(attendant.identity);
    const keys = keysOf.get(from);
    if (!keys || !attendant.operator) continue;
    const target = operatorTarget(attendant, resolver);
    const to = target ? targetRef(target) : destRef(draft, operatorBlock(attendant, resolver, lang));
    // Each period has its own menu, so one that already leads to the operator does not stop the
    // edge for another.
    for (const menu of groupBy(keys, ({ when }) => when).values()) {
      const [first] = menu;
      if (!first || to === from || menu.some((key) => key.to === to)) continue;
      const { periods, when, greet } = first;
      addEdge(draft, { from, to, role: 'operator', text: texts.rules.operator, periods, when, greet });
    }
  }
}

function addPeriod(draft: PackDraft, attendant: NodeDraft, { periods, label, children }: CircuitNode): void {
  const [flow] = children;
  if (!flow) return;
  // The sub of a flow is a greeting only when it opens with a quotation mark.
  const greet = flow.sub?.startsWith('“') ? flow.sub : undefined;
  for (const step of stepsOf(draft, flow)) {
    addTerm(attendant, 'menu', step.hint);
    addEdge(draft, { from: attendant.ref, ...step, periods, when: label, greet });
  }
}

/** The hint of the automatic option only repeats that it is one. */
function keyPressed(port?: MenuPort): Pick<TraceEdge, 'key' | 'hint'> | undefined {
  return port?.key === 'auto' ? { key: port.key } : port;
}

function stepsOf(draft: PackDraft, flow: CircuitNode): Step[] {
  if (flow.kind === 'menu') {
    // Ports and children are matched by position, so both lists must keep the same order.
    return flow.children.map((destination, position) => ({
      to: destRef(draft, destination),
      role: 'menu',
      ...(destination.kind !== 'directory' && keyPressed(flow.ports?.[position])),
      text: destination.kind === 'announcement' ? destination.sub : undefined,
    }));
  }
  // The node of a missing flow has no child: the call ends right there.
  const [end = flow] = flow.children;
  const to = destRef(draft, end);
  // An end of kind 'none' has no key, as nothing was chosen; otherwise the caller is passed on
  // without pressing one.
  return [end.kind === 'none' ? { to, role: 'flow' } : { to, role: 'direct', key: 'auto' }];
}
