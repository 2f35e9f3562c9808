/*
 * Draws one row of a requirements list: an icon chip, a title above its detail, and at the end a
 * spinner or a result mark. Tone and mark depend on whether an answer exists yet, so a row without
 * `ok` stays neutral and shows no mark.
 */
import { Check as CheckMark, type LucideIcon, ShieldAlert } from 'lucide-react';
import { classes } from '../../../../core/text';
import { Spinner } from '../../../shell/kit/controls/Spinner';
import { IconChip } from '../../../shell/kit/layout/IconChip';
import styles from './Check.module.css';

export interface CheckProps {
  /** Absent for what only the sign-in will show. */
  readonly ok?: boolean;
  readonly pending?: boolean;
  readonly icon: LucideIcon;
  readonly title: string;
  readonly detail: string;
  readonly mono?: boolean;
}

/** One thing that an export needs. It only informs: it never blocks a start. */
export function Check({ ok, pending = false, icon, title, detail, mono = false }: CheckProps) {
  const [tone, Mark] = ok ? (['ok', CheckMark] as const) : (['warn', ShieldAlert] as const);
  // An undefined `ok` also picks the warn pair above, and this flag keeps it from showing. While
  // `pending` is set, even `ok` true gives a neutral chip.
  const checked = ok !== undefined && !pending;
  return (
    <li className={styles.row}>
      <IconChip icon={icon} tone={checked ? tone : 'neutral'} />
      <div className={styles.text}>
        <p className={styles.title}>{title}</p>
        <p className={classes(styles.detail, mono && 'mono')}>{detail}</p>
      </div>
      {pending && <Spinner className="faint" />}
      {checked && <Mark size={16} color={`var(--${tone})`} />}
    </li>
  );
}
