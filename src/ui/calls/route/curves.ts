import { NODE_H, NODE_W, type Point } from './layout';

const LOOP_REACH = 18;

export function goesDown(a: Point, b: Point): boolean {
  return b.y > a.y + NODE_H;
}

/** An S-curve to a box further down, else a loop on the right-hand side. */
export function path(a: Point, b: Point): string {
  if (goesDown(a, b)) {
    const [startX, endX] = [a.x + NODE_W / 2, b.x + NODE_W / 2];
    const halfway = (a.y + NODE_H + b.y) / 2;
    return `M${startX},${a.y + NODE_H} C${startX},${halfway} ${endX},${halfway} ${endX},${b.y}`;
  }
  const [startY, endY] = [a.y + NODE_H / 2, b.y + NODE_H / 2];
  const turn = Math.max(a.x, b.x) + NODE_W + LOOP_REACH;
  return `M${a.x + NODE_W},${startY} C${turn},${startY} ${turn},${endY} ${b.x + NODE_W},${endY}`;
}

/** Out of the anchor's right side, then down into the ghost. */
export function ghostPath(anchor: Point, ghost: Point): string {
  const startY = anchor.y + NODE_H / 2;
  const endX = ghost.x + NODE_W / 2;
  return `M${anchor.x + NODE_W},${startY} C${endX},${startY} ${endX},${startY} ${endX},${ghost.y}`;
}

/** Just right of the middle of an S-curve. */
export function labelPoint(a: Point, b: Point): Point {
  return { x: (a.x + b.x) / 2 + NODE_W / 2 + 8, y: (a.y + NODE_H + b.y) / 2 + 3 };
}
