import type { ImportIssue } from '../issue';
import type { ByField, ColumnMapping } from '../sources/fields';
import type { ProfileStatus, SourceId } from '../sources/profile';
import type { UtcInterval } from '../time/intervals';
import type { DateOrder } from '../time/sourceTime';
import type { GraphCallSummary } from './rows/graphCall';

/** One customer's call data: the whole content of one file. */
export interface CallDataset {
  readonly version: 1;
  readonly profileId: string;
  /** In the order in which they were merged. */
  readonly runs: readonly ImportRun[];
  /** In order of first import. */
  readonly records: readonly CallRecord[];
  /** Newest first. */
  readonly presets?: readonly ImportPreset[];
  readonly autoImport?: ProcessedFileLog;
  /** When a save last left out records that had aged out. */
  readonly clearedAt?: string;
}

/** How the times of a file are read. */
export interface TimeBasis {
  readonly zone: string;
  readonly dateFormat: DateOrder;
  readonly basis: 'source-documented' | 'user-confirmed';
}

export interface MergeCounts {
  readonly imported: number;
  readonly duplicates: number;
  readonly updated: number;
  readonly olderIgnored: number;
}

export interface RunCounts extends MergeCounts {
  readonly rows: number;
  /** Rows without a readable start; every row of a refused import. */
  readonly rejected: number;
  /** Rows that had aged out before they came. */
  readonly tooOld?: number;
}

/** One import of one table: a CSV or JSON file, or one entry of a ZIP archive. */
export interface ImportRun {
  readonly id: string;
  readonly profileId: string;
  readonly source: SourceId;
  readonly profileStatus: ProfileStatus;
  readonly schemaVersion: string;
  readonly fileName: string;
  readonly entryName?: string;
  readonly fileSha256: string;
  readonly fileSize: number;
  readonly importedAt: string;
  /** When the export was taken from its source. */
  readonly extractedAt?: string;
  readonly extractedBasis?: 'user' | 'file-time';
  /** The period that the export was asked for. */
  readonly requested?: UtcInterval;
  readonly requestedBasis?: 'parameters.json' | 'user' | 'folder-convention';
  readonly time: TimeBasis;
  readonly tenantBasis: 'file' | 'user-confirmed' | 'unknown';
  readonly mapping: ColumnMapping;
  readonly headers: readonly string[];
  readonly counts: RunCounts;
  readonly issues: readonly ImportIssue[];
  readonly demo?: true;
  readonly tenantId?: string;
  /** From the earliest to the latest start of a record, both included. */
  readonly observed?: UtcInterval;
  /** Made by a scan of the import folder. */
  readonly auto?: true;
  /** The user confirmed that the export really held no calls. */
  readonly zeroConfirmed?: true;
}

/** The mapped cells of a row that are not empty. */
export type RecordValues = ByField<string>;

export interface RecordTimes {
  readonly start: string;
  readonly end?: string;
  readonly invite?: string;
  readonly failure?: string;
}

/** The columns that hold times, and what each is called once it is read. */
export const TIME_FIELDS = [
  ['startTime', 'start'],
  ['endTime', 'end'],
  ['inviteTime', 'invite'],
  ['failureTime', 'failure'],
] as const;

export interface RecordLocator {
  readonly file: string;
  readonly entry?: string;
  /** The line on which a CSV row starts, or the position of a Graph item, from 1. */
  readonly row: number;
}

/** One imported row, or one Graph item. */
export interface CallRecord {
  readonly id: string;
  /** The run that last wrote the record. */
  readonly runId: string;
  /** The later runs that brought the same row again, each with the row's number in its own source. */
  readonly alsoIn?: Readonly<Record<string, number>>;
  readonly source: SourceId;
  readonly locator: RecordLocator;
  /** Identifies the same row across files. */
  readonly naturalKey: string;
  readonly contentHash: string;
  readonly version?: number;
  readonly values: RecordValues;
  readonly times: RecordTimes;
  readonly graph?: GraphCallSummary;
}

/** How the user mapped a layout, for the next file that has it. */
export interface ImportPreset {
  readonly source: SourceId;
  /** The `layoutKey` of the file's headers. */
  readonly headerKey: string;
  readonly mapping: ColumnMapping;
  readonly time: TimeBasis;
  readonly savedAt: string;
}

export interface ProcessedFileLog {
  readonly lastScan: string;
  /** The newest scan first. */
  readonly processed: readonly ProcessedFileEntry[];
}

export type FolderReason =
  | 'not-recognised'
  | 'time-zone-unconfirmed'
  | 'date-format-ambiguous'
  | 'tenant-unconfirmed'
  | 'too-old'
  | 'earlier-import-stays'
  | 'refused'
  | 'empty'
  | 'too-large'
  | 'unreadable';

/** What a scan of the import folder did with one file. */
export interface ProcessedFileEntry {
  readonly sha256: string;
  readonly fileName: string;
  readonly at: string;
  readonly status: 'imported' | 'unchanged' | 'needs-review' | 'refused';
  readonly runIds?: readonly string[];
  /** Records added or updated. */
  readonly rows?: number;
  readonly reasons?: readonly FolderReason[];
}

export function emptyDataset(profileId: string): CallDataset {
  return { version: 1, profileId, runs: [], records: [] };
}

export function locatorOf(
  { fileName, entryName }: Pick<ImportRun, 'fileName' | 'entryName'>,
  row: number,
): RecordLocator {
  return entryName === undefined ? { file: fileName, row } : { file: fileName, entry: entryName, row };
}
