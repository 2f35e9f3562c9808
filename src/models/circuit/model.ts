/** "always" is the one period of an attendant without business hours. */
export type PeriodKey = 'open' | 'closed' | 'always' | 'holiday';

/** "open" also takes "always". */
export type PeriodFilter = 'all' | 'open' | 'closed' | 'holiday';

/** In display order: a number leads into the lane, only a menu does, nothing does, the numbers were not collected. */
export const LANE_GROUPS = ['reachable', 'noNumber', 'unused', 'unknown'] as const;

export type LaneGroup = (typeof LANE_GROUPS)[number];

export type CircuitNodeKind =
  | 'number'
  | 'nonumber'
  | 'aa'
  | 'period'
  | 'menu'
  | 'direct'
  | 'none'
  | 'cq'
  | 'aaRef'
  | 'disconnect'
  | 'operator'
  | 'announcement'
  | 'directory'
  | 'unknown'
  | 'external'
  | 'voicemail'
  | 'user';

export interface MenuPort {
  readonly key: string;
  readonly hint?: string;
}

export interface CircuitNode {
  /** Unique within one model. */
  readonly id: string;
  readonly kind: CircuitNodeKind;
  readonly label: string;
  readonly children: readonly CircuitNode[];
  readonly sub?: string;
  /** The configuration object behind the block. */
  readonly ref?: string;
  readonly warn?: boolean;
  /** On a queue: what happens when nobody answers. */
  readonly note?: string;
  /** On a period; empty on the placeholder of an attendant that has nothing in the chosen period. */
  readonly periods?: readonly PeriodKey[];
  /** On a menu: one for each child. */
  readonly ports?: readonly MenuPort[];
  /** On an "aaRef": the index of that attendant's own lane. */
  readonly lane?: number;
}

export interface CircuitLane {
  readonly group: LaneGroup;
  /** Its "number" nodes, or one "nonumber" node. */
  readonly entries: readonly CircuitNode[];
  /** An "aa", a "cq", or the "none" of a number that leads nowhere. */
  readonly main: CircuitNode;
  /** From 1, running on across groups. */
  readonly index: number;
}

/** A forest: a menu that reaches an attendant ends in an "aaRef" leaf, so attendants in a ring stay finite. */
export interface CircuitModel {
  readonly lanes: readonly CircuitLane[];
}

/** Depth first: the entries, then the main block. */
export function laneNodes(lane: CircuitLane): CircuitNode[] {
  const nodes: CircuitNode[] = [];
  const visit = (node: CircuitNode) => {
    nodes.push(node);
    for (const child of node.children) visit(child);
  };
  for (const root of [...lane.entries, lane.main]) visit(root);
  return nodes;
}

export function allNodes(model: CircuitModel): CircuitNode[] {
  return model.lanes.flatMap(laneNodes);
}
