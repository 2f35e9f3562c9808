/*
 * Draws a row of values as a small line over a fading area, with a dot that springs up on the last
 * value. It is hidden from screen readers, so the figures must also be told elsewhere.
 */
import { motion } from 'motion/react';
import { linePath, sparklinePoints } from './chartGeometry';
import styles from './charts.module.css';
import { FadingArea } from './FadingArea';

export interface SparklineProps {
  /**
   * From left to right, at even distances.
   */
  readonly values: readonly number[];
  readonly width?: number;
  readonly height?: number;
}

export function Sparkline({ values, width = 96, height = 30 }: SparklineProps) {
  const points = sparklinePoints(values, width, height);
  // Fewer than two values give no points, so `last` is undefined and nothing is drawn, not even an
  // empty `svg`.
  const last = points.at(-1);
  if (!last) return null;
  return (
    <svg className={styles.sparkline} width={width} height={height} aria-hidden>
      <FadingArea className={styles.area} points={points} floor={height} opacity={0.16} />
      <path className={styles.line} d={linePath(points)} pathLength={1} />
      <motion.circle
        className={styles.dot}
        cx={last.x}
        cy={last.y}
        r={3.2}
        initial={{ scale: 0 }}
        animate={{ scale: 1 }}
        transition={{ type: 'spring', stiffness: 500, damping: 20, delay: 0.9 }}
      />
    </svg>
  );
}
