import { Check as CheckMark, type LucideIcon, ShieldAlert } from 'lucide-react';
import { classes } from '../../../../core/text';
import { Spinner } from '../../../shell/kit/controls/Spinner';
import { IconChip } from '../../../shell/kit/layout/IconChip';
import styles from './Check.module.css';

export interface CheckProps {
  readonly ok: boolean;
  readonly pending?: boolean;
  readonly icon: LucideIcon;
  readonly title: string;
  readonly detail: string;
  readonly mono?: boolean;
}

/** One thing that an export needs. It only informs: it never blocks a start. */
export function Check({ ok, pending = false, icon, title, detail, mono = false }: CheckProps) {
  const [tone, Mark] = ok ? (['ok', CheckMark] as const) : (['warn', ShieldAlert] as const);
  return (
    <li className={styles.row}>
      <IconChip icon={icon} tone={pending ? 'neutral' : tone} />
      <div className={styles.text}>
        <p className={styles.title}>{title}</p>
        <p className={classes(styles.detail, mono && 'mono')}>{detail}</p>
      </div>
      {pending ? <Spinner className="faint" /> : <Mark size={16} color={`var(--${tone})`} />}
    </li>
  );
}
