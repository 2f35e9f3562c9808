import type { ReactNode } from 'react';
import { classes } from '../../../../core/text';
import styles from './Label.module.css';

interface LabelProps {
  readonly collapsed: boolean;
  readonly className?: string;
  readonly children: ReactNode;
}

/** The words of an entry, which give way when the sidebar collapses. */
export function Label({ collapsed, className, children }: LabelProps) {
  return (
    <span className={classes(styles.label, className)} aria-hidden={collapsed}>
      {children}
    </span>
  );
}
