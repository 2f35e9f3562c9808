import type { CircuitLane, CircuitNode, PeriodKey } from '../model';
import { elbow, shiftPath } from './paths';
import type { CircuitColumn, CircuitLink, ColumnIndex, LinkChip, PerColumn, PlacedNode } from './record';

/** What every lane of a layout is measured by. */
export interface Grid {
  readonly cols: PerColumn<CircuitColumn>;
  readonly nodeH: number;
  readonly pitch: number;
  readonly colGap: number;
  readonly menuHead: number;
  readonly pageH: number;
  readonly directToQueue: string;
}

export interface PlacedLane {
  readonly nodes: readonly PlacedNode[];
  readonly links: readonly CircuitLink[];
  readonly chips: readonly LinkChip[];
  readonly height: number;
}

/** A lane while it is drawn, in heights of its own: 0 is the top of the first branch, and entries may rise above it. */
interface Sketch extends Grid {
  readonly lane: number;
  readonly nodes: PlacedNode[];
  readonly links: CircuitLink[];
  readonly chips: LinkChip[];
}

/** A box and the height at which its links meet it. */
interface Joint {
  readonly box: PlacedNode;
  readonly y: number;
}

/** What the entries of a lane lead to, and below which height none of them may stand. */
interface Centre extends Joint {
  readonly lowestEntry?: number;
}

/** The joint of a branch's period, and where the branch ends. */
interface Branch {
  readonly period: Joint;
  readonly bottom: number;
}

const COLUMN = { number: 0, attendant: 1, when: 2, menu: 3, destination: 4 } as const;
const BRANCH_GAP = 18;
const MENU_FOOT = 8;

/** Places a lane with its topmost box at `top`. */
export function placeLane({ index, entries, main }: CircuitLane, grid: Grid, top: number): PlacedLane {
  const sketch: Sketch = { ...grid, lane: index, nodes: [], links: [], chips: [] };
  const centre: Centre = main.kind === 'aa' ? addAttendant(sketch, main) : addSingleBlock(sketch, main);
  const span = (entries.length - 1) * grid.pitch;
  const firstY = Math.min(centre.y + span / 2, centre.lowestEntry ?? Number.POSITIVE_INFINITY) - span;
  for (const [position, entry] of entries.entries()) {
    addLink(sketch, addBox(sketch, entry, COLUMN.number, firstY + position * grid.pitch), centre);
  }
  return movedTo(sketch, top);
}

function addSingleBlock(sketch: Sketch, main: CircuitNode): Joint {
  const y = sketch.nodeH / 2;
  if (main.kind !== 'cq') return addBox(sketch, main, COLUMN.attendant, y);
  const { x, w } = sketch.cols[COLUMN.when];
  sketch.chips.push({ x: x + w / 2, y, text: sketch.directToQueue, lane: sketch.lane });
  return addBox(sketch, main, COLUMN.destination, y);
}

function addAttendant(sketch: Sketch, attendant: CircuitNode): Centre {
  const branches: Branch[] = [];
  let top = 0;
  for (const period of attendant.children) {
    const [flow] = period.children;
    const branch = flow?.kind === 'menu' ? addMenuBranch(sketch, period, flow, top) : addRowBranch(sketch, period, top);
    branches.push(branch);
    top = branch.bottom + BRANCH_GAP;
  }
  // A page may end between two branches, so all that leads to them stands beside the first.
  const first = top - BRANCH_GAP > sketch.pageH ? branches[0] : undefined;
  const centreY = first?.period.y ?? midway(branches.map(({ period }) => period.y));
  const centre = addBox(sketch, attendant, COLUMN.attendant, centreY);
  for (const { period } of branches) addLink(sketch, centre, period);
  return { ...centre, lowestEntry: first && first.bottom - sketch.nodeH / 2 };
}

function addMenuBranch(sketch: Sketch, periodNode: CircuitNode, menuNode: CircuitNode, top: number): Branch {
  const { nodeH, pitch, menuHead, lane } = sketch;
  const tone = periodNode.periods?.[0];
  const portAt = (port: number) => top + menuHead + port * pitch + nodeH / 2;
  const portY = menuNode.children.map((_, port) => portAt(port));
  const period = addBox(sketch, periodNode, COLUMN.when, midway(portY), tone);

  const { x, w } = sketch.cols[COLUMN.menu];
  const h = menuHead + (portY.length - 1) * pitch + nodeH + MENU_FOOT;
  const menu: PlacedNode = { node: menuNode, lane, col: COLUMN.menu, x, y: top, w, h, tone, portY };
  sketch.nodes.push(menu);
  addLink(sketch, period, { box: menu, y: period.y });

  for (const [port, destination] of menuNode.children.entries()) {
    const y = portAt(port);
    addLink(sketch, { box: menu, y }, addBox(sketch, destination, COLUMN.destination, y, tone), port);
  }
  return { period, bottom: top + h };
}

/** A period, its flow and the one destination side by side, as far as it has them. */
function addRowBranch(sketch: Sketch, periodNode: CircuitNode, top: number): Branch {
  const tone = periodNode.periods?.[0];
  const y = top + sketch.nodeH / 2;
  const period = addBox(sketch, periodNode, COLUMN.when, y, tone);
  const [flowNode] = periodNode.children;
  if (flowNode) {
    const flow = addBox(sketch, flowNode, COLUMN.menu, y, tone);
    addLink(sketch, period, flow);
    const [destination] = flowNode.children;
    if (destination) addLink(sketch, flow, addBox(sketch, destination, COLUMN.destination, y, tone));
  }
  return { period, bottom: top + sketch.nodeH };
}

function midway(heights: readonly number[]): number {
  return ((heights[0] ?? 0) + (heights.at(-1) ?? 0)) / 2;
}

function addBox(sketch: Sketch, node: CircuitNode, col: ColumnIndex, centreY: number, tone?: PeriodKey): Joint {
  const { x, w } = sketch.cols[col];
  const box = { node, lane: sketch.lane, col, x, y: centreY - sketch.nodeH / 2, w, h: sketch.nodeH, tone };
  sketch.nodes.push(box);
  return { box, y: centreY };
}

/** A link takes the tone of the box that it leads to. */
function addLink(sketch: Sketch, from: Joint, to: Joint, port?: number): void {
  const startX = from.box.x + from.box.w;
  const d = elbow(startX, from.y, startX + sketch.colGap / 2, to.y, to.box.x);
  sketch.links.push({ from: from.box.node.id, to: to.box.node.id, d, lane: sketch.lane, tone: to.box.tone, port });
}

function movedTo({ nodes, links, chips }: Sketch, top: number): PlacedLane {
  const highest = nodes.reduce((least, { y }) => Math.min(least, y), Number.POSITIVE_INFINITY);
  const lowest = nodes.reduce((most, { y, h }) => Math.max(most, y + h), Number.NEGATIVE_INFINITY);
  const offset = top - highest;
  return {
    nodes: nodes.map((box) => ({ ...box, y: box.y + offset, portY: box.portY?.map((y) => y + offset) })),
    links: links.map((link) => ({ ...link, d: shiftPath(link.d, offset) })),
    chips: chips.map((chip) => ({ ...chip, y: chip.y + offset })),
    height: lowest - highest,
  };
}
