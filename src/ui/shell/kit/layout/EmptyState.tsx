/*
 * Fills a place that has nothing to show with an icon, a title and, if given, a text and an
 * action. It fades in while rising 10 pixels, once on mount, so later changes to the text do not
 * replay it.
 */
import type { LucideIcon } from 'lucide-react';
import { motion } from 'motion/react';
import type { ReactNode } from 'react';
import { classes } from '../../../../core/text';
import { ease } from '../../appearance/motion';
import styles from './EmptyState.module.css';

export interface EmptyStateProps {
  readonly icon: LucideIcon;
  /**
   * Goes into a `p`, so it takes inline content only; blocks belong in `body`, which gets a `div`.
   */
  readonly title: ReactNode;
  readonly body?: ReactNode;
  readonly action?: ReactNode;
  readonly compact?: boolean;
}

export function EmptyState({ icon: Icon, title, body, action, compact = false }: EmptyStateProps) {
  return (
    <motion.div
      className={classes(styles.empty, compact && styles.compact)}
      initial={{ opacity: 0, y: 10 }}
      animate={{ opacity: 1, y: 0 }}
      transition={{ duration: 0.45, ease }}
    >
      <span className={styles.tile}>
        <Icon size={22} />
      </span>
      <p className={styles.title}>{title}</p>
      {body && <div className={styles.body}>{body}</div>}
      {action && <div className={styles.action}>{action}</div>}
    </motion.div>
  );
}
