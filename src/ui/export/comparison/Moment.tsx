/*
 * Shows one side of a comparison: a caption, its time as formatted text and, when `sub` is not
 * empty, a muted line below.
 */
import { formatDateTime } from '../../shell/language/format';
import styles from './DiffViewer.module.css';

interface MomentProps {
  readonly label: string;
  readonly time: string;
  readonly sub?: string;
}

/** One side of a comparison. */
export function Moment({ label, time, sub }: MomentProps) {
  return (
    <div className={styles.moment}>
      <div className="eyebrow">{label}</div>
      <b>{formatDateTime(time)}</b>
      {sub && <div className="truncate muted">{sub}</div>}
    </div>
  );
}
