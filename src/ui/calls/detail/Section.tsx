/*
 * Gives the panel's sections a common frame of heading, content and small print. The title is also
 * the accessible name of the region, and the negative tab index lets script focus it without
 * adding a tab stop.
 */
import type { LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import styles from './Section.module.css';

export interface SectionProps {
  readonly title: string;
  readonly icon?: LucideIcon;
  /**
   * Stands beside the title, for example a badge naming the current filter.
   */
  readonly aside?: ReactNode;
  /** Small print under the content. */
  readonly note?: string;
  readonly children: ReactNode;
}

export function Section({ title, icon: Icon, aside, note, children }: SectionProps) {
  return (
    <section className={styles.section} aria-label={title} tabIndex={-1}>
      <div className={styles.heading}>
        {Icon && <Icon size={14} className="faint" />}
        <h3 className="eyebrow">{title}</h3>
        {aside}
      </div>
      {children}
      {note && <p className={styles.note}>{note}</p>}
    </section>
  );
}
