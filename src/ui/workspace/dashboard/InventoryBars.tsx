/*
 * Draws one bar per inventory row, with its label, value and change. inventoryRows works out the
 * figures from the two sets of counts; the component adds texts, number formats and motion.
 */
import { classes } from '../../../core/text';
import type { KnownCounts } from '../../../snapshot/counts';
import { staggerDelay } from '../../shell/appearance/motion';
import { Meter } from '../../shell/kit/figures/Meter';
import { formatNumber, signed } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import styles from './InventoryBars.module.css';
import { inventoryRows } from './inventory';

export interface InventoryBarsProps {
  readonly counts: KnownCounts;
  /** The counts of the export to compare with. */
  readonly previous?: KnownCounts;
}

export function InventoryBars({ counts, previous }: InventoryBarsProps) {
  const { inventory } = useT().dashboard;
  // The percentages arrive ready-made, hence the fixed maximum of 100. The place in the list sets
  // the delay, so the bars do not all start together. The change is compared with 0 because a bare
  // 0 would be rendered as text.
  return (
    <ul className={styles.bars}>
      {inventoryRows(counts, previous).map(({ key, value, percent, peak, change }, place) => (
        <li key={key} className={styles.row}>
          <span className={styles.label}>{inventory[key]}</span>
          <Meter
            value={percent}
            max={100}
            delay={0.1 + staggerDelay(place, 0.05)}
            className={classes(peak && styles.peak)}
          />
          <span className={styles.figure}>
            {change !== 0 && <span className={styles.change}>{signed(change)}</span>} {formatNumber(value)}
          </span>
        </li>
      ))}
    </ul>
  );
}
