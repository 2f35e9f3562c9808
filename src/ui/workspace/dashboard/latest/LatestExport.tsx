/*
 * Shows the most recent export in detail: its outcome, its counts against the export before it,
 * its health checks and the ways to open it. LatestExport picks the entry and its predecessor from
 * the history and hands them down. Header and the bars work from the history entry alone, while
 * Checks loads the snapshot from disk by its path and fills in later. The comparison parts appear
 * only if there is a predecessor.
 */
import { Clock, FileText, FolderOpen } from 'lucide-react';
import type { HistoryEntry } from '../../../../core/history/record';
import { classes } from '../../../../core/text';
import { knownCounts } from '../../../../snapshot/counts';
import { useSnapshot } from '../../../shell/boot/useSnapshot';
import { Button } from '../../../shell/kit/controls/Button';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { Skeleton } from '../../../shell/kit/layout/Skeleton';
import { formatDateTime } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { countsBefore, previousExport } from '../../../shell/store/history';
import { store, useStore } from '../../../shell/store/useStore';
import { CompareButton } from '../../actions/CompareButton';
import { showInFolder } from '../../actions/files';
import { ExportAvatar, ExportBadge } from '../../customers/status/ExportMarks';
import { HealthTally } from '../../health/HealthTally';
import { InventoryBars } from '../InventoryBars';
import styles from './LatestExport.module.css';

export function LatestExport() {
  const { dashboard, common } = useT();
  const history = useStore((state) => state.history);
  // The first entry is taken as the latest, so the history must be newest first.
  const [entry] = history;
  // Comes after the hooks, which React needs to run in the same order on each render. An empty
  // history draws nothing here.
  if (!entry) return null;
  // Undefined when there is nothing to compare with. The hint and the compare button then
  // disappear, while the bars are still drawn.
  const previous = previousExport(entry, history);
  return (
    <Card className={styles.card}>
      <Header entry={entry} />
      <hr />
      <InventoryBars counts={knownCounts(entry)} previous={countsBefore(entry, previous)} />
      {previous && <p className={styles.note}>{dashboard.diffHint(formatDateTime(previous.createdAt))}</p>}
      <div className={styles.checks}>
        <span className="eyebrow">{dashboard.checks}</span>
        <Checks entry={entry} />
      </div>
      <div className={styles.actions}>
        <Button onClick={() => store().openViewer(entry.htmlPath, entry.id)}>
          <FileText />
          {common.openReport}
        </Button>
        {previous && (
          <CompareButton older={previous} newer={entry}>
            {dashboard.compare}
          </CompareButton>
        )}
        <Button variant="ghost" onClick={() => showInFolder(entry.htmlPath)}>
          <FolderOpen />
          {dashboard.folder}
        </Button>
      </div>
    </Card>
  );
}

/**
 * Needs nothing but the entry, so it is complete at once and does not wait for the snapshot.
 */
function Header({ entry }: { readonly entry: HistoryEntry }) {
  const { dashboard } = useT();
  const { customerName, createdAt } = entry;
  return (
    <div className={styles.header}>
      <ExportAvatar entry={entry} size={44} />
      <h2 className={styles.heading}>
        <span className="eyebrow">{dashboard.latestExport}</span>
        <span className={classes(styles.name, 'truncate')}>{customerName}</span>
      </h2>
      <div className={styles.outcome}>
        <ExportBadge entry={entry} />
        <span className={styles.note}>
          <Clock size={13} />
          {formatDateTime(createdAt)}
        </span>
      </div>
    </div>
  );
}

/**
 * Kept apart from the card so that the arrival of the snapshot redraws this line only.
 */
function Checks({ entry }: { readonly entry: HistoryEntry }) {
  const { dashboard } = useT();
  const { snapshot, loading } = useSnapshot(entry.jsonPath);
  // Must be asked before the snapshot is looked at. Otherwise the note about missing checks would
  // show while the file is still being read.
  if (loading) return <Skeleton height={19} width={240} />;
  // Covers both a snapshot that could not be had and one with an empty list of checks.
  if (!snapshot?.healthChecks.length) return <span className={styles.note}>{dashboard.noChecks}</span>;
  return <HealthTally checks={snapshot.healthChecks} />;
}
