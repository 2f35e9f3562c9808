import { motion } from 'motion/react';
import type { HistoryEntry } from '../../../../core/history/record';
import { listVariants } from '../../../shell/appearance/motion';
import { previousExport } from '../../../shell/store/history';
import { ExportRow } from './ExportRow';
import styles from './ExportRow.module.css';

export interface ExportListProps {
  /** Of one customer, newest first. */
  readonly exports: readonly HistoryEntry[];
}

export function ExportList({ exports }: ExportListProps) {
  return (
    <motion.ul className={styles.list} variants={listVariants} initial="hidden" animate="show">
      {exports.map((entry) => (
        <ExportRow key={entry.id} entry={entry} previous={previousExport(entry, exports)} />
      ))}
    </motion.ul>
  );
}
