import styles from './CardNote.module.css';

/** Stands in a card that has nothing to list. */
export function CardNote({ children }: { readonly children: string }) {
  return <p className={styles.note}>{children}</p>;
}
