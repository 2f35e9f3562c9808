/*
 * Draws a loader icon in the spinner style. A `className` is added to that style and does not
 * replace it.
 */
import { LoaderCircle } from 'lucide-react';
import { classes } from '../../../../core/text';
import styles from './Spinner.module.css';

export function Spinner({ size = 16, className }: { readonly size?: number; readonly className?: string }) {
  return <LoaderCircle size={size} className={classes(styles.spinner, className)} />;
}
