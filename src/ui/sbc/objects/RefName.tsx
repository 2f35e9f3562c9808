/*
 * Shows the value of a reference behind an icon for its status.
 */
import { CircleAlert, CircleCheck, CircleDashed } from 'lucide-react';
import type { SbcReference } from '../../../sbc/record';
import { useT } from '../../shell/language/useT';
import styles from './refMarks.module.css';

export function RefName({ r }: { readonly r: SbcReference }) {
  return (
    <span className={styles.name}>
      <StatusIcon r={r} />
      <b className="mono truncate">{r.value}</b>
    </span>
  );
}

function StatusIcon({ r: { status } }: { readonly r: SbcReference }) {
  const { sbc } = useT();
  if (status === 'resolved') return <CircleCheck size={12} className={styles.found} />;
  // Takes all that is neither resolved nor unresolved, such as a match that holds only without
  // regard to case.
  if (status !== 'unresolved') return <CircleDashed size={12} className="faint" />;
  // The one icon here that is given a label.
  return <CircleAlert size={12} className={styles.lost} role="img" aria-label={sbc.ref.unresolved} />;
}
