/*
 * Wraps its children in a styled `kbd` element.
 */
import type { ReactNode } from 'react';
import styles from './Kbd.module.css';

/** One key cap. */
export function Kbd({ children }: { readonly children: ReactNode }) {
  return <kbd className={styles.cap}>{children}</kbd>;
}
