/*
 * Draws a label and its value as one row, to be placed inside a dl. A missing or empty value
 * becomes a faint dash without its icon, but extra is drawn regardless, so the caller must leave
 * it out itself.
 */
import type { LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import styles from './ContactCard.module.css';

interface InfoRowProps {
  readonly label: string;
  readonly value?: string;
  readonly icon?: LucideIcon;
  /** A control after the value. */
  readonly extra?: ReactNode;
}

/** A term of a description list. */
export function InfoRow({ label, value, icon: Icon, extra }: InfoRowProps) {
  return (
    <div className={styles.row}>
      <dt className="faint">{label}</dt>
      <dd>
        {value && Icon && <Icon size={14} className="faint" />}
        <span className={value ? 'truncate' : 'faint'}>{value || '—'}</span>
        {extra}
      </dd>
    </div>
  );
}
