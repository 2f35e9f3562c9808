/*
 * Draws the latest exports as a line of dots from the oldest to the newest, each of which opens
 * its report in the viewer. The line is limited to MOST_STOPS, while the subtitle counts all
 * exports that were passed in.
 */
import { History } from 'lucide-react';
import type { HistoryEntry } from '../../../../core/history/record';
import { classes } from '../../../../core/text';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { formatDateTime, formatShortDate } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { store } from '../../../shell/store/useStore';
import type { ExportListProps } from './ExportList';
import styles from './SnapshotTimeline.module.css';

const MOST_STOPS = 10;

export function SnapshotTimeline({ exports }: ExportListProps) {
  const { timeline } = useT().shell;
  if (exports.length < 2) return null;
  // The exports stand newest first, so the cut comes before the turn: of 14 exports, places 0 to 9
  // stay, and 9 is drawn first and 0 last. As slice makes a copy, reverse leaves the caller's
  // array alone.
  const stops = exports.slice(0, MOST_STOPS).reverse();
  return (
    <Card>
      <CardHeader icon={History} title={timeline.title} subtitle={timeline.sub(exports.length)} />
      <ol className={styles.line}>
        {stops.map((entry) => (
          <Stop key={entry.id} entry={entry} newest={entry === exports[0]} />
        ))}
      </ol>
    </Card>
  );
}

/**
 * The dot has no text, so its aria-label carries the time and the completeness. The caption of the
 * newest stop says that it is the latest, so for a partial one only the label and the style still
 * tell that it is partial.
 */
function Stop({ entry, newest }: { readonly entry: HistoryEntry; readonly newest: boolean }) {
  const { timeline } = useT().shell;
  const time = formatDateTime(entry.createdAt);
  const completeness = entry.partial ? timeline.partial : timeline.complete;
  return (
    <li className={classes(styles.stop, entry.partial && styles.partial, newest && styles.newest)}>
      <button
        type="button"
        className={styles.dot}
        aria-label={`${time} · ${completeness}`}
        data-tip={time}
        onClick={() => store().openViewer(entry.htmlPath, entry.id)}
      />
      <span className={styles.date}>{formatShortDate(entry.createdAt)}</span>
      <span className={styles.caption}>{newest ? timeline.latest : completeness}</span>
    </li>
  );
}
