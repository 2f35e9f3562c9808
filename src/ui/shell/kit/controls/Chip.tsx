import type { LucideIcon } from 'lucide-react';
import type { ComponentProps } from 'react';
import { classes } from '../../../../core/text';
import { formatNumber } from '../../language/format';
import styles from './Chip.module.css';

export interface ChipProps extends ComponentProps<'button'> {
  /** Given for a chip that toggles, left out for one that only acts. */
  readonly active?: boolean;
  readonly count?: number;
  readonly icon?: LucideIcon;
}

/** A pill button, mostly a filter. */
export function Chip({ active, count, icon: Icon, className, children, ...native }: ChipProps) {
  return (
    <button
      type="button"
      className={classes(styles.chip, className)}
      aria-pressed={active}
      data-active={active || undefined}
      {...native}
    >
      {Icon && <Icon size={14} />}
      {children}
      {count !== undefined && <span className={styles.count}>{formatNumber(count)}</span>}
    </button>
  );
}
