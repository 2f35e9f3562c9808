/*
 * Puts a control between its label and an optional hint, all in one `label` element.
 */
import type { ReactNode } from 'react';
import { classes } from '../../../../core/text';
import styles from './field.module.css';

export interface FieldProps {
  readonly label: ReactNode;
  readonly hint?: ReactNode;
  /** Needed when a button stands before the control among the children. */
  readonly htmlFor?: string;
  readonly className?: string;
  readonly children: ReactNode;
}

/**
 * Without `htmlFor` a label belongs to the first labelable element in it, and a button is one, so
 * it would get the clicks.
 */
export function Field({ label, hint, htmlFor, className, children }: FieldProps) {
  return (
    <label className={classes(styles.field, className)} htmlFor={htmlFor}>
      <span className={styles.label}>{label}</span>
      {children}
      {hint && <span className={styles.hint}>{hint}</span>}
    </label>
  );
}
