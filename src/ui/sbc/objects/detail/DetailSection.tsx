/*
 * Draws the labelled frame that an object's detail blocks share: a heading with an optional hint,
 * an optional action beside it, and the block's content below. Sections that link to other objects
 * share a props type in which `onOpen` takes only an id, so opening is left to the caller.
 */
import type { ReactNode } from 'react';
import type { SbcImport, SbcObject } from '../../../../sbc/record';
import styles from './detail.module.css';

/** What a section takes that leads on to other objects. */
export interface LinksProps {
  readonly result: SbcImport;
  readonly object: SbcObject;
  readonly onOpen: (id: string) => void;
}

export interface DetailSectionProps {
  readonly title: string;
  readonly hint?: string;
  readonly action?: ReactNode;
  readonly children: ReactNode;
}

export function DetailSection({ title, hint, action, children }: DetailSectionProps) {
  return (
    <section aria-label={title}>
      <div className={styles.head}>
        <div>
          <h3 className="section-title">{title}</h3>
          {hint && <p className={styles.small}>{hint}</p>}
        </div>
        {action}
      </div>
      {children}
    </section>
  );
}
