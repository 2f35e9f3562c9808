/*
 * Describes each kind of export as plain data: which headers hold which field, what identifies the
 * kind, what a table must have, how its times are meant and how soon its calls are final. The
 * order of the keys in `PROFILES` is part of the behaviour, since manual mapping lets the first
 * profile that claims a header keep it. One field can be a different identifier in each source:
 * `rowId` is a 'drRowId', a 'pstnRowId' or a 'graphCallRecordId'. `profileOf` finds a profile by
 * its name and adds the demo, which is not in the table.
 */
import { entryOf } from '../../core/values';
import {
  CALL_FLOW_COLUMNS,
  GRAPH_CALL_RECORD_COLUMNS,
  GRAPH_DIRECT_ROUTING_COLUMNS,
  GRAPH_PSTN_COLUMNS,
  TAC_DIRECT_ROUTING_COLUMNS,
  TAC_PSTN_COLUMNS,
} from './columns';
import type { FileSourceId, SourceId, SourceLatency, SourceProfile } from './profile';

/**
 * Has no slash at its end, so each path added to it brings its own.
 */
export const LEARN = 'https://learn.microsoft.com/en-us';
const TEAMS_DOCS = `${LEARN}/microsoftteams`;
const GRAPH_DOCS = `${LEARN}/graph/api/resources`;

/**
 * Typically a day late, and open to change for two: in an export made on Wednesday at noon, the
 * calls since Monday noon are provisional. Both admin center profiles share this object, so a
 * change here reaches the two of them.
 */
const TAC_LATENCY: SourceLatency = { typicalMinutes: 1440, provisionalMinutes: 2880, note: 'tac' };
/**
 * Shared by the three Graph profiles. The 150 minutes mean that an export made at 12:00 has
 * provisional calls from 9:30 on.
 */
const GRAPH_LATENCY: SourceLatency = { typicalMinutes: 30, provisionalMinutes: 150, note: 'graph' };

/** The cap of a CSV export from Power BI Desktop, and what a report page loads unless told otherwise. */
const POWER_BI_ROW_LIMITS = [30_000, 150_000];

