/*
 * Flattens the lanes of a circuit into single routes: each entry of a lane is combined with each
 * ending of its main block, so 2 entries and 4 endings give 8 routes.
 */
import type { CircuitModel, CircuitNode } from '../../../../models/circuit/model';
import type { LaneMatch } from '../search';

/** One way that a call can go. */
export interface FlowRoute {
  readonly lane: number;
  readonly entry: CircuitNode;
  readonly main: CircuitNode;
  readonly period?: CircuitNode;
  /** "auto" when no key is pressed. */
  readonly key?: string;
  readonly hint?: string;
  readonly dest?: CircuitNode;
}

type Ending = Omit<FlowRoute, 'lane' | 'entry' | 'main'>;

export function flowRoutes(model: CircuitModel): FlowRoute[] {
  return model.lanes.flatMap(({ index, entries, main }) => {
    const endings = main.kind === 'aa' ? main.children.flatMap(endingsOf) : [{ dest: main }];
    return entries.flatMap((entry) => endings.map((ending) => ({ lane: index, entry, main, ...ending })));
  });
}

export function routeMatches({ entry, main, period, dest, hint }: FlowRoute, match: LaneMatch): boolean {
  return (
    [entry, main, period, dest].some((node) => node && match.node(node)) || (hint !== undefined && match.text(hint))
  );
}

function endingsOf(period: CircuitNode): Ending[] {
  const [flow] = period.children;
  if (!flow) return [{ period }];
  // Options and ports are paired by position, so both lists must keep the same order.
  if (flow.kind === 'menu') return flow.children.map((dest, at) => ({ period, ...flow.ports?.[at], dest }));
  // A flow without children is the end itself, so the row still names a destination.
  return [{ period, key: flow.kind === 'direct' ? 'auto' : undefined, dest: flow.children[0] ?? flow }];
}
