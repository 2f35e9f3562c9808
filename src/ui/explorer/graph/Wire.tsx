import styles from './drawing.module.css';
import { hue, type Look } from './kinds';

export interface WireProps {
  /** SVG path data. */
  readonly d: string;
  readonly color: Look['color'];
  readonly hot: boolean;
  readonly dimmed: boolean;
  /** Seconds before it appears. */
  readonly delay: number;
}

/** A link of a drawing. On a hot one, dashes move the way that a call goes. */
export function Wire({ d, color, hot, dimmed, delay }: WireProps) {
  return (
    <g
      className={styles.wire}
      style={{ ...hue(color), animationDelay: `${delay}s` }}
      data-hot={hot || undefined}
      data-dimmed={dimmed || undefined}
    >
      <path d={d} />
      {hot && <path d={d} className={styles.dashes} />}
    </g>
  );
}
