/*
 * Chooses what a customer's tab shows. It loads the snapshot of the first export that counts and
 * passes it to the view of the tab, with placeholders for loading, failure and data that wasn't
 * collected. The reports tab needs no snapshot, and the calls tab can do without one.
 */
import { FileQuestionMark } from 'lucide-react';
import { Fragment } from 'react';
import { exportsThatCount } from '../../../core/history/record';
import { useSnapshot } from '../../shell/boot/useSnapshot';
import { Card } from '../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { Skeleton } from '../../shell/kit/layout/Skeleton';
import { useT } from '../../shell/language/useT';
import { ReportsTab } from './exports/ReportsTab';
import { PartialNotice } from './PartialNotice';
import { SnapshotMissing } from './SnapshotMissing';
import { callsView, isUncollected, type SnapshotTabId, TAB_VIEWS, type TabContext } from './tabViews';

/**
 * The caller gives all but the snapshot, which is loaded here.
 */
interface TabAreaProps extends Omit<TabContext, 'snapshot'> {
  readonly tab: SnapshotTabId | 'reports';
}

export function TabArea({ tab, ...context }: TabAreaProps) {
  const exports = exportsThatCount(context.exports);
  // Being a hook, this has to run before any return, even for the reports tab. Without an export
  // that counts, the path is undefined.
  const { snapshot, failed } = useSnapshot(exports[0]?.jsonPath);
  // Gets the full list, while the snapshot views get only the exports that count.
  if (tab === 'reports') return <ReportsTab exports={context.exports} />;
  if (failed) return tab === 'calls' ? callsView(context) : <SnapshotMissing />;
  if (!snapshot) {
    return (
      <>
        <Skeleton height={36} width="40%" />
        <Skeleton height={420} />
      </>
    );
  }
  // The key starts the view afresh when another snapshot takes over, so no state from the old one
  // remains.
  return (
    <Fragment key={snapshot.id}>
      {tab !== 'calls' && <PartialNotice errors={snapshot.errors} />}
      {isUncollected(tab, snapshot) ? <NothingCollected /> : TAB_VIEWS[tab]({ ...context, exports, snapshot })}
    </Fragment>
  );
}

function NothingCollected() {
  const { customer } = useT();
  return (
    <Card>
      <EmptyState compact icon={FileQuestionMark} title={customer.nothingCollected} />
    </Card>
  );
}
