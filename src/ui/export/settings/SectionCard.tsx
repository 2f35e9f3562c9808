/*
 * Layout pieces that the settings tabs share: a titled card for a section, a row for one setting,
 * and a plain row for loose controls.
 */
import type { ReactNode } from 'react';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import styles from './SectionCard.module.css';

/**
 * The card and the row take the same props. In a card the children are all the controls of the
 * section, in a row the one control beside the words.
 */
export interface SectionProps {
  readonly title: string;
  /**
   * Without it, a row leaves out the paragraph altogether.
   */
  readonly description?: string;
  readonly children: ReactNode;
}

export function SectionCard({ title, description, children }: SectionProps) {
  return (
    <Card>
      <CardHeader title={title} subtitle={description} />
      <div className={styles.controls}>{children}</div>
    </Card>
  );
}

/** One setting in a section: its words at the left, its control at the right. */
export function SettingRow({ title, description, children }: SectionProps) {
  return (
    <div className={styles.row}>
      <div className={styles.words}>
        <p className={styles.title}>{title}</p>
        {description && <p className={styles.description}>{description}</p>}
      </div>
      {children}
    </div>
  );
}

/** Controls side by side. */
export function ControlRow({ children }: { readonly children: ReactNode }) {
  return <div className={styles.row}>{children}</div>;
}
