/*
 * Shows one figure in a card, with its label and icon above and an optional note on its change
 * below. The number counts up through `CountUp`, and a dash takes its place when it is not known.
 * With `onClick` the whole card becomes clickable and its label turns into a button.
 */
import { type LucideIcon, TrendingDown, TrendingUp } from 'lucide-react';
import { motion } from 'motion/react';
import type { ReactNode } from 'react';
import { classes } from '../../../../core/text';
import { itemVariants } from '../../appearance/motion';
import { signed } from '../../language/format';
import { useT } from '../../language/useT';
import { Card } from '../layout/cards/Card';
import { CountUp } from './CountUp';
import styles from './StatTile.module.css';

export interface StatTileProps {
  readonly label: string;
  /** Absent when it is not known. */
  readonly value: number | undefined;
  /**
   * Left out when the value is not known, so that no unit follows the dash.
   */
  readonly suffix?: string;
  readonly icon: LucideIcon;
  /**
   * The change in the figure. At 0 it is still written, but without an arrow.
   */
  readonly delta?: number;
  readonly deltaLabel?: string;
  /**
   * Follows the figure in the same row, and stays even when the value is not known.
   */
  readonly aside?: ReactNode;
  readonly onClick?: () => void;
}

/**
 * `icon` is renamed because JSX takes a lower-case tag for an HTML element.
 */
export function StatTile({ label, value, suffix, icon: Icon, delta, deltaLabel, aside, onClick }: StatTileProps) {
  const { dashboard } = useT();
  // A given label wins, and shows even without a delta. A delta alone gets the standard wording,
  // and with neither the note is left out.
  const note = deltaLabel ?? (delta === undefined ? undefined : dashboard.sinceLast);
  return (
    <motion.div className={styles.cell} variants={itemVariants}>
      <Card
        className={classes(styles.tile, onClick && styles.clickable)}
        hover={onClick !== undefined}
        onClick={onClick}
      >
        <div className={classes(styles.row, 'eyebrow')}>
          {/* The button lets the keyboard in; its click reaches the card. */}
          {onClick ? (
            <button type="button" className={styles.opener}>
              {label}
            </button>
          ) : (
            label
          )}
          <Icon size={16} />
        </div>
        <div className={styles.row}>
          <span className={styles.figure}>
            {value === undefined ? '—' : <CountUp value={value} />}
            {suffix && value !== undefined && <span className={styles.suffix}>{suffix}</span>}
          </span>
          {aside}
        </div>
        {note !== undefined && (
          <div className={styles.note}>
            {delta !== undefined && <Delta value={delta} />} {note}
          </div>
        )}
      </Card>
    </motion.div>
  );
}

/** In plain ink: more users or fewer numbers is neither good nor bad. */
function Delta({ value }: { readonly value: number }) {
  // The two tests leave out 0, which is neither a rise nor a fall.
  return (
    <span className={styles.delta}>
      {value > 0 && <TrendingUp size={14} />}
      {value < 0 && <TrendingDown size={14} />}
      <span className="mono">{signed(value)}</span>
    </span>
  );
}
