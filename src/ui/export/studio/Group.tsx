/*
 * Frames controls that belong together, with a heading above them and an optional hint below, and
 * names the fieldset after that heading for screen readers.
 */
import type { LucideIcon } from 'lucide-react';
import { type ReactNode, useId } from 'react';
import styles from './Group.module.css';

export interface GroupProps {
  readonly title: string;
  readonly icon?: LucideIcon;
  /** Stands at the right of the title. */
  readonly action?: ReactNode;
  readonly hint?: string;
  readonly children: ReactNode;
}

/** The controls of the sheet that share a title. */
export function Group({ title, icon: Icon, action, hint, children }: GroupProps) {
  // Several groups stand in one sheet, so each needs an id of its own; with a fixed id, fieldsets
  // would be named after the wrong title.
  const titleId = useId();
  return (
    <fieldset className={styles.group} aria-labelledby={titleId}>
      <div className={styles.head}>
        {Icon && <Icon size={15} className="faint" />}
        <h3 id={titleId} className={styles.title}>
          {title}
        </h3>
        {action}
      </div>
      {children}
      {hint && <p className={styles.hint}>{hint}</p>}
    </fieldset>
  );
}
