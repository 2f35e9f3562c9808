import type { Tone } from '../tone';
import { filledShare } from './chartGeometry';
import styles from './Meter.module.css';

export interface MeterProps {
  readonly value: number;
  readonly max: number;
  readonly tone?: Tone | 'accent';
}

/** A bar beside a figure that is also written out, so a screen reader skips it. */
export function Meter({ value, max, tone }: MeterProps) {
  return (
    <div className={styles.track} data-tone={tone} aria-hidden>
      <div className={styles.fill} style={{ width: `${filledShare(value, max) * 100}%` }} />
    </div>
  );
}
