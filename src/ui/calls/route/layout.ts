/*
 * Places the nodes of a route on a grid: the level comes from the longest chain of edges that
 * leads to a node, the column from the order of arrival on that level. Configured exits are then
 * hung as ghosts one level below the last node that the configuration knows. The result is in
 * drawing units, with the size that holds every box.
 */
import type { ConfigHint } from '../../../calls/journeys/explanation/configuredTargets';
import type { JourneyEdge, JourneyNode } from '../../../calls/journeys/routes/record';
import { groupBy } from '../../../core/collections';

export const NODE_W = 210;
export const NODE_H = 48;
/**
 * Leaves 36 units between two rows of boxes for the curves and their labels.
 */
export const LEVEL_H = 84;
/**
 * Leaves 26 units between columns, in which bows and loops pass.
 */
export const COL_W = 236;
export const PAD = 12;

const MAX_GHOSTS = 4;

export interface Point {
  readonly x: number;
  readonly y: number;
}

/** A node with its top-left corner. */
export interface PlacedNode extends JourneyNode, Point {
  /** Not observed: an exit that the configuration offers. */
  readonly ghost?: true;
}

type Link = Pick<JourneyEdge, 'from' | 'to'>;

export interface RouteLayout {
  readonly placed: readonly PlacedNode[];
  readonly ghostEdges: readonly Link[];
  readonly w: number;
  readonly h: number;
}

export function layout(
  nodes: readonly JourneyNode[],
  edges: readonly Link[],
  hints: readonly ConfigHint[],
): RouteLayout {
  const levels = levelsOf(nodes, edges);
  const levelOf = ({ id }: JourneyNode) => levels.get(id) ?? 0;
  // How many boxes each level holds so far, which is also its next free column.
  const taken = new Map<number, number>();

  // Each call uses up a column, so the order of calls decides who stands left.
  function nextFree(level: number): Point {
    const column = taken.get(level) ?? 0;
    taken.set(level, column + 1);
    return { x: PAD + column * COL_W, y: PAD + level * LEVEL_H };
  }

  const placed: PlacedNode[] = nodes.map((node) => ({ ...node, ...nextFree(levelOf(node)) }));
  const ghostEdges: Link[] = [];
  // Last in the order of the nodes, which need not be the lowest level.
  const anchor = nodes.findLast((node) => node.configRef);
  if (anchor) {
    for (const ghost of hints.slice(0, MAX_GHOSTS).map(ghostOf)) {
      placed.push({ ...ghost, ...nextFree(levelOf(anchor) + 1) });
      ghostEdges.push({ from: anchor.id, to: ghost.id });
    }
  }
  return { placed, ghostEdges, ...sizeOf(placed) };
}

/**
 * Starting from PAD gives an empty drawing the size of one box: 12 + 210 + 12 by 12 + 48 + 12.
 */
export function sizeOf(placed: readonly Point[]): Pick<RouteLayout, 'w' | 'h'> {
  const furthest = (axis: keyof Point) => placed.reduce((most, node) => Math.max(most, node[axis]), PAD);
  return { w: furthest('x') + NODE_W + PAD, h: furthest('y') + NODE_H + PAD };
}

/**
 * The position makes the id, which the ghost's edge points to and the drawing uses as a key.
 */
function ghostOf({ to, via, key }: ConfigHint, position: number): Omit<PlacedNode, keyof Point> {
  const note = key ? `${via} ${key}` : via;
  return { id: `g${position}`, kind: 'unknown', label: to, evidence: 'inferred', ghost: true, note };
}

/** The longest chain of edges that leads to each node. Walked with a stack of its own: a chain can be thousands long. */
function levelsOf(nodes: readonly JourneyNode[], edges: readonly Link[]): Map<string, number> {
  const incoming = groupBy(edges, (edge) => edge.to);
  const levels = new Map<string, number>();
  const walk: { readonly id: string; level: number; followed: number }[] = [];

  function enter(id: string): void {
    // What a cycle finds when it comes back to a node that is still being worked out.
    levels.set(id, 0);
    walk.push({ id, level: 0, followed: 0 });
  }

  for (const { id } of nodes) {
    if (!levels.has(id)) enter(id);
    for (let step = walk.at(-1); step; step = walk.at(-1)) {
      // The edge is not counted as followed when its source has to be entered first, so it is read
      // again once that level is known.
      const edge = incoming.get(step.id)?.[step.followed];
      const above = edge && levels.get(edge.from);
      if (!edge) {
        // Replaces the provisional 0, so nodes further down build on the final level.
        levels.set(step.id, step.level);
        walk.pop();
      } else if (above === undefined) {
        enter(edge.from);
      } else {
        // With edges from a at level 0 and c at level 2, a node goes to 1 and then to 3.
        step.level = Math.max(step.level, above + 1);
        step.followed++;
      }
    }
  }
  return levels;
}
