/*
 * Shows a saved badge for a moment after each save, and the auto-save text the rest of the time.
 */
import { Check } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import { useEffect, useState } from 'react';
import { Badge } from '../../shell/kit/figures/Badge';
import { useT } from '../../shell/language/useT';
import styles from './SavedPill.module.css';

const SHOWN_MS = 1800;

/** `savedAt` is the time of the last save, or 0 while there has been none. */
export function SavedPill({ savedAt }: { readonly savedAt: number }) {
  const t = useT().settings;
  const [confirmedAt, setConfirmedAt] = useState(0);
  // Both start at 0, so nothing shows as saved at first. A new save time differs from the
  // confirmed one until the timer makes them equal.
  const fresh = savedAt !== confirmedAt;

  // A save within the 1800 ms clears the running timer and starts a new one, so the badge stays
  // for the full time after the last save.
  useEffect(() => {
    const timer = setTimeout(() => setConfirmedAt(savedAt), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [savedAt]);

  return (
    <div className={styles.pill} role="status">
      <AnimatePresence initial={false}>
        <motion.span
          key={String(fresh)}
          initial={{ opacity: 0, y: 4 }}
          animate={{ opacity: 1, y: 0 }}
          exit={{ opacity: 0, y: -4 }}
          transition={{ duration: 0.14 }}
        >
          {fresh ? (
            <Badge tone="ok">
              <Check size={12} />
              {t.saved}
            </Badge>
          ) : (
            t.autoSave
          )}
        </motion.span>
      </AnimatePresence>
    </div>
  );
}
