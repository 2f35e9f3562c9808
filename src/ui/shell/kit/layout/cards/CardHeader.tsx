/*
 * Heads a card with a title, and optionally an icon before it, a subtitle below it and actions
 * after it. The icon is shown in an `IconChip` with its default tone and size.
 */
import type { LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import { classes } from '../../../../../core/text';
import { IconChip } from '../IconChip';
import styles from './CardHeader.module.css';

export interface CardHeaderProps {
  /**
   * Becomes an `h2`, one level below the `h1` of `PageHeader`.
   */
  readonly title: ReactNode;
  readonly subtitle?: ReactNode;
  /**
   * The component itself, not an element, as `IconChip` renders it.
   */
  readonly icon?: LucideIcon;
  readonly actions?: ReactNode;
  readonly className?: string;
}

export function CardHeader({ title, subtitle, icon, actions, className }: CardHeaderProps) {
  return (
    <div className={classes(styles.header, className)}>
      {icon && <IconChip icon={icon} />}
      <div className={styles.text}>
        <h2 className="section-title">{title}</h2>
        {subtitle && <div className={styles.subtitle}>{subtitle}</div>}
      </div>
      {actions && <div className={styles.actions}>{actions}</div>}
    </div>
  );
}
