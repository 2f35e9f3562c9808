/*
 * Holds the views for waiting and failing that the call tab shares. The full loading view is a
 * placeholder with the floating note on top, and the same note also serves alone over content that
 * is already there.
 */
import { TriangleAlert } from 'lucide-react';
import { Button } from '../../shell/kit/controls/Button';
import { Spinner } from '../../shell/kit/controls/Spinner';
import { Card } from '../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { Skeleton } from '../../shell/kit/layout/Skeleton';
import { formatNumber } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import styles from './Progress.module.css';

interface ProgressProps {
  /** Known once the data set has arrived and its analysis runs. */
  readonly records?: number;
}

export function Loading({ records }: ProgressProps) {
  return (
    <div className={styles.loading}>
      <Skeleton height={480} />
      <Working records={records} />
    </div>
  );
}

/** Floats over the tab, and only appears when the work takes long enough to notice. */
export function Working({ records }: ProgressProps) {
  // Compared with undefined and not by truth, so a data set of 0 records still reads as being
  // analysed and not as being loaded.
  const { common } = useT();
  return (
    <div role="status" className={styles.working}>
      <Spinner />
      {records === undefined ? common.loadingCalls : common.analysingCalls(formatNumber(records))}
    </div>
  );
}

export function LoadFailure({ message, onRetry }: { readonly message: string; readonly onRetry?: () => void }) {
  const { common } = useT();
  // Without a handler there is no button, so a caller that cannot repeat the work shows the
  // message alone.
  const retry = onRetry && <Button onClick={onRetry}>{common.retry}</Button>;
  return (
    <Card role="alert">
      <EmptyState compact icon={TriangleAlert} title={common.callsNotLoaded} body={message} action={retry} />
    </Card>
  );
}
