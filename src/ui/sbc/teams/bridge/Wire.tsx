/*
 * Draws a labelled line between the two sides of a gateway card, coloured by the status of a
 * check. The arrow stands before the label for 'left' and after it for 'right'.
 */
import { ArrowLeft, ArrowRight } from 'lucide-react';
import type { AlignmentStatus } from '../../../../sbc/alignment/record';
import { TONE } from '../../peers/statusTone';
import styles from './Wire.module.css';

interface WireProps {
  readonly dir: 'right' | 'left';
  readonly status: AlignmentStatus;
  readonly label: string;
}

export function Wire({ dir, status, label }: WireProps) {
  return (
    <div data-tone={TONE[status].tone}>
      <div className={styles.track} data-dir={dir} />
      <b className={styles.label}>
        {dir === 'left' && <ArrowLeft size={13} />}
        {label}
        {dir === 'right' && <ArrowRight size={13} />}
      </b>
    </div>
  );
}
