// In units of the drawing's view box.
import type { TopologyEdge, TopologyGraph, TopologyNode } from './graph';

export const WIDTH = 1000;
export const BOX = { width: 210, height: 44 } as const;

const GAP = (WIDTH - 4 * BOX.width) / 3;
const TOP = 36;
const ROW_HEIGHT = 58;
const BOTTOM = 8;

export function columnX(col: number): number {
  return col * (BOX.width + GAP);
}

export function rowY(row: number): number {
  return TOP + row * ROW_HEIGHT;
}

export function drawingHeight(nodes: readonly TopologyNode[]): number {
  const lastRow = nodes.reduce((last, { row }) => Math.max(last, row), 0);
  return rowY(lastRow + 1) + BOTTOM;
}

/** From the right edge of the target to the left edge of the row that refers to it. */
export function edgePath({ from, to }: TopologyEdge): string {
  const [startX, startY] = [columnX(to.col) + BOX.width, rowY(to.row) + BOX.height / 2];
  const [endX, endY] = [columnX(from.col), rowY(from.row) + BOX.height / 2];
  const middle = (startX + endX) / 2;
  return `M${startX},${startY} C${middle},${startY} ${middle},${endY} ${endX},${endY}`;
}

/** Far more than a window shows, so that the drawing of a real device is whole. */
const REACH = 100 * ROW_HEIGHT;
const INCOMING_EDGES = 400;

/** The boxes around this height, with their own curves and the first of those that end in them. */
export function partNear({ nodes, edges }: TopologyGraph, y: number): TopologyGraph {
  const near = ({ row }: TopologyNode) => Math.abs(rowY(row) - y) <= REACH;
  const incoming = new Set(edges.filter(({ from, to }) => near(to) && !near(from)).slice(0, INCOMING_EDGES));
  return { nodes: nodes.filter(near), edges: edges.filter((edge) => near(edge.from) || incoming.has(edge)) };
}
