/*
 * Gives the editor's sections a common frame, a title and an optional hint above the content, and
 * the common props through which they read and change a part.
 */
import type { ReactNode } from 'react';
import type { TableInspection } from '../../../../calls/inspection/record';
import type { PartState } from '../partState';
import styles from './editor.module.css';

/** What every section of the editor works on. */
export interface PartProps {
  readonly part: TableInspection;
  readonly st: PartState;
  /**
   * A patch holds just the fields that change, so a section need not pass on the rest of the
   * state.
   */
  readonly onChange: (patch: Partial<PartState>) => void;
}

interface SectionProps {
  readonly title: string;
  readonly hint?: string;
  readonly children?: ReactNode;
}

export function Section({ title, hint, children }: SectionProps) {
  return (
    <div className={styles.section}>
      <h4>{title}</h4>
      {hint && <p className={styles.hint}>{hint}</p>}
      {children}
    </div>
  );
}
