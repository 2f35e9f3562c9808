/*
 * Draws one export as a list item: a button that opens its HTML report in the viewer, a badge, and
 * a group of tools to compare, locate or delete it. The opener stands beside the tools and not
 * around them, since HTML allows no button inside another. The row does no search of its own: the
 * caller looks up the previous export and passes it in.
 */
import { FileText, FolderOpen, Trash2 } from 'lucide-react';
import { motion } from 'motion/react';
import type { HistoryEntry } from '../../../../core/history/record';
import { classes } from '../../../../core/text';
import { knownCounts } from '../../../../snapshot/counts';
import { itemVariants } from '../../../shell/appearance/motion';
import { Button } from '../../../shell/kit/controls/Button';
import { IconChip } from '../../../shell/kit/layout/IconChip';
import { formatDateTime, formatNumber } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { store } from '../../../shell/store/useStore';
import { CompareButton } from '../../actions/CompareButton';
import { deleteExport } from '../../actions/exports';
import { showInFolder } from '../../actions/files';
import { ExportBadge, exportTone } from '../../customers/status/ExportMarks';
import styles from './ExportRow.module.css';

interface ExportRowProps {
  readonly entry: HistoryEntry;
  /**
   * Absent when there is no earlier export to compare with; the compare button is then left out.
   */
  readonly previous?: HistoryEntry;
}

export function ExportRow({ entry, previous }: ExportRowProps) {
  const { customer } = useT();
  // A count can be undefined here, a case that trendPoints tests for as well, so each one passes
  // through formatNumber before it enters the translated line.
  const { autoAttendants, callQueues, users, assignedNumbers } = knownCounts(entry);
  return (
    <motion.li className={styles.row} variants={itemVariants}>
      <IconChip icon={FileText} tone={exportTone(entry)} />
      <button
        type="button"
        className={classes(styles.opener, 'row-opener')}
        onClick={() => store().openViewer(entry.htmlPath, entry.id)}
      >
        <span className={styles.time}>{formatDateTime(entry.createdAt)}</span>{' '}
        <span className={styles.counts}>
          {customer.exportLine(
            formatNumber(autoAttendants),
            formatNumber(callQueues),
            formatNumber(users),
            formatNumber(assignedNumbers),
          )}
          {entry.pdfPath && ' · PDF'}
        </span>
      </button>
      <ExportBadge entry={entry} dot={false} className={styles.badge} />
      <Tools entry={entry} previous={previous} />
    </motion.li>
  );
}

/**
 * Shared by the tools so that they look alike. With "as const" the values keep their literal
 * types; as plain strings they would be too wide for the props of a Button.
 */
const TOOL = { icon: true, variant: 'ghost', size: 'sm' } as const;

/**
 * The row's own entry is the newer side of the comparison and the previous export the older one.
 */
function Tools({ entry, previous }: ExportRowProps) {
  const { common, customer } = useT();
  return (
    <div className={styles.tools}>
      {previous && <CompareButton {...TOOL} tip={customer.compareWithPrevious} older={previous} newer={entry} />}
      <Button {...TOOL} tip={common.showInFolder} onClick={() => showInFolder(entry.htmlPath)}>
        <FolderOpen />
      </Button>
      <Button {...TOOL} tip={common.delete} onClick={() => deleteExport(entry)}>
        <Trash2 color="var(--fail)" />
      </Button>
    </div>
  );
}
