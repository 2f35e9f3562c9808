/*
 * Renders the changes of one section as an animated list. The list element drives the animation,
 * and rows below the STAGGERED_ITEMS limit join it through their variants, while later rows are
 * plain items that are there at once.
 */
import { motion } from 'motion/react';
import type { SnapshotChange } from '../../../snapshot/comparison/record';
import { itemVariants, listVariants, STAGGERED_ITEMS } from '../../shell/appearance/motion';
import styles from './ChangeList.module.css';
import { ChangeRow, type ChangeRowProps } from './ChangeRow';

interface ChangeListProps extends Pick<ChangeRowProps, 'compact'> {
  /** Of one section. */
  readonly changes: readonly SnapshotChange[];
}

export function ChangeList({ changes, compact }: ChangeListProps) {
  // The rows set no initial or animate of their own: motion hands both states down from the
  // parent. Each identity serves as a React key, so it must be unique within the list.
  return (
    <motion.ul className={styles.list} variants={listVariants} initial="hidden" animate="show">
      {changes.map((change, index) =>
        // Animating hundreds of rows that nobody sees would make the first ones stutter.
        index < STAGGERED_ITEMS ? (
          <motion.li key={change.identity} variants={itemVariants}>
            <ChangeRow change={change} compact={compact} />
          </motion.li>
        ) : (
          <li key={change.identity}>
            <ChangeRow change={change} compact={compact} />
          </li>
        ),
      )}
    </motion.ul>
  );
}
