import styles from './Skeleton.module.css';

/** Keeps the place of something that is still loading. */
export function Skeleton({ height, width }: { readonly height: number; readonly width?: number | string }) {
  return <div className={styles.skeleton} style={{ height, width }} aria-hidden />;
}
