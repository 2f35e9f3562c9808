/*
 * Folds content away under a title with the browser's own `details` element. The browser therefore
 * keeps the open state and handles the keyboard, and no React state is involved.
 */
import { ChevronDown, type LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import styles from './Disclosure.module.css';

export interface DisclosureProps {
  readonly title: ReactNode;
  readonly icon?: LucideIcon;
  /**
   * Rendered from the start, even while the block is closed.
   */
  readonly children: ReactNode;
}

/** An explanation that opens on a click. */
export function Disclosure({ title, icon: Icon, children }: DisclosureProps) {
  return (
    <details className={styles.block}>
      <summary className={styles.summary}>
        {Icon && <Icon size={15} />}
        <span>{title}</span>
        <ChevronDown size={15} className={styles.chevron} />
      </summary>
      <div className={styles.body}>{children}</div>
    </details>
  );
}
