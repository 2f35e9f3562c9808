import { Fragment } from 'react';
import { useSnapshot } from '../../shell/boot/useSnapshot';
import { Skeleton } from '../../shell/kit/layout/Skeleton';
import { ReportsTab } from './exports/ReportsTab';
import { SnapshotMissing } from './SnapshotMissing';
import { callsView, type SnapshotTabId, TAB_VIEWS, type TabContext } from './tabViews';

interface TabAreaProps extends Omit<TabContext, 'snapshot'> {
  readonly tab: SnapshotTabId | 'reports';
}

export function TabArea({ tab, ...context }: TabAreaProps) {
  const { snapshot, failed } = useSnapshot(context.exports[0]?.jsonPath);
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
  return <Fragment key={snapshot.id}>{TAB_VIEWS[tab]({ ...context, snapshot })}</Fragment>;
}
