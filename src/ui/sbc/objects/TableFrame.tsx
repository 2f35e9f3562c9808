import type { ReactNode } from 'react';
import { classes } from '../../../core/text';
import styles from './TableFrame.module.css';

export interface TableFrameProps {
  readonly label: string;
  readonly className?: string;
  readonly children: ReactNode;
}

/** A bordered box of limited height that scrolls both ways. */
export function TableFrame({ label, className, children }: TableFrameProps) {
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: it must scroll from the keyboard too
    <section className={classes(styles.frame, className)} aria-label={label} tabIndex={0}>
      {children}
    </section>
  );
}
