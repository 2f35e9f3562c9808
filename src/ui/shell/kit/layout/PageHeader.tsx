/*
 * Lays out the head of a page: the title with its eyebrow and description, something before them
 * and actions after them. Only the eyebrow is animated, sliding in from the left on mount.
 * Optional parts that are not given leave no empty wrapper behind.
 */
import { motion } from 'motion/react';
import type { ReactNode } from 'react';
import { ease } from '../../appearance/motion';
import styles from './PageHeader.module.css';

export interface PageHeaderProps {
  /**
   * Becomes the `h1`, so it takes inline content, and one header per page is enough.
   */
  readonly title: ReactNode;
  readonly eyebrow?: ReactNode;
  readonly description?: ReactNode;
  readonly actions?: ReactNode;
  /** Stands before the title, such as an avatar. */
  readonly leading?: ReactNode;
}

export function PageHeader({ title, eyebrow, description, actions, leading }: PageHeaderProps) {
  return (
    <header className={styles.header}>
      <div className={styles.lead}>
        {leading}
        <div className={styles.text}>
          {eyebrow && (
            <motion.div
              className="eyebrow"
              initial={{ opacity: 0, x: -6 }}
              animate={{ opacity: 1, x: 0 }}
              transition={{ duration: 0.4, ease }}
            >
              {eyebrow}
            </motion.div>
          )}
          <h1 className={styles.title}>{title}</h1>
          {description && <div className={styles.description}>{description}</div>}
        </div>
      </div>
      {actions && <div className={styles.actions}>{actions}</div>}
    </header>
  );
}
