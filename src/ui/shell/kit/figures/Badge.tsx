/*
 * Draws a short label in a tone, with an optional dot before its content. `live` only chooses
 * which dot is drawn, so without `dot` it has no effect.
 */
import type { ComponentProps } from 'react';
import { classes } from '../../../../core/text';
import type { Tone } from '../tone';
import styles from './Badge.module.css';
import { LiveDot } from './LiveDot';

export interface BadgeProps extends ComponentProps<'span'> {
  readonly tone?: Tone;
  readonly dot?: boolean;
  /** Makes the dot pulse. */
  readonly live?: boolean;
}

export function Badge({ tone = 'neutral', dot = false, live = false, className, children, ...native }: BadgeProps) {
  return (
    <span className={classes(styles.badge, className)} data-tone={tone} {...native}>
      {dot && (live ? <LiveDot /> : <span className={styles.dot} />)}
      {children}
    </span>
  );
}
