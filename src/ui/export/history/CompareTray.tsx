/*
 * Slides a tray into view as soon as one export is picked and lets the user compare two. The
 * parent owns the picks and clears them through `onClear`; the tray itself only remembers that a
 * comparison is in progress. With one pick it asks for another, and with two it tells whether they
 * belong to the same customer.
 */
import { GitCompareArrows, X } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import { useState } from 'react';
import type { HistoryEntry } from '../../../core/history/record';
import { spring } from '../../shell/appearance/motion';
import { SIDEBAR_W, SIDEBAR_W_COLLAPSED } from '../../shell/frame/navigation';
import { Button } from '../../shell/kit/controls/Button';
import { useT } from '../../shell/language/useT';
import { useStore } from '../../shell/store/useStore';
import { compareExports } from '../../workspace/actions/exports';
import styles from './CompareTray.module.css';

/**
 * Serves as both the start and the end of the animation, so the tray leaves the way it came.
 */
const BELOW_THE_EDGE = { opacity: 0, y: 80 };

export interface CompareTrayProps {
  readonly picks: readonly HistoryEntry[];
  readonly onClear: () => void;
}

export function CompareTray({ picks, onClear }: CompareTrayProps) {
  const t = useT().reports.page;
  const sidebar = useStore((state) => (state.sidebarCollapsed ? SIDEBAR_W_COLLAPSED : SIDEBAR_W));
  const [comparing, setComparing] = useState(false);
  const [first, second] = picks;
  // Only shown once there is a second pick. Two customers change the text but do not block the
  // comparison.
  const verdict = first?.profileId === second?.profileId ? t.ready : t.differentCustomers;

  async function compare() {
    // The button is disabled without a second pick; this check also narrows both types for the
    // call below.
    if (!first || !second) return;
    setComparing(true);
    await compareExports(first, second);
    setComparing(false);
  }

  return (
    <AnimatePresence>
      {first && (
        <motion.div
          className={styles.tray}
          style={{ left: sidebar }}
          initial={BELOW_THE_EDGE}
          animate={{ opacity: 1, y: 0 }}
          exit={BELOW_THE_EDGE}
          transition={spring}
        >
          <span className={styles.count}>{picks.length}</span>
          <span className={styles.text} role="status">
            {second ? verdict : t.pickOne}
          </span>
          <Button variant="ghost" size="sm" onClick={onClear}>
            <X />
            {t.clear}
          </Button>
          <Button size="sm" disabled={!second} loading={comparing} onClick={compare}>
            {!comparing && <GitCompareArrows />}
            {t.compare}
          </Button>
        </motion.div>
      )}
    </AnimatePresence>
  );
}
