import type { CallDataset, ImportRun, TimeBasis } from '../../calls/dataset/record';
import type { CallFileInspection } from '../../calls/files/callFile';
import type { ColumnMapping } from '../../calls/sources/fields';
import type { FileSourceId } from '../../calls/sources/profile';
import type { UtcInterval } from '../../calls/time/intervals';

export type CallFileError = 'notFile' | 'unsupported' | 'tooLarge' | 'read';

export type CallImportError = CallFileError | 'profile' | 'changed';

export type CallInspectAnswer =
  | { readonly ok: true; readonly inspection: CallFileInspection; readonly path: string }
  | { readonly ok: false; readonly error: CallFileError };

/** One `callsImport` looks at no more parts than this. */
export const MAX_PART_REQUESTS = 50;

/** What the user confirmed for one table of an inspected file. */
export interface ImportPartRequest {
  /** The table's position among the parts of the inspection. */
  readonly index: number;
  readonly source: FileSourceId;
  readonly mapping: ColumnMapping;
  readonly time: TimeBasis;
  /** A file that names no tenant belongs to this customer. */
  readonly tenantConfirmed?: boolean;
  readonly requested?: UtcInterval;
  readonly requestedBasis?: 'parameters.json' | 'user';
  readonly extractedAt?: string;
}

export interface ImportPartResult {
  readonly index: number;
  readonly ok: boolean;
  /** As merged into the data set; the run of a refused part tells why, and is not stored. */
  readonly run: ImportRun;
}

export type CallImportAnswer =
  | { readonly ok: true; readonly results: readonly ImportPartResult[]; readonly dataset: CallDataset }
  | { readonly ok: false; readonly error: CallImportError };

export type CallFolderAnswer = { readonly ok: true } | { readonly ok: false; readonly error: 'profile' | 'notFolder' };

export interface WindowSpec {
  readonly kind: 'rolling24' | 'calendarDay' | 'all';
  /** The moment for which the window is taken; now, when absent. */
  readonly anchorUtc?: string;
  readonly zone: string;
  /** YYYY-MM-DD, for a calendar day. */
  readonly day?: string;
}

export interface CallExportRequest {
  /** The journey and leg CSV files, the normalised JSON, or the case document of one journey. */
  readonly kind: 'csv' | 'json' | 'case';
  readonly window: WindowSpec;
  readonly mask: boolean;
  readonly journeyId?: string;
}
