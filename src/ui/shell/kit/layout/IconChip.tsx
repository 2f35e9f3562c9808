/*
 * Sets an icon in a chip whose tone and size are passed on to the style sheet, as a data attribute
 * and a class.
 */
import type { LucideIcon } from 'lucide-react';
import { classes } from '../../../../core/text';
import type { Tone } from '../tone';
import styles from './IconChip.module.css';

export interface IconChipProps {
  readonly icon: LucideIcon;
  readonly tone?: Tone | 'accent';
  /**
   * Names a class; the icon itself gets no `size` prop.
   */
  readonly size?: 'sm' | 'md' | 'lg';
  readonly className?: string;
}

/** A picture on a small tinted square. */
export function IconChip({ icon: Icon, tone = 'neutral', size = 'md', className }: IconChipProps) {
  return (
    <span className={classes(styles.chip, styles[size], className)} data-tone={tone}>
      <Icon />
    </span>
  );
}
