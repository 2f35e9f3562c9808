/*
 * Sets the application's name in two parts, the first four letters in a size of their own. A
 * screen reader gets the whole name from the outer element.
 */
import { APP_NAME } from '../../../../core/constants';
import { classes } from '../../../../core/text';
import styles from './Wordmark.module.css';

const LEAD_LETTERS = 4;

export function Wordmark({ size = 15, inline = false }: { readonly size?: number; readonly inline?: boolean }) {
  // Rounded to half pixels, and at least 10: 15 gives 10.8, which becomes 11.
  const leadSize = Math.max(10, Math.round((inline ? size : size * 0.72) * 2) / 2);
  return (
    <span
      role="img"
      aria-label={APP_NAME}
      className={classes(styles.wordmark, inline && styles.inline)}
      style={{ fontSize: size }}
    >
      <span aria-hidden className={styles.lead} style={{ fontSize: leadSize }}>
        {APP_NAME.slice(0, LEAD_LETTERS)}
      </span>
      <span aria-hidden style={{ marginTop: inline ? 0 : Math.round(size * 0.08) }}>
        {APP_NAME.slice(LEAD_LETTERS)}
      </span>
    </span>
  );
}
