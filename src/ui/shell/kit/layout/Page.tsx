import { type HTMLMotionProps, motion } from 'motion/react';
import { classes } from '../../../../core/text';
import { listVariants } from '../../appearance/motion';
import styles from './Page.module.css';

/** The sections of a page or tab in a column. Those with `itemVariants` appear one after another. */
export function Page({ className, ...rest }: HTMLMotionProps<'div'>) {
  return (
    <motion.div
      className={classes(styles.page, className)}
      variants={listVariants}
      initial="hidden"
      animate="show"
      {...rest}
    />
  );
}
