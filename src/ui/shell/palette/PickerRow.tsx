/*
 * Draws one option of a picker list, with a highlight behind the active one. The highlight exists
 * only in the active row, and the shared listId makes it slide there from the row that had it
 * before.
 */
import { CornerDownLeft } from 'lucide-react';
import { motion } from 'motion/react';
import type { ComponentProps } from 'react';
import { classes } from '../../../core/text';
import styles from './PickerRow.module.css';

interface PickerRowProps extends ComponentProps<'div'> {
  /** The rows of one list hand one highlight to each other. */
  readonly listId: string;
  readonly active: boolean;
}

const SLIDE = { type: 'spring', stiffness: 700, damping: 45 } as const;

/**
 * The row's id stays in the rest props because it is needed twice: on the element itself and as
 * the value whose change makes the highlight measure its layout again. Props in rest override the
 * defaults set before them.
 */
export function PickerRow({ listId, active, className, children, ...rest }: PickerRowProps) {
  return (
    <div role="option" aria-selected={active} tabIndex={-1} className={classes(styles.row, className)} {...rest}>
      {active && (
        <motion.span className={styles.highlight} layoutId={listId} layoutDependency={rest.id} transition={SLIDE} />
      )}
      {children}
      <CornerDownLeft className={styles.enter} size={14} />
    </div>
  );
}
