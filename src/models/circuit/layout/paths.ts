const LARGEST_RADIUS = 10;
const HEIGHTS = /(?<=[,V])-?[\d.]+/g;

function tenths(value: number): number {
  return Math.round(value * 10) / 10;
}

function point(x: number, y: number): string {
  return `${tenths(x)},${tenths(y)}`;
}

/** SVG path data from (x1, y1) to (x2, y2): level, then up or down at `bendX` with round corners, then level again. */
export function elbow(x1: number, y1: number, bendX: number, y2: number, x2: number): string {
  const drop = y2 - y1;
  if (Math.abs(drop) < 0.5) return `M${point(x1, y1)} H${tenths(x2)}`;
  const radius = Math.max(0, Math.min(LARGEST_RADIUS, Math.abs(drop) / 2, bendX - x1, x2 - bendX));
  const turn = Math.sign(drop) * radius;
  return [
    `M${point(x1, y1)}`,
    `H${tenths(bendX - radius)}`,
    `Q${point(bendX, y1)} ${point(bendX, y1 + turn)}`,
    `V${tenths(y2 - turn)}`,
    `Q${point(bendX, y2)} ${point(bendX + radius, y2)}`,
    `H${tenths(x2)}`,
  ].join(' ');
}

/** Moves the path data of an `elbow` down. */
export function shiftPath(path: string, offset: number): string {
  return path.replace(HEIGHTS, (y) => String(tenths(Number(y) + offset)));
}

/** The heights that the path data of an `elbow` runs through. */
export function heightsOf(path: string): number[] {
  return (path.match(HEIGHTS) ?? []).map(Number);
}
