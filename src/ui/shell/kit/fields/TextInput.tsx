/*
 * Puts a one-line input inside `Adorned`, which gets the icon, the trailing content and the
 * `className`, while the other props go to the input. Those are spread last, so a caller's `type`
 * or `autoComplete` replaces the default.
 */
import type { ComponentProps } from 'react';
import { classes } from '../../../../core/text';
import { Adorned, type Adornments } from './Adorned';
import styles from './field.module.css';

export interface TextInputProps extends Adornments, Omit<ComponentProps<'input'>, 'onChange' | 'className'> {
  readonly value: string;
  /**
   * Without it typing reports nothing, and React keeps showing the given `value`.
   */
  readonly onChange?: (value: string) => void;
  readonly mono?: boolean;
}

export function TextInput({ onChange, mono, icon, trailing, className, ...native }: TextInputProps) {
  return (
    <Adorned icon={icon} trailing={trailing} className={className}>
      <input
        type="text"
        className={classes(styles.box, mono && styles.mono)}
        spellCheck={false}
        autoComplete="off"
        onChange={(event) => onChange?.(event.target.value)}
        {...native}
      />
    </Adorned>
  );
}
