import { motion } from 'motion/react';
import type { ReactNode } from 'react';
import { classes } from '../../../../core/text';
import { spring } from '../../appearance/motion';
import { formatNumber } from '../../language/format';
import { Label } from './Label';
import styles from './NavItem.module.css';

interface NavItemProps {
  readonly icon: ReactNode;
  readonly label: string;
  readonly collapsed: boolean;
  readonly active?: boolean;
  readonly count?: number;
  /** Stands at the right end, and fades with the label. */
  readonly trailing?: ReactNode;
  /** By default the label, while it is out of sight. */
  readonly tip?: string;
  /** Entries of one family hand one highlight to each other. */
  readonly family?: 'pages' | 'favorites' | 'tabs';
  readonly disabled?: boolean;
  readonly className?: string;
  readonly onClick: () => void;
}

export function NavItem(props: NavItemProps) {
  const { icon, label, collapsed, active, count, trailing, family = 'pages', disabled, className, onClick } = props;
  return (
    <button
      ref={active ? keepInSight : undefined}
      type="button"
      className={classes(styles.item, className)}
      data-family={family}
      aria-label={label}
      aria-current={active ? 'page' : undefined}
      data-tip={props.tip ?? (collapsed ? label : undefined)}
      data-tip-side="right"
      disabled={disabled}
      onClick={onClick}
    >
      {active && (
        <motion.span
          className={styles.pill}
          layoutId={`sidebar-${family}`}
          layoutDependency={label}
          transition={spring}
        />
      )}
      <span className={styles.icon}>{icon}</span>
      <Label collapsed={collapsed}>
        <span className="truncate">{label}</span>
        {count ? <span className={classes(styles.count, 'nums')}>{formatNumber(count)}</span> : trailing}
      </Label>
    </button>
  );
}

/** In a low window a link can open a tab whose entry is scrolled out of the sidebar. */
function keepInSight(entry: HTMLElement | null): void {
  entry?.scrollIntoView({ block: 'nearest' });
}
