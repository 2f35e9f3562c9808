import { memo } from 'react';
import { classes, phoneText } from '../../../core/text';
import type { SnapshotChange } from '../../../snapshot/comparison/record';
import { Badge } from '../../shell/kit/figures/Badge';
import { useT } from '../../shell/language/useT';
import styles from './ChangeRow.module.css';
import { DetailChips } from './DetailChips';
import { KIND } from './kinds';

export interface ChangeRowProps {
  readonly change: SnapshotChange;
  /** Without the stripe and the identity, and with the label on one line. */
  readonly compact?: boolean;
}

/** Memoised: a keystroke in the search leaves most of some thousand rows as they are. */
export const ChangeRow = memo(function ChangeRow({ change, compact = false }: ChangeRowProps) {
  const { reports } = useT();
  const { kind, label, identity, details } = change;
  const { icon: Icon, tone } = KIND[kind];
  return (
    <div className={classes(styles.row, !compact && styles.striped)} data-tone={tone}>
      <Badge tone={tone}>
        <Icon />
        {reports.diff.kinds[kind]}
      </Badge>
      <div className={styles.text}>
        <div className={classes(styles.label, compact && 'truncate')}>{phoneText(label)}</div>
        {!compact && identity && identity !== label && (
          <div className={classes(styles.identity, 'mono')}>{identity}</div>
        )}
        {details && <DetailChips details={details} />}
      </div>
    </div>
  );
});
