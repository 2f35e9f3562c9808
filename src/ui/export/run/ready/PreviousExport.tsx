/*
 * Shows when a customer was last exported and how much was found, as a card with one tile per
 * count. The history in the store is narrowed to a single entry, and the counts and the time are
 * both derived from it. A demo is treated like no entry, so subtitle and tiles fall back to their
 * hints together.
 */
import { Clock } from 'lucide-react';
import { isDemoExport } from '../../../../core/history/record';
import { knownCounts } from '../../../../snapshot/counts';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { formatDateTime, formatNumber, relativeTime } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { latestOf } from '../../../shell/store/history';
import { useStore } from '../../../shell/store/useStore';
import styles from './PreviousExport.module.css';

/**
 * `count` is the key read from the entry's counts and `label` the key of its text. They differ for
 * `assignedNumbers`, shown as `numbers`, and for `gateways`, shown as `sbcs`.
 */
const TILES = [
  { count: 'autoAttendants', label: 'autoAttendants' },
  { count: 'callQueues', label: 'callQueues' },
  { count: 'users', label: 'users' },
  { count: 'assignedNumbers', label: 'numbers' },
  { count: 'resourceAccounts', label: 'resourceAccounts' },
  { count: 'gateways', label: 'sbcs' },
] as const;

export function PreviousExport({ profileId }: { readonly profileId: string }) {
  const { exporting, common } = useT();
  const latest = latestOf(
    profileId,
    useStore((state) => state.history),
  );
  // The next export is not compared with a demo.
  const entry = latest && !isDemoExport(latest) ? latest : undefined;
  const counts = entry && knownCounts(entry);
  // Stays undefined without an entry, so that `??` in the subtitle can fall back to the text for
  // no previous export.
  const when = entry && `${relativeTime(entry.createdAt)} · ${formatDateTime(entry.createdAt)}`;
  return (
    <Card>
      <CardHeader icon={Clock} title={exporting.previousExport} subtitle={when ?? exporting.noPrevious} />
      {counts ? (
        <dl className={styles.tiles}>
          {TILES.map(({ count, label }) => (
            <div key={count} className={styles.tile}>
              <dt>{common.counts[label]}</dt>
              <dd>{formatNumber(counts[count])}</dd>
            </div>
          ))}
        </dl>
      ) : (
        <p className={styles.hint}>{exporting.previousHint}</p>
      )}
    </Card>
  );
}
