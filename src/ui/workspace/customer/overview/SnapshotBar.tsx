/*
 * Sums up one export as a short list: when it was made, where its data comes from, whether it is
 * complete and, if it is old, a warning. The history entry is enough for this; the snapshot may be
 * absent and adds only the app version and the names of the parts that failed. A partial or a
 * stale export gives the whole bar its warning tone.
 */
import { Check, Clock, Database, TriangleAlert } from 'lucide-react';
import { type HistoryEntry, isDemoExport } from '../../../../core/history/record';
import { failedCollectorNames } from '../../../../snapshot/collectorNames';
import type { Snapshot } from '../../../../snapshot/record';
import { formatDateTime, relativeTime } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { daysSince, STALE_DAYS } from '../../../shell/store/history';
import styles from './SnapshotBar.module.css';

interface SnapshotBarProps {
  readonly entry: HistoryEntry;
  readonly snapshot?: Snapshot | null;
}

/** How far the page can be trusted: the age, source and completeness of the export that it shows. */
export function SnapshotBar({ entry, snapshot }: SnapshotBarProps) {
  const { customer, lang } = useT();
  const { createdAt, partial } = entry;
  const days = Math.floor(daysSince(createdAt));
  // Whole days are compared, so the limit itself is not yet stale. If it were 30, an age of 30.9
  // days would count as 30 and pass, and 31 days would be the first to warn.
  const stale = days > STALE_DAYS;
  // Without a snapshot, or without any names, this is falsy and the general text stands in. The
  // result shows only for a partial export.
  const missing = snapshot && failedCollectorNames(snapshot.errors, lang);
  const incomplete = missing ? customer.partialMissing(missing) : customer.notAllParts;
  return (
    <ul className={styles.bar} data-tone={partial || stale ? 'warn' : undefined}>
      <li>
        <Clock size={14} />
        {customer.snapshot} <b>{formatDateTime(createdAt)}</b> ({relativeTime(createdAt)})
      </li>
      <li>
        <Database size={14} />
        {customer.source} <b>{isDemoExport(entry) ? customer.demoData : customer.psSource}</b>
        {snapshot?.appVersion && ` · ${customer.app(snapshot.appVersion)}`}
      </li>
      <li>
        {partial ? <TriangleAlert size={14} color="var(--warn)" /> : <Check size={14} color="var(--ok)" />}
        {customer.completeness} <b>{partial ? incomplete : customer.complete}</b>
      </li>
      {stale && (
        <li className={styles.stale}>
          <TriangleAlert size={14} />
          {customer.staleWarning(days)}
        </li>
      )}
    </ul>
  );
}
