/*
 * Marks a reference with a coloured dot that carries its meaning as label and tip.
 */
import type { SbcReference } from '../../../sbc/record';
import { useT } from '../../shell/language/useT';
import styles from './refMarks.module.css';

const DOT_TONE = { resolved: 'ok', 'case-insensitive': 'warn', unresolved: 'fail' } as const;

export function RefDot({ r }: { readonly r: SbcReference | undefined }) {
  const { sbc } = useT();
  // These two statuses have no entry in `DOT_TONE`; returning here also narrows the type for the
  // lookup below.
  if (!r || r.status === 'none' || r.status === 'any') return null;
  const meaning = sbc.ref[r.status];
  return (
    <span role="img" className={styles.dot} aria-label={meaning} data-tip={meaning} data-tone={DOT_TONE[r.status]} />
  );
}
