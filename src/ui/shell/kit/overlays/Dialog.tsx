import { motion } from 'motion/react';
import type { ReactNode } from 'react';
import { classes } from '../../../../core/text';
import { ease, spring } from '../../appearance/motion';
import styles from './Dialog.module.css';
import { Modal } from './Modal';

export interface DialogProps {
  readonly open: boolean;
  readonly onClose: () => void;
  readonly label: string;
  readonly width?: number;
  /** Near the top, for a dialog whose height changes while one types. */
  readonly top?: boolean;
  /** Laid out as a column, without padding. The control marked `autoFocus` gets the focus, or else the panel. */
  readonly children: ReactNode;
}

export function Dialog({ open, onClose, label, width = 460, top = false, children }: DialogProps) {
  return (
    <Modal kind="dialog" open={open} onClose={onClose}>
      <motion.div
        role="dialog"
        aria-modal
        aria-label={label}
        tabIndex={-1}
        className={classes(styles.panel, top && styles.top)}
        style={{ maxWidth: width }}
        initial={{ opacity: 0, scale: 0.95, y: top ? -10 : 12 }}
        animate={{ opacity: 1, scale: 1, y: 0, transition: spring }}
        exit={{ opacity: 0, scale: 0.97, y: top ? -6 : 6, transition: { duration: 0.14, ease } }}
      >
        {children}
      </motion.div>
    </Modal>
  );
}
