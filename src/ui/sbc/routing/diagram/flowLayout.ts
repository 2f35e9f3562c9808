/*
 * Turns the routing flows into the geometry of a two-sided diagram, without drawing anything.
 * Rules are first counted per source and per destination, then one scale, the height per rule, is
 * derived for both sides, so that bars and ribbons can be compared. The bars are placed next, and
 * the ribbons last, because they start from the final bar positions. All numbers are in drawing
 * units, which the components scale.
 */
import { sum } from '../../../../core/numbers';
import type { SbcFlowEnd, SbcRouteFlow } from '../flows';

export const PALETTE = [
  '#22b8e8',
  '#9b7cff',
  '#14b8a6',
  '#f59e0b',
  '#ec4899',
  '#7cc21a',
  '#0ea5e9',
  '#a855f7',
  '#6e7482',
] as const;
export const TEAMS = '#5b5fc7';
const GREY = '#8b92a1';

// In the units of the drawing.
export const W = 1000;
export const NODE = 12;
export const MARGIN = 10;
export const LEFT_X = 230;
export const RIGHT_X = W - LEFT_X;
const GAP = 14;
/**
 * The least room for a node, so that its two lines of text fit beside a thin bar.
 */
const SLOT = 40;

interface CountedNode {
  readonly key: string;
  readonly label: string;
  readonly color: string;
  /** The number of rules. */
  readonly total: number;
}

export interface FlowNode extends CountedNode {
  readonly y: number;
  readonly h: number;
}

export interface Ribbon {
  readonly flow: SbcRouteFlow;
  readonly outline: string;
  /** Of its source and of its destination. */
  readonly colors: readonly [string, string];
  readonly mid: { readonly x: number; readonly y: number };
}

export interface FlowLayout {
  readonly height: number;
  readonly left: readonly FlowNode[];
  readonly right: readonly FlowNode[];
  /** In drawing order. */
  readonly ribbons: readonly Ribbon[];
}

/** Sources at the left and destinations at the right, the busiest on top, with a ribbon for each flow. */
export function flowLayout(flows: readonly SbcRouteFlow[], microsoft: ReadonlySet<string>): FlowLayout {
  // Colours are settled before the nodes, so that both sides read the same map.
  const colors = colorsOf(flows, microsoft);
  const sources = nodesAt('from', flows, colors);
  const destinations = nodesAt('to', flows, colors);
  // Without flows the sum is 0, and the 1 keeps the division below from failing.
  const total = sum(flows.map(({ rules }) => rules.length)) || 1;
  const longest = Math.max(sources.length, destinations.length);
  const base = Math.max(260, 54 * longest);
  // The gaps of the longer side come off first: three rules, two sources and one destination give
  // (260 - 14) / 3 = 82 per rule.
  const unit = (base - GAP * (longest - 1)) / total;
  // Nodes raised to SLOT can need more than the base, so the larger side sets the height; the 12
  // leaves 6 above and below it.
  const height = Math.max(base, usedHeight(sources, unit), usedHeight(destinations, unit)) + 12;
  const left = placed(sources, unit, height);
  const right = placed(destinations, unit, height);
  return { height, left, right, ribbons: ribbonsBetween(left, right, flows, unit) };
}

/** An IP Group has one colour on both sides. */
function colorsOf(flows: readonly SbcRouteFlow[], microsoft: ReadonlySet<string>): Map<string, string> {
  const colors = new Map<string, string>();
  let granted = 0;
  for (const { peerId } of flows.flatMap(({ from, to }) => [from, to])) {
    // Ends without a peer id get no entry and turn grey in nodesAt.
    if (peerId === undefined || colors.has(peerId)) continue;
    // The counter moves on for palette colours alone, so Microsoft peers use none up; the tenth
    // other group starts again at the first colour.
    colors.set(peerId, microsoft.has(peerId) ? TEAMS : (PALETTE[granted++ % PALETTE.length] ?? GREY));
  }
  return colors;
}

function nodesAt(
  end: 'from' | 'to',
  flows: readonly SbcRouteFlow[],
  colors: ReadonlyMap<string, string>,
): CountedNode[] {
  const nodes = new Map<string, CountedNode>();
  for (const flow of flows) {
    const { key, label } = flow[end];
    const node = nodes.get(key) ?? { key, label, color: colors.get(key) ?? GREY, total: 0 };
    nodes.set(key, { ...node, total: node.total + flow.rules.length });
  }
  // The sort is stable: nodes with equal totals stay in the order of their first flow.
  return [...nodes.values()].sort((one, other) => other.total - one.total);
}

function slotOf({ total }: CountedNode, unit: number): number {
  return Math.max(total * unit, SLOT);
}

function usedHeight(nodes: readonly CountedNode[], unit: number): number {
  return sum([GAP * (nodes.length - 1), ...nodes.map((node) => slotOf(node, unit))]);
}

function placed(nodes: readonly CountedNode[], unit: number, height: number): FlowNode[] {
  // The shorter side is centred in the height.
  let top = (height - usedHeight(nodes, unit)) / 2;
  return nodes.map((node) => {
    const slot = slotOf(node, unit);
    // The bar may be thinner than its slot and is centred in it: one rule at 2 units gives a bar
    // of 3 in a slot of 40, 18.5 below the slot's top.
    const h = Math.max(3, node.total * unit);
    const y = top + (slot - h) / 2;
    top += slot + GAP;
    return { ...node, y, h };
  });
}

function ribbonsBetween(
  left: readonly FlowNode[],
  right: readonly FlowNode[],
  flows: readonly SbcRouteFlow[],
  unit: number,
): Ribbon[] {
  const sourceOf = barFinder(left);
  const destinationOf = barFinder(right);
  return flows
    .flatMap((flow) => {
      const from = sourceOf(flow.from);
      const to = destinationOf(flow.to);
      return from && to ? { flow, from, to } : [];
    })
    .sort((one, other) => one.from.y - other.from.y || one.to.y - other.to.y)
    .map(({ flow, from, to }) => {
      // This step must follow the sort, as each ribbon takes the next free place on both its bars.
      // Going from top to bottom keeps ribbons from crossing where they leave a source.
      const thickness = Math.max(2, flow.rules.length * unit);
      const shape = band(from.free, to.free, thickness);
      from.free += thickness;
      to.free += thickness;
      return { flow, colors: [from.color, to.color], ...shape };
    });
}

/** Ribbons stack downward on a bar; `free` is where the next one meets it. */
function barFinder(nodes: readonly FlowNode[]) {
  const bars = new Map(nodes.map(({ key, y, color }) => [key, { y, color, free: y }]));
  return ({ key }: SbcFlowEnd) => bars.get(key);
}

function band(y0: number, y1: number, thickness: number): Pick<Ribbon, 'outline' | 'mid'> {
  const x0 = LEFT_X + NODE;
  // Both control points lie halfway across, so a ribbon meets its bars horizontally.
  const m = (x0 + RIGHT_X) / 2;
  const [low0, low1] = [y0 + thickness, y1 + thickness];
  return {
    outline: `M${x0},${y0} C${m},${y0} ${m},${y1} ${RIGHT_X},${y1} V${low1} C${m},${low1} ${m},${low0} ${x0},${low0} Z`,
    mid: { x: m, y: (y0 + low1) / 2 },
  };
}
