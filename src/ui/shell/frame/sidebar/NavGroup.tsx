/*
 * Wraps sidebar entries in a titled section.
 */
import type { ReactNode } from 'react';
import { Label } from './Label';
import styles from './NavGroup.module.css';

interface NavGroupProps {
  readonly title: string;
  readonly collapsed: boolean;
  readonly children: ReactNode;
}

/** Entries under a heading, which becomes a rule when the sidebar collapses. */
export function NavGroup({ title, collapsed, children }: NavGroupProps) {
  // The section carries the title as its own label, because `Label` hides the visible words from
  // screen readers when collapsed.
  return (
    <section className={styles.group} aria-label={title}>
      <div className={styles.heading} data-collapsed={collapsed}>
        <Label collapsed={collapsed} className="eyebrow">
          {title}
        </Label>
      </div>
      {children}
    </section>
  );
}
