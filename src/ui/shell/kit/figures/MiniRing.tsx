/*
 * Draws a score out of 100 in a small ring, with one text serving as both tooltip and accessible
 * name. Without a score it shows a dash and no arc, which sets it apart from a score of 0.
 */
import { useT } from '../../language/useT';
import { scoreTone } from '../tone';
import { filledShare } from './chartGeometry';
import styles from './MiniRing.module.css';
import { Ring } from './Ring';

export interface MiniRingProps {
  readonly score?: number | null;
  /**
   * In pixels. The text is 28% of it but never under 10, so 40 gives 11.2 and 30 gives 10.
   */
  readonly size?: number;
  readonly stroke?: number;
  readonly label?: string;
}

export function MiniRing({ score = null, size = 40, stroke = 4, label }: MiniRingProps) {
  const { common } = useT();
  // Compared with null because 0 is a real score, which a truth test would drop.
  const scored = score !== null;
  const tip = label ?? (scored ? common.healthScore(score) : common.noChecksYet);
  return (
    <span
      role="img"
      aria-label={tip}
      className={styles.mini}
      style={{ fontSize: Math.max(10, size * 0.28) }}
      data-tip={tip}
      data-tone={scored ? scoreTone(score) : undefined}
    >
      <Ring
        look="score"
        size={size}
        stroke={stroke}
        color="var(--tone)"
        fraction={scored ? filledShare(score, 100) : undefined}
      >
        {scored ? score : <span className="faint">–</span>}
      </Ring>
    </span>
  );
}
