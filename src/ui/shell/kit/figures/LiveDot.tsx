import styles from './LiveDot.module.css';

/** A pulsing dot for something under way, in the tone around it or else in the accent colour. */
export function LiveDot() {
  return <span className={styles.dot} />;
}
