import type { ReactNode } from 'react';
import type { HistoryEntry } from '../../../core/history/record';
import type { CustomerProfile } from '../../../core/profiles/record';
import type { Snapshot } from '../../../snapshot/record';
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

/** The tabs that show the latest snapshot. A view starts afresh at every visit and with every new export. */
export const TAB_VIEWS: Readonly<Partial<Record<CustomerTabId, (context: TabContext) => ReactNode>>> = {
  checks: ({ snapshot }) => <ChecksTab snapshot={snapshot} />,
  changes: ({ exports, snapshot }) => <ChangesTab exports={exports} latest={snapshot} />,
  circuit: ({ snapshot, carried, linkTo }) => (
    <CircuitExplorer snapshot={snapshot} initialQuery={carried} onTrace={linkTo('search')} />
  ),
  flows: ({ snapshot }) => <FlowsTab snapshot={snapshot} />,
  numbers: ({ snapshot }) => <NumbersTab snapshot={snapshot} />,
  routing: ({ snapshot }) => <RoutingTab snapshot={snapshot} />,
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

/** The overview and the reports tab need no snapshot, so the page draws those itself. */
export function hasView(tab: CustomerTabId): boolean {
  return tab === 'overview' || tab === 'reports' || tab in TAB_VIEWS;
}
