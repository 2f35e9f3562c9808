/*
 * Draws a text box, three rows high by default, whose `onChange` hands over the text itself, not
 * the event. The other props are spread last, so a caller's `rows` or `spellCheck` replaces the
 * default.
 */
import type { ComponentProps } from 'react';
import { classes } from '../../../../core/text';
import styles from './field.module.css';

export interface TextAreaProps extends Omit<ComponentProps<'textarea'>, 'onChange'> {
  readonly value: string;
  readonly onChange: (value: string) => void;
}

export function TextArea({ onChange, className, ...native }: TextAreaProps) {
  return (
    <textarea
      className={classes(styles.box, styles.area, className)}
      rows={3}
      spellCheck={false}
      onChange={(event) => onChange(event.target.value)}
      {...native}
    />
  );
}
