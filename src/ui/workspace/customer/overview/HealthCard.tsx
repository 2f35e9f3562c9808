/*
 * Shows the health checks of one snapshot in a card: placeholders during loading, a text if there
 * are no checks, and otherwise a score above the list. The loading state arrives spread into the
 * props and is handed on to Checks, so the header with its date is there before the snapshot is.
 */
import { ShieldCheck } from 'lucide-react';
import type { SnapshotState } from '../../../shell/boot/useSnapshot';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { Skeleton } from '../../../shell/kit/layout/Skeleton';
import { formatDateTime } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { HealthList } from '../../health/HealthList';
import { ScoreSummary } from '../../health/ScoreSummary';
import styles from './HealthCard.module.css';

const PLACEHOLDER_ROWS = [0, 1, 2, 3];

export function HealthCard({ checkedAt, ...state }: SnapshotState & { readonly checkedAt: string }) {
  const { customer } = useT();
  return (
    <Card>
      <CardHeader icon={ShieldCheck} title={customer.health} subtitle={customer.checksOf(formatDateTime(checkedAt))} />
      <Checks {...state} />
    </Card>
  );
}

function Checks({ snapshot, loading }: SnapshotState) {
  const { customer } = useT();
  // Loading is tested first, because a snapshot that has not arrived yet would otherwise pass for
  // one without checks.
  if (loading) {
    return (
      <div className={styles.placeholders}>
        {PLACEHOLDER_ROWS.map((row) => (
          <Skeleton key={row} height={64} />
        ))}
      </div>
    );
  }
  // A missing snapshot and an empty list both end here, as undefined and 0 are falsy. Below this
  // line the snapshot is known to exist.
  if (!snapshot?.healthChecks.length) return <p className="faint">{customer.noChecksExport}</p>;
  return (
    <>
      <ScoreSummary checks={snapshot.healthChecks} />
      <div className={styles.checks}>
        <HealthList compact checks={snapshot.healthChecks} errors={snapshot.errors} />
      </div>
    </>
  );
}
