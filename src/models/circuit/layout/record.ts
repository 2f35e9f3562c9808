import type { CircuitNode, LaneGroup, PeriodKey } from '../model';

/** Dial-in number, attendant, when, greeting and menu, destination. */
export type PerColumn<Value> = readonly [Value, Value, Value, Value, Value];

export type ColumnIndex = 0 | 1 | 2 | 3 | 4;

export interface CircuitColumn {
  readonly title: string;
  readonly x: number;
  readonly w: number;
}

export interface PlacedNode {
  readonly node: CircuitNode;
  readonly lane: number;
  readonly col: ColumnIndex;
  readonly x: number;
  readonly y: number;
  readonly w: number;
  readonly h: number;
  /** The first period of the branch that the block stands in. */
  readonly tone?: PeriodKey;
  /** On a menu: the centre of each port. */
  readonly portY?: readonly number[];
}

export interface CircuitLink {
  readonly from: string;
  readonly to: string;
  /** SVG path data. */
  readonly d: string;
  readonly lane: number;
  readonly tone?: PeriodKey;
  /** From a menu: the position of the port. */
  readonly port?: number;
}

export interface LaneBand {
  readonly index: number;
  readonly group: LaneGroup;
  readonly y: number;
  readonly h: number;
}

export interface GroupHeading {
  readonly group: LaneGroup;
  readonly label: string;
  readonly y: number;
  readonly count: number;
}

/** A label centred on a link. */
export interface LinkChip {
  readonly x: number;
  readonly y: number;
  readonly text: string;
  readonly lane: number;
}

export interface CircuitLayout {
  readonly width: number;
  readonly height: number;
  readonly cols: PerColumn<CircuitColumn>;
  readonly nodes: readonly PlacedNode[];
  readonly links: readonly CircuitLink[];
  readonly lanes: readonly LaneBand[];
  /** Empty when all lanes are of one group. */
  readonly groups: readonly GroupHeading[];
  readonly chips: readonly LinkChip[];
}
