import { classes } from '../../../../core/text';
import type { Tone } from '../tone';
import { filledShare } from './chartGeometry';
import styles from './Meter.module.css';

export interface MeterProps {
  readonly value: number;
  readonly max: number;
  readonly tone?: Tone | 'accent';
  /** Seconds before the bar starts to grow. */
  readonly delay?: number;
  readonly className?: string;
}

/** A bar beside a figure that is also written out, so a screen reader skips it. */
export function Meter({ value, max, tone, delay = 0.15, className }: MeterProps) {
  return (
    <div className={classes(styles.track, className)} data-tone={tone} aria-hidden>
      <div
        className={styles.fill}
        style={{ width: `${filledShare(value, max) * 100}%`, animationDelay: `${delay}s` }}
      />
    </div>
  );
}
