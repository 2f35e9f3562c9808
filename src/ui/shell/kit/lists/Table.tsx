import type { ComponentProps } from 'react';
import { classes } from '../../../../core/text';
import styles from './Table.module.css';

/**
 * A data table with a head that stays in view. Cells take `data-align="end"`, rows that open something
 * `data-clickable`. Around `VirtualRows` the columns get their widths from the head, so that they do not shift.
 */
export function Table({ className, ...native }: ComponentProps<'table'>) {
  return <table className={classes(styles.table, className)} {...native} />;
}
