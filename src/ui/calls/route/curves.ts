import { LEVEL_H, NODE_H, NODE_W, type Point } from './layout';

const LOOP_REACH = 18;
const BYPASS_REACH = 15;

/** A straight line would run behind the boxes in between, and seem to join those. */
function bypasses(a: Point, b: Point): boolean {
  return a.x === b.x && b.y > a.y + LEVEL_H;
}

export function goesDown(a: Point, b: Point): boolean {
  return b.y > a.y + NODE_H && !bypasses(a, b);
}

/** An S-curve to a box further down, a bow on the left past other boxes, else a loop on the right. */
export function path(a: Point, b: Point): string {
  if (goesDown(a, b)) {
    const [startX, endX] = [a.x + NODE_W / 2, b.x + NODE_W / 2];
    const halfway = (a.y + NODE_H + b.y) / 2;
    return `M${startX},${a.y + NODE_H} C${startX},${halfway} ${endX},${halfway} ${endX},${b.y}`;
  }
  const [startY, endY] = [a.y + NODE_H / 2, b.y + NODE_H / 2];
  const [side, turn] = bypasses(a, b) ? [0, a.x - BYPASS_REACH] : [NODE_W, Math.max(a.x, b.x) + NODE_W + LOOP_REACH];
  return `M${a.x + side},${startY} C${turn},${startY} ${turn},${endY} ${b.x + side},${endY}`;
}

/** Out of the anchor's right side, then down into the ghost. */
export function ghostPath(anchor: Point, ghost: Point): string {
  const startY = anchor.y + NODE_H / 2;
  const endX = ghost.x + NODE_W / 2;
  return `M${anchor.x + NODE_W},${startY} C${endX},${startY} ${endX},${startY} ${endX},${ghost.y}`;
}

/** Beside the arrowhead, clear of the curves that leave for other columns; one from the right is labelled at its start. */
export function labelPoint(a: Point, b: Point): Point {
  const x = Math.max(a.x, b.x) + NODE_W / 2 + 8;
  return b.x < a.x ? { x, y: a.y + NODE_H + 13 } : { x, y: b.y - 8 };
}
