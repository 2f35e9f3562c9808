/*
 * Draws a line chart with its axes and marks the point nearest to the pointer. `trendLayout` turns
 * the data into drawing units on each render, and the hovered index is the only state kept here.
 * While a point is hovered, it gets a guide line and `ReadOut`; otherwise the last point is marked
 * and its value written above it. `ReadOut` is HTML laid over the `svg`, so it is placed in
 * percent and not in drawing units.
 */
import { type MouseEvent, useState } from 'react';
import { plural, pluralFr } from '../../../../core/messages/table';
import { classes } from '../../../../core/text';
import { formatDateTime, formatNumber } from '../../language/format';
import { useT } from '../../language/useT';
import {
  linePath,
  nearestIndex,
  type PlottedPoint,
  TREND_BOX,
  type TrendLayout,
  type TrendPoint,
  trendLayout,
} from './chartGeometry';
import styles from './charts.module.css';
import { FadingArea } from './FadingArea';

export interface TrendChartProps {
  /**
   * Drawn from left to right in the given order; the last one is marked when nothing is hovered.
   */
  readonly points: readonly TrendPoint[];
  /** In drawing units; the chart scales to the width of its container. */
  readonly height?: number;
  /** What is counted, in the form for one and for more. */
  readonly unit: readonly [one: string, many: string];
}

const { width: WIDTH, left: LEFT, right: RIGHT, top: TOP } = TREND_BOX;

export function TrendChart({ points, height = 220, unit }: TrendChartProps) {
  const { common, lang } = useT();
  // -1 stands for no hover. Indexing with it gives undefined, as does an index left over from a
  // longer list, so testing `hovered` covers both.
  const [hoverIndex, setHoverIndex] = useState(-1);
  const layout = trendLayout(points, height);
  const hovered = layout.points[hoverIndex];
  // Undefined only when there are no points, and then the line and the area are skipped too.
  const marked = hovered ?? layout.points.at(-1);
  const formOf = lang === 'fr' ? pluralFr : plural;

  function onMouseMove({ currentTarget, clientX }: MouseEvent) {
    const box = currentTarget.getBoundingClientRect();
    // The pointer is in screen pixels and the points are in drawing units. In a box 320 pixels
    // wide, a pointer 160 from the left edge becomes 160 / 320 * 640 = 320. Without points the
    // result is -1, which means no hover.
    setHoverIndex(nearestIndex(layout.points, ((clientX - box.left) / box.width) * WIDTH));
  }

  return (
    <div className={styles.trend}>
      <svg
        role="img"
        aria-label={common.trendOf(unit[1])}
        viewBox={`0 0 ${WIDTH} ${height}`}
        onMouseMove={onMouseMove}
        onMouseLeave={() => setHoverIndex(-1)}
      >
        <Axes layout={layout} height={height} />
        {hovered && <line className={styles.guide} x1={hovered.x} x2={hovered.x} y1={TOP} y2={layout.bottom} />}
        {marked && (
          // Other data make a new element, which draws itself again.
          <g key={linePath(layout.points)}>
            <FadingArea className={styles.area} points={layout.points} floor={layout.bottom} opacity={0.18} />
            <path className={styles.line} d={linePath(layout.points)} pathLength={1} />
          </g>
        )}
        {layout.points.map((point) => (
          <circle key={point.x} className={styles.dot} cx={point.x} cy={point.y} r={point === marked ? 5 : 3.5} />
        ))}
        {marked && !hovered && (
          <text className={styles.latest} x={marked.x} y={marked.y - 12} textAnchor="end">
            {formatNumber(marked.value)} {formOf(marked.value, ...unit)}
          </text>
        )}
      </svg>
      {hovered && <ReadOut point={hovered} height={height} unit={formOf(hovered.value, ...unit)} />}
    </div>
  );
}

/**
 * Draws a line and a number for each tick, and the labels along the bottom. Points to which
 * `trendLayout` gave no anchor go without a label.
 */
function Axes({ layout, height }: { readonly layout: TrendLayout; readonly height: number }) {
  return (
    <g className={styles.axes}>
      {layout.ticks.map(({ value, y }) => (
        <g key={value}>
          <line x1={LEFT} x2={RIGHT} y1={y} y2={y} />
          <text x={LEFT - 10} y={y} textAnchor="end" dominantBaseline="central">
            {formatNumber(value)}
          </text>
        </g>
      ))}
      {layout.points.map(
        ({ x, anchor, label }) =>
          anchor && (
            <text key={x} x={x} y={height - 8} textAnchor={anchor}>
              {label}
            </text>
          ),
      )}
    </g>
  );
}

function ReadOut({
  point,
  height,
  unit,
}: {
  readonly point: PlottedPoint;
  readonly height: number;
  readonly unit: string;
}) {
  // The same share serves for the `left` style, as the `svg` scales with its box. Past 0.7, which
  // is an x above 448, the `before` class is added: the last point, at 622, gives about 0.97.
  const across = point.x / WIDTH;
  return (
    <div
      className={classes(styles.readOut, across > 0.7 && styles.before)}
      style={{ left: `${across * 100}%`, top: `${(point.y / height) * 100}%` }}
    >
      <div className={styles.date}>{formatDateTime(point.date)}</div>
      <b>{formatNumber(point.value)}</b> <span className="muted">{unit}</span>
    </div>
  );
}
