import type { TextEncoding } from '../csv/decode';
import type { CsvDelimiter } from '../csv/read';
import type { ImportIssue } from '../issue';
import type { GraphSourceId } from '../sources/profile';
import type { GraphCallSummary } from './rows/graphCall';

/** One table of a call file, as read. */
export interface CallTable {
  readonly format: 'csv' | 'graph-json';
  readonly headers: readonly string[];
  /** A row may have fewer or more cells than there are headers. */
  readonly rows: readonly (readonly string[])[];
  readonly rowNumbers: readonly number[];
  readonly issues: readonly ImportIssue[];
  readonly encoding?: TextEncoding;
  readonly delimiter?: CsvDelimiter;
  readonly graphKind?: GraphSourceId;
  /** One for each row of Graph call records. */
  readonly graphExtra?: readonly GraphCallSummary[];
  readonly versions?: readonly (number | undefined)[];
}

/** Where a table came from. Digest and size are those of the ZIP entry when there is one. */
export interface CallFileMeta {
  readonly fileName: string;
  readonly entryName?: string;
  readonly sha256: string;
  readonly size: number;
}

export function cellOf(row: readonly string[], column: number): string {
  return row[column]?.trim() ?? '';
}
