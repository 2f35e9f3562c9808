/*
 * Draws a theme as miniature app windows made of empty spans, which get their looks from the style
 * sheet. A theme that is neither `dark` nor `light` passes both tests and shows the two
 * miniatures, the light one first.
 */
import type { Theme } from '../../../../core/settings/record';
import { classes } from '../../../../core/text';
import styles from './ThemePreview.module.css';

export function ThemePreview({ theme }: { readonly theme: Theme }) {
  return (
    <span className={styles.preview}>
      {theme !== 'dark' && <Miniature look={styles.light} />}
      {theme !== 'light' && <Miniature look={styles.dark} />}
    </span>
  );
}

/**
 * The markup is the same for both looks; only the class in `look` differs.
 */
function Miniature({ look }: { readonly look?: string }) {
  return (
    <span className={classes(styles.miniature, look)}>
      <span className={styles.sidebar}>
        <span />
        <span />
        <span />
        <span />
      </span>
      <span className={styles.page}>
        <span className={styles.title} />
        <span className={styles.card} />
        <span className={styles.card} />
        <span className={styles.card} />
      </span>
    </span>
  );
}
