/*
 * Maps each customer tab that shows snapshot data to the function that draws it, and tells when a
 * tab is empty because its data could not be collected. Each view takes what it needs from one
 * shared TabContext. Some views open another tab through linkTo, and the value carried along
 * becomes the initial input of the circuit, simulate or search tab.
 */
import type { ReactNode } from 'react';
import type { HistoryEntry } from '../../../core/history/record';
import type { CustomerProfile } from '../../../core/profiles/record';
import { firstFailedCollector } from '../../../snapshot/failedCollector';
import type { CollectorName, Snapshot } from '../../../snapshot/record';
import { CallJourneyTab } from '../../calls/tab/CallJourneyTab';
import { CircuitExplorer } from '../../explorer/circuit/CircuitExplorer';
import { CallSimulator } from '../../explorer/simulator/CallSimulator';
import { TraceExplorer } from '../../explorer/trace/TraceExplorer';
import { CustomerSbcTab } from '../../sbc/customer/CustomerSbcTab';
import type { CustomerTabId } from '../../shell/store/views';
import { FlowsTab } from '../flows/FlowsTab';
import { NumbersTab } from '../numbers/NumbersTab';
import { RoutingTab } from '../routing/RoutingTab';
import { ChangesTab } from './changes/ChangesTab';
import { ChecksTab } from './checks/ChecksTab';
import type { TabLinks } from './tabLinks';

export interface TabContext extends TabLinks {
  readonly profile: CustomerProfile;
  /** Newest first. */
  readonly exports: readonly HistoryEntry[];
  /** Of the latest export. */
  readonly snapshot: Snapshot;
}

/**
 * Overview and reports have no view here. Any other ID added to CustomerTabId makes TAB_VIEWS fail
 * to compile until it gets one.
 */
export type SnapshotTabId = Exclude<CustomerTabId, 'overview' | 'reports'>;

/** The calls have their own data, so this view also does without the snapshot. */
export function callsView({ profile, snapshot, linkTo }: Omit<TabContext, 'snapshot'> & Partial<TabContext>) {
  // The snapshot can be undefined here: the parameter type takes it out and puts it back as
  // optional, while the profile and linkTo stay required. The function still fits into TAB_VIEWS,
  // as a full TabContext meets this looser type too.
  return <CallJourneyTab profile={profile} snapshot={snapshot} onShowConfig={linkTo('search')} />;
}

const VOICE_APPS = ['autoAttendants', 'callQueues'] as const;

/**
 * Each name must be a collector and a field of the snapshot at once, because isUncollected looks
 * it up both in the data and among the errors.
 */
type Lists = readonly (CollectorName & keyof Snapshot)[];

/** A tab needs something in each of its groups of lists. */
const TAB_LISTS: Partial<Record<SnapshotTabId, readonly Lists[]>> = {
  circuit: [[...VOICE_APPS, 'resourceAccounts']],
  search: [[...VOICE_APPS, 'resourceAccounts', 'phoneNumbers', 'users']],
  simulate: [['resourceAccounts'], VOICE_APPS],
  flows: [VOICE_APPS],
  numbers: [['phoneNumbers']],
  routing: [['gateways', 'voiceRoutes', 'voiceRoutingPolicies', 'pstnUsages']],
};

/** Whether the tab would have nothing to show, and that for want of data. */
export function isUncollected(tab: SnapshotTabId, snapshot: Snapshot): boolean {
  // One failing group is enough, but a group fails only if all its lists are empty and one of its
  // own collectors failed. Take simulate with 5 resource accounts, no auto attendants and no call
  // queues: the first group passes, and the second makes this true if either of its collectors
  // failed. If neither did, the customer simply has none and the result is false. A tab without an
  // entry in TAB_LISTS gives false.
  return (TAB_LISTS[tab] ?? []).some(
    (lists) =>
      lists.every((list) => snapshot[list].length === 0) && firstFailedCollector(snapshot.errors, lists) !== undefined,
  );
}

/** The tabs that show the latest snapshot. A view starts afresh at every visit and with every new export. */
export const TAB_VIEWS: Readonly<Record<SnapshotTabId, (context: TabContext) => ReactNode>> = {
  calls: callsView,
  checks: ({ snapshot }) => <ChecksTab snapshot={snapshot} />,
  changes: ({ exports, snapshot }) => <ChangesTab exports={exports} latest={snapshot} />,
  circuit: ({ snapshot, carried, linkTo }) => (
    <CircuitExplorer snapshot={snapshot} initialQuery={carried} onTrace={linkTo('search')} />
  ),
  flows: ({ snapshot }) => <FlowsTab snapshot={snapshot} />,
  numbers: ({ snapshot }) => <NumbersTab snapshot={snapshot} />,
  routing: ({ snapshot }) => <RoutingTab snapshot={snapshot} />,
  // The key makes React build this tab anew for another profile, so its state does not carry over
  // from one customer to the next.
  sbc: ({ profile, snapshot }) => <CustomerSbcTab key={profile.id} profile={profile} snapshot={snapshot} />,
  search: ({ snapshot, carried, linkTo }) => (
    <TraceExplorer
      snapshot={snapshot}
      initialRef={carried}
      onShowInCircuit={linkTo('circuit')}
      onSimulate={linkTo('simulate')}
    />
  ),
  simulate: ({ snapshot, carried }) => <CallSimulator snapshot={snapshot} initialEntry={carried} />,
};
