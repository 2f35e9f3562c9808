export interface TrendPoint {
  readonly value: number;
  /** Stands under the point. */
  readonly label: string;
  /** ISO time, for the read-out. */
  readonly date: string;
}

export interface Point {
  readonly x: number;
  readonly y: number;
}

export interface PlottedPoint extends TrendPoint, Point {
  /** How its label is aligned; absent where the label is left out. */
  readonly anchor: 'start' | 'middle' | 'end' | undefined;
}

export interface TrendLayout {
  readonly bottom: number;
  readonly ticks: readonly { readonly value: number; readonly y: number }[];
  readonly points: readonly PlottedPoint[];
}

/** In drawing units. */
export const TREND_BOX = { width: 640, left: 40, right: 622, top: 16, below: 28 } as const;

const MOST_LABELS = 6;
const SPARKLINE_INSET = 3;

/** The round number at which an axis ends. */
export function niceCeil(value: number): number {
  if (value <= 4) return 4;
  const power = 10 ** Math.floor(Math.log10(value));
  return power * ([1, 2, 2.5, 5].find((step) => step >= value / power) ?? 10);
}

export function trendLayout(points: readonly TrendPoint[], height: number): TrendLayout {
  const { left, right, top, below } = TREND_BOX;
  const bottom = height - below;
  const max = niceCeil(Math.max(1, ...points.map(({ value }) => value)));
  const yOf = (value: number) => top + (1 - value / max) * (bottom - top);
  const last = points.length - 1;
  return {
    bottom,
    ticks: [0, Math.round(max / 2), max].map((value) => ({ value, y: yOf(value) })),
    points: points.map((point, index) => ({
      ...point,
      x: left + (last === 0 ? 0.5 : index / last) * (right - left),
      y: yOf(point.value),
      anchor: labelAnchor(index, points.length),
    })),
  };
}

function labelAnchor(index: number, count: number): PlottedPoint['anchor'] {
  if (count === 1) return 'middle';
  if (index === 0) return 'start';
  if (index === count - 1) return 'end';
  return count <= MOST_LABELS ? 'middle' : undefined;
}

/** Of two equally near points the earlier wins. */
export function nearestIndex(points: readonly Point[], x: number): number {
  const distances = points.map((point) => Math.abs(point.x - x));
  return distances.indexOf(Math.min(...distances));
}

/** None for fewer than two values, which make no line. */
export function sparklinePoints(values: readonly number[], width: number, height: number): Point[] {
  if (values.length < 2) return [];
  const low = Math.min(0, ...values);
  const span = Math.max(1, ...values) - low;
  return values.map((value, index) => ({
    x: SPARKLINE_INSET + (index / (values.length - 1)) * (width - 2 * SPARKLINE_INSET),
    y: SPARKLINE_INSET + (1 - (value - low) / span) * (height - 2 * SPARKLINE_INSET),
  }));
}

export function linePath(points: readonly Point[]): string {
  return `M${points.map(({ x, y }) => `${x} ${y}`).join('L')}`;
}

/** The line, closed along the height `floor`. */
export function areaPath(points: readonly Point[], floor: number): string {
  return `${linePath(points)}V${floor}H${points[0]?.x ?? 0}Z`;
}

/** From 0 to 1, whatever the figures. */
export function filledShare(value: number, max: number): number {
  return max > 0 && value > 0 ? Math.min(1, value / max) : 0;
}
