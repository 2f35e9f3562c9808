import type { LucideIcon } from 'lucide-react';
import type { ComponentProps, ReactNode } from 'react';
import { classes } from '../../../../core/text';
import type { Tone } from '../tone';
import styles from './Notice.module.css';

export interface NoticeProps extends Omit<ComponentProps<'div'>, 'title'> {
  readonly tone?: Tone | 'accent';
  readonly icon?: LucideIcon;
  readonly title?: ReactNode;
  readonly actions?: ReactNode;
}

/** A tinted message that stays on the page. */
export function Notice({ tone = 'neutral', icon: Icon, title, actions, className, children, ...native }: NoticeProps) {
  return (
    <div className={classes(styles.notice, className)} data-tone={tone} {...native}>
      <div className={styles.message}>
        {Icon && <Icon size={16} className={styles.icon} />}
        <div className={styles.text}>
          {title && <p className={styles.title}>{title}</p>}
          {children}
        </div>
      </div>
      {actions && <div className={styles.actions}>{actions}</div>}
    </div>
  );
}

/** The ref of a notice in a long form, whose button may have been pressed far from it. */
export function bringIntoView(notice: HTMLElement | null): void {
  notice?.scrollIntoView({ block: 'center' });
}