/** In the order in which they may claim a column of an unknown table. */
export const PROFILES: Readonly<Record<FileSourceId, SourceProfile>> = {
  'vaac-call-flow': {
    id: 'vaac-call-flow',
    status: 'documented',
    schemaVersion: 'vaac-call-flow-details/v3.3.2/learn-2026-10-25',
    docUrl: `${TEAMS_DOCS}/aa-cq-cqd-historical-reports`,
    columns: CALL_FLOW_COLUMNS,
    signature: ['startTime', 'leg', 'agentUsername'],
    required: ['startTime'],
    essential: ['leg', 'agentUsername', 'cqResult', 'aaResult'],
    timeBasis: 'report-offset',
    powerBiEscapes: true,
    ids: { conferenceId: 'conferenceId', documentId: 'vaacDocumentId', dialogId: 'vaacDialogId' },
    latency: { typicalMinutes: 30, provisionalMinutes: 360, note: 'vaac' },
    rowLimits: POWER_BI_ROW_LIMITS,
  },
  'tac-direct-routing': {
    id: 'tac-direct-routing',
    status: 'documented',
    schemaVersion: 'tac-pstn-usage-direct-routing/learn-2026-04-26',
    docUrl: `${TEAMS_DOCS}/teams-analytics-and-reports/pstn-usage-report`,
    columns: TAC_DIRECT_ROUTING_COLUMNS,
    signature: ['correlationId', 'sbcFqdn', 'finalSipCode'],
    required: ['startTime'],
    essential: ['callerNumber', 'calleeNumber', 'correlationId', 'success'],
    timeBasis: 'utc',
    powerBiEscapes: false,
    ids: {
      correlationId: 'drCorrelationId',
      sharedCorrelationId: 'drSharedCorrelationId',
      transferCorrelationId: 'drTransferCorrelationId',
    },
    latency: TAC_LATENCY,
    rowLimits: [],
  },
  'tac-pstn': {
    id: 'tac-pstn',
    status: 'documented',
    schemaVersion: 'tac-pstn-usage-calling-plans-operator-connect/learn-2026-04-26',
    docUrl: `${TEAMS_DOCS}/teams-analytics-and-reports/pstn-usage-report`,
    columns: TAC_PSTN_COLUMNS,
    signature: ['usageId', 'pstnCallerId'],
    required: ['startTime'],
    essential: ['pstnCallerId', 'pstnDestinationNumber', 'callType'],
    timeBasis: 'utc',
    powerBiEscapes: false,
    ids: { usageId: 'tacUsageId', pstnCallId: 'pstnCallId', conferenceId: 'conferenceId' },
    latency: TAC_LATENCY,
    rowLimits: [],
  },
  'graph-direct-routing': {
    id: 'graph-direct-routing',
    status: 'documented',
    schemaVersion: 'graph-v1.0-directRoutingLogRow/learn-2025-03-18',
    docUrl: `${GRAPH_DOCS}/callrecords-directroutinglogrow`,
    columns: GRAPH_DIRECT_ROUTING_COLUMNS,
    signature: ['correlationId', 'sbcFqdn'],
    required: ['startTime'],
    essential: ['callerNumber', 'calleeNumber', 'correlationId'],
    timeBasis: 'utc',
    powerBiEscapes: false,
    ids: { rowId: 'drRowId', correlationId: 'drCorrelationId' },
    latency: GRAPH_LATENCY,
    rowLimits: [],
  },
  'graph-pstn': {
    id: 'graph-pstn',
    status: 'documented',
    schemaVersion: 'graph-v1.0-pstnCallLogRow/learn-2025-03-18',
    docUrl: `${GRAPH_DOCS}/callrecords-pstncalllogrow`,
    columns: GRAPH_PSTN_COLUMNS,
    signature: ['pstnCallerId', 'operator'],
    required: ['startTime'],
    essential: ['pstnCallerId', 'pstnDestinationNumber', 'callType'],
    timeBasis: 'utc',
    powerBiEscapes: false,
    ids: { rowId: 'pstnRowId', pstnCallId: 'pstnCallId', conferenceId: 'conferenceId' },
    latency: GRAPH_LATENCY,
    rowLimits: [],
  },
  'graph-call-record': {
    id: 'graph-call-record',
    status: 'documented',
    schemaVersion: 'graph-v1.0-callRecord/learn-2025-12-03',
    docUrl: `${GRAPH_DOCS}/callrecords-callrecord`,
    columns: GRAPH_CALL_RECORD_COLUMNS,
    signature: ['rowId', 'version'],
    required: ['startTime'],
    essential: [],
    timeBasis: 'utc',
    powerBiEscapes: false,
    ids: { rowId: 'graphCallRecordId' },
    latency: GRAPH_LATENCY,
    rowLimits: [],
  },
  manual: {
    id: 'manual',
    status: 'manual',
    schemaVersion: 'manual-mapping/1',
    docUrl: '',
    columns: {},
    signature: [],
    required: ['startTime'],
    essential: [],
    timeBasis: 'report-offset',
    powerBiEscapes: true,
    ids: {
      correlationId: 'drCorrelationId',
      sharedCorrelationId: 'drSharedCorrelationId',
      conferenceId: 'conferenceId',
      documentId: 'vaacDocumentId',
      dialogId: 'vaacDialogId',
      usageId: 'tacUsageId',
      pstnCallId: 'pstnCallId',
    },
    latency: { typicalMinutes: 0, provisionalMinutes: 0, note: 'none' },
    rowLimits: POWER_BI_ROW_LIMITS,
  },
};

/**
 * Follows the call flow profile in all but its name, status and schema version, so a change to
 * those columns or limits changes the demo too. The spread has to come first, or it would
 * overwrite the three values below. The copy is shallow: columns, ids and latency are the same
 * objects in both. As it stands outside `PROFILES`, it takes no part in guessing a manual mapping.
 */
export const DEMO_PROFILE: SourceProfile = {
  ...PROFILES['vaac-call-flow'],
  id: 'demo',
  status: 'demo',
  schemaVersion: 'demo/1',
};

/**
 * For a name that the types already know, the caller need not check for `undefined`.
 */
export function profileOf(source: SourceId): SourceProfile;
/**
 * For any other text, such as a name read from storage, the caller has to handle `undefined`.
 */
export function profileOf(source: string): SourceProfile | undefined;
export function profileOf(source: string): SourceProfile | undefined {
  // The demo is asked for first, because `PROFILES` has no key for it.
  return source === 'demo' ? DEMO_PROFILE : entryOf(PROFILES, source);
}
