/*
 * Compares the latest snapshot with an earlier export that the user picks. The tab works out which
 * exports are earlier and keeps the choice; the inner component loads the chosen snapshot and
 * compares it in the renderer. A button leads to the full comparison of the same two exports.
 */
import { GitCompareArrows } from 'lucide-react';
import { useId, useMemo, useState } from 'react';
import { type HistoryEntry, isEarlier } from '../../../../core/history/record';
import { compareSnapshots } from '../../../../snapshot/comparison/compare';
import type { Snapshot } from '../../../../snapshot/record';
import { useSnapshot } from '../../../shell/boot/useSnapshot';
import { Select } from '../../../shell/kit/fields/Select';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../../shell/kit/layout/EmptyState';
import { Skeleton } from '../../../shell/kit/layout/Skeleton';
import { formatDateTime } from '../../../shell/language/format';
import { useLang } from '../../../shell/language/useLang';
import { useT } from '../../../shell/language/useT';
import { CompareButton } from '../../actions/CompareButton';
import { SnapshotMissing } from '../SnapshotMissing';
import { ChangeSummary } from './ChangeSummary';
import styles from './ChangesTab.module.css';

interface ChangesTabProps {
  /** Newest first. */
  readonly exports: readonly HistoryEntry[];
  /**
   * Has to be the snapshot of the first export: the summary compares this one, while the button
   * compares that entry.
   */
  readonly latest: Snapshot;
}

export function ChangesTab({ exports, latest }: ChangesTabProps) {
  const { customer } = useT();
  const [newest] = exports;
  // The filter keeps the order, so the first of these is the export just before the newest. An
  // empty history gives an empty list.
  const older = newest ? exports.filter((entry) => isEarlier(entry, newest)) : [];
  const selectId = useId();
  // Only the id is kept, and the entry is looked up on each render, so a deleted export can't
  // linger as the choice.
  const [chosenId, setChosenId] = useState<string>();
  // The previous export: at first, and again when the chosen one has left the history.
  const chosen = older.find(({ id }) => id === chosenId) ?? older[0];
  // Needs two exports: with a single one there is a newest but nothing earlier to choose.
  if (!newest || !chosen) {
    const { nothingToCompare, nothingToCompareBody } = customer;
    return <EmptyState compact icon={GitCompareArrows} title={nothingToCompare} body={nothingToCompareBody} />;
  }
  // Partial exports can be chosen too, but their label says so.
  const options = older.map(({ id, createdAt, partial }) => ({
    value: id,
    label: formatDateTime(createdAt) + (partial ? customer.partialSuffix : ''),
  }));
  return (
    <>
      <Card className={styles.selector}>
        <label htmlFor={selectId}>{customer.compareLatestWith(formatDateTime(latest.createdAt))}</label>
        <Select id={selectId} className={styles.select} value={chosen.id} onChange={setChosenId} options={options} />
        <CompareButton older={chosen} newer={newest}>
          {customer.openFullComparison}
        </CompareButton>
      </Card>
      <ChangesSince jsonPath={chosen.jsonPath} latest={latest} />
    </>
  );
}

function ChangesSince({ jsonPath, latest }: { readonly jsonPath: string; readonly latest: Snapshot }) {
  const lang = useLang();
  const { snapshot, failed } = useSnapshot(jsonPath);
  // Undefined until the snapshot has loaded, which shows the skeleton below. The memo spares a new
  // comparison on renders where both snapshots and the language are the same.
  const comparison = useMemo(() => snapshot && compareSnapshots(snapshot, latest, lang), [snapshot, latest, lang]);
  // Must come before the check of the comparison, or a file that can't be read would leave the
  // skeleton standing for good.
  if (failed) return <SnapshotMissing />;
  return comparison ? <ChangeSummary comparison={comparison} /> : <Skeleton height={240} />;
}
