/*
 * Shows an alignment status as a pill, with tone and icon from `TONE` and the text in the current
 * language.
 */
import type { AlignmentStatus } from '../../../sbc/alignment/record';
import { ALIGN_TEXT } from '../../../sbc/alignment/texts';
import { useT } from '../../shell/language/useT';
import styles from './marks.module.css';
import { TONE } from './statusTone';

/**
 * A count of 0 is still shown; only a missing `n` leaves it out.
 */
export function StatusPill({ s, n }: { readonly s: AlignmentStatus; readonly n?: number }) {
  const { lang } = useT();
  const { tone, icon: Icon } = TONE[s];
  return (
    <span className={styles.pill} data-tone={tone}>
      <Icon size={13} />
      {ALIGN_TEXT[lang].status[s]}
      {n !== undefined && <span className={styles.count}> · {n}</span>}
    </span>
  );
}
