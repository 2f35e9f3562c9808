/*
 * Draws a panel that slides in from the right, with a fixed order of header, focusable body and
 * optional footer. `Modal` supplies the layer, the backdrop, Escape and the focus handling, and
 * finds the panel by its dialog role. The sheet keeps no open state: it reports the wish to close,
 * and the caller answers by changing `open`.
 */
import { motion } from 'motion/react';
import { type KeyboardEventHandler, type ReactNode, useId } from 'react';
import { ease } from '../../appearance/motion';
import { CloseButton } from './CloseButton';
import { Modal } from './Modal';
import styles from './Sheet.module.css';

export interface SheetProps {
  /**
   * Keep the sheet mounted and set this to false to close it; unmounting it outright would skip
   * the slide out.
   */
  readonly open: boolean;
  /**
   * Called by Escape, a press on the backdrop and the close button alike.
   */
  readonly onClose: () => void;
  readonly title: ReactNode;
  readonly eyebrow?: ReactNode;
  readonly subtitle?: ReactNode;
  readonly footer?: ReactNode;
  readonly width?: number;
  /** Sees the keys pressed anywhere in the sheet. */
  readonly onKeyDown?: KeyboardEventHandler;
  readonly children: ReactNode;
}

export function Sheet({
  open,
  onClose,
  title,
  eyebrow,
  subtitle,
  footer,
  width = 580,
  onKeyDown,
  children,
}: SheetProps) {
  // Ties the panel's `aria-labelledby` to the heading, so the title can be any node and still name
  // the dialog.
  const titleId = useId();
  return (
    <Modal kind="sheet" open={open} onClose={onClose}>
      <motion.div
        role="dialog"
        aria-modal
        aria-labelledby={titleId}
        tabIndex={-1}
        data-sheet
        className={styles.panel}
        style={{ maxWidth: width }}
        onKeyDown={onKeyDown}
        initial={{ x: '100%' }}
        animate={{ x: 0, transition: { type: 'spring', stiffness: 380, damping: 40 } }}
        exit={{ x: '100%', transition: { duration: 0.2, ease } }}
      >
        <div className={styles.header}>
          <div className={styles.heading}>
            {eyebrow && <div className="eyebrow">{eyebrow}</div>}
            <h2 id={titleId} className={styles.title}>
              {title}
            </h2>
            {subtitle}
          </div>
          <CloseButton onClose={onClose} />
        </div>
        {/* biome-ignore lint/a11y/noNoninteractiveTabindex: a body of plain text must scroll from the keyboard too */}
        <div className={styles.body} tabIndex={0}>
          {children}
        </div>
        {footer && <div className={styles.footer}>{footer}</div>}
      </motion.div>
    </Modal>
  );
}
