/*
 * Draws a round track and, when there is a fraction, an arc over it, with the children on top. The
 * drawing is hidden from screen readers, but the children are not.
 */
import type { ReactNode } from 'react';
import { classes } from '../../../../core/text';
import styles from './Ring.module.css';

export interface RingProps {
  readonly size: number;
  readonly stroke: number;
  readonly color: string;
  /** From 0 to 1; without one there is no arc. */
  readonly fraction: number | undefined;
  /**
   * Also the name of the arc's class in the style sheet.
   */
  readonly look: 'score' | 'progress' | 'turning';
  /** Centred over the ring. */
  readonly children: ReactNode;
}

/** The drawing behind `MiniRing` and `ProgressRing`. */
export function Ring({ size, stroke, color, fraction, look, children }: RingProps) {
  // Half the stroke lies outside the radius, so size 40 and stroke 4 give a radius of 18 and the
  // edge still fits. `pathLength` makes dashes count in hundredths at any size: a fraction of 0.25
  // gives an offset of 75.
  const circle = { cx: size / 2, cy: size / 2, r: (size - stroke) / 2, strokeWidth: stroke, pathLength: 100 };
  return (
    <span className={styles.ring}>
      <svg className={styles.drawing} width={size} height={size} aria-hidden>
        <circle {...circle} className={styles.track} />
        {fraction !== undefined && (
          <circle
            {...circle}
            className={classes(styles.arc, styles[look])}
            stroke={color}
            strokeDashoffset={100 * (1 - fraction)}
          />
        )}
      </svg>
      <span className={styles.centre}>{children}</span>
    </span>
  );
}
