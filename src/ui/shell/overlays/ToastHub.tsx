import { AnimatePresence } from 'motion/react';
import { createPortal } from 'react-dom';
import { useStore } from '../store/useStore';
import styles from './Toast.module.css';
import { ToastItem } from './ToastItem';

export function ToastHub() {
  const toasts = useStore((state) => state.toasts);
  return createPortal(
    // A screen reader only announces what is added to a live region that was there before.
    <div className={styles.hub} aria-live="polite">
      <AnimatePresence>
        {toasts.map((toast) => (
          <ToastItem key={toast.id} toast={toast} />
        ))}
      </AnimatePresence>
    </div>,
    document.body,
  );
}
