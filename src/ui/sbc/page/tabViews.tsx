/*
 * Maps the id of a tab to the view that it shows. The parent builds one TabContext and calls the
 * entry for the chosen tab with it; an entry passes on the parts that its view needs. Views lead
 * elsewhere through the callbacks in the context, and so need not know about the drawer, the
 * dialog or the store's fields behind them.
 */
import type { ReactNode } from 'react';
import type { SbcPeer } from '../../../sbc/peers/peers';
import type { SbcImport } from '../../../sbc/record';
import { Issues } from '../issues/Issues';
import { ManipulationView } from '../manipulation/ManipulationView';
import { MediaView } from '../media/MediaView';
import { LinkCard } from '../overview/LinkCard';
import { Overview } from '../overview/Overview';
import { Params } from '../params/Params';
import { ConnectionsTab } from '../peers/ConnectionsTab';
import { RoutingView } from '../routing/RoutingView';
import { AllTables } from '../tables/AllTables';
import { Group } from '../tables/Group';
import { TeamsAlignmentForCustomer } from '../teams/TeamsAlignmentForCustomer';
import { Topology } from '../topology/Topology';
import type { SbcTabId } from '../useSbc';

/** The open import, and the ways in which a view can lead on. */
export interface TabContext {
  readonly result: SbcImport;
  /**
   * Derived from `result` by the parent; the two must belong together.
   */
  readonly peers: readonly SbcPeer[];
  /**
   * Absent while the import is not linked to a customer.
   */
  readonly profileId?: string;
  /** Shows an object in the detail drawer. */
  readonly onOpen: (objectId: string) => void;
  /** Shows a line of the file in the source dialog. */
  readonly onLine: (line: number) => void;
  readonly onTab: (tab: SbcTabId) => void;
  /**
   * Leads to the routing tab, in list mode and filtered to this pair.
   */
  readonly onFlow: (from: string, to: string) => void;
  /**
   * Leads to the "tables" tab with this table chosen.
   */
  readonly onTable: (table: string) => void;
  readonly onLink: (profileId: string | null) => void;
}

/**
 * Group gets these names as they are, so they have to be spelled like the table names of the
 * import.
 */
const NETWORK_TABLES = [
  'InterfaceTable',
  'DeviceTable',
  'EtherGroupTable',
  'PhysicalPortsTable',
  'NATTranslation',
  'TLSContexts',
  'WebInterfaces',
  'SNI2TLSMapping',
];

/**
 * The Record type makes the compiler ask for a view for each SbcTabId. The entries are called as
 * plain functions, not rendered as components, so they must not use hooks: those would count as
 * the caller's and change with the tab.
 */
export const TAB_VIEWS: Readonly<Record<SbcTabId, (context: TabContext) => ReactNode>> = {
  // Gets the whole context, unlike the other views.
  overview: (context) => <Overview {...context} />,
  // Without a customer there is nothing to compare with, so the tab offers to link one. Once that
  // succeeds the entry has a profile id, and the same tab shows the alignment.
  teams: ({ result, profileId, onOpen, onLink }) =>
    profileId ? (
      <TeamsAlignmentForCustomer result={result} profileId={profileId} onOpen={onOpen} />
    ) : (
      <LinkCard onLink={onLink} />
    ),
  connections: ({ result, onOpen }) => <ConnectionsTab result={result} onOpen={onOpen} />,
  routing: ({ result, peers, onOpen }) => <RoutingView result={result} peers={peers} onOpen={onOpen} />,
  manipulation: ({ result, peers, onOpen }) => <ManipulationView result={result} peers={peers} onOpen={onOpen} />,
  media: ({ result, onOpen }) => <MediaView result={result} onOpen={onOpen} />,
  network: ({ result, onOpen }) => <Group result={result} tables={NETWORK_TABLES} onOpen={onOpen} />,
  topology: ({ result, onOpen }) => <Topology result={result} onOpen={onOpen} />,
  tables: ({ result, onOpen }) => <AllTables result={result} onOpen={onOpen} />,
  // Parameters lead to their line in the file, not to the detail drawer.
  params: ({ result, onLine }) => <Params result={result} onLine={onLine} />,
  // Issues can lead both ways, to a line and to an object.
  issues: ({ result, onLine, onOpen }) => <Issues result={result} onLine={onLine} onOpen={onOpen} />,
};
