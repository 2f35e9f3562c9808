/*
 * Draws one animated row per export and hands each row its predecessor, which previousExport looks
 * up in the same array. The tabIndex of -1 lets the list take focus from script through its ref
 * without becoming a stop of the Tab key.
 */
import { motion } from 'motion/react';
import type { HistoryEntry } from '../../../../core/history/record';
import { listVariants } from '../../../shell/appearance/motion';
import { useCatchFocus } from '../../../shell/kit/layout/catchFocus';
import { previousExport } from '../../../shell/store/history';
import { ExportRow } from './ExportRow';
import styles from './ExportRow.module.css';

export interface ExportListProps {
  /** Of one customer, newest first. */
  readonly exports: readonly HistoryEntry[];
}

export function ExportList({ exports }: ExportListProps) {
  const list = useCatchFocus<HTMLUListElement>(exports);
  return (
    <motion.ul ref={list} tabIndex={-1} className={styles.list} variants={listVariants} initial="hidden" animate="show">
      {exports.map((entry) => (
        <ExportRow key={entry.id} entry={entry} previous={previousExport(entry, exports)} />
      ))}
    </motion.ul>
  );
}
