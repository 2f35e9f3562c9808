import type { ByField, CallField } from './fields';

export type GraphSourceId = 'graph-direct-routing' | 'graph-pstn' | 'graph-call-record';

/** The kinds of export that a file can be. */
export type FileSourceId = 'vaac-call-flow' | 'tac-direct-routing' | 'tac-pstn' | GraphSourceId | 'manual';

/** In the order in which the user is offered them. */
export const FILE_SOURCES: readonly FileSourceId[] = [
  'vaac-call-flow',
  'tac-direct-routing',
  'tac-pstn',
  'graph-direct-routing',
  'graph-pstn',
  'graph-call-record',
  'manual',
];

export type SourceId = FileSourceId | 'demo';

export type ProfileStatus = 'documented' | 'manual' | 'demo';

export type IdentifierType =
  | 'conferenceId'
  | 'vaacDocumentId'
  | 'vaacDialogId'
  | 'drCorrelationId'
  | 'drSharedCorrelationId'
  | 'drTransferCorrelationId'
  | 'drRowId'
  | 'tacUsageId'
  | 'pstnCallId'
  | 'pstnRowId'
  | 'graphCallRecordId';

/** How late a source publishes its calls. */
export interface SourceLatency {
  readonly typicalMinutes: number;
  /** Calls this close to the moment of the export may still change or be missing. */
  readonly provisionalMinutes: number;
  readonly note: 'vaac' | 'tac' | 'graph' | 'none';
}

export interface SourceProfile {
  readonly id: SourceId;
  readonly status: ProfileStatus;
  readonly schemaVersion: string;
  readonly docUrl: string;
  /** The headers under which each field appears; earlier fields and earlier headers win. */
  readonly columns: ByField<readonly string[]>;
  /** The fields by which the kind is recognised. */
  readonly signature: readonly CallField[];
  /** A table without one of these is refused. */
  readonly required: readonly CallField[];
  /** A table without one of these is imported with a warning. */
  readonly essential: readonly CallField[];
  /** "report-offset": wall-clock times of whoever ran the report. */
  readonly timeBasis: 'utc' | 'report-offset';
  readonly powerBiEscapes: boolean;
  readonly ids: ByField<IdentifierType>;
  readonly latency: SourceLatency;
  /** Row counts at which the exporting tool cuts a table without saying so. */
  readonly rowLimits: readonly number[];
}

/** How well the headers of a table fit one kind of export. */
export interface ProfileMatch {
  readonly source: FileSourceId;
  readonly status: ProfileStatus;
  readonly matched: readonly CallField[];
  readonly missingSignature: readonly CallField[];
  /** The share of the profile's fields that have a column. */
  readonly score: number;
}
