/*
 * Puts a native checkbox in a label, so that a click on the children also ticks it. `className`
 * goes to the label, other props to the input.
 */
import type { ComponentProps } from 'react';
import { classes } from '../../../../core/text';
import styles from './field.module.css';

/**
 * `type` is left out because the native props are spread last and could replace it.
 */
export interface CheckboxProps extends Omit<ComponentProps<'input'>, 'onChange' | 'type'> {
  readonly checked: boolean;
  readonly onChange: (checked: boolean) => void;
}

/** The children are its label. */
export function Checkbox({ onChange, className, children, ...native }: CheckboxProps) {
  return (
    <label className={classes(styles.check, className)}>
      <input type="checkbox" onChange={(event) => onChange(event.target.checked)} {...native} />
      {children && <span>{children}</span>}
    </label>
  );
}
