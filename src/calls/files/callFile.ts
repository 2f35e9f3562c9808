import type { CallFileMeta, CallTable } from '../dataset/table';
import type { TableInspection } from '../inspection/record';
import type { ImportIssue } from '../issue';
import { utcText } from '../time/instants';
import type { CallParameters } from './parameters';

/** The largest file that is read. */
export const MAX_FILE_BYTES = 100 * 1024 * 1024;

interface CallFile<Part> {
  readonly kind: 'zip' | 'json' | 'csv';
  readonly fileName: string;
  readonly size: number;
  readonly sha256: string;
  readonly parts: readonly Part[];
  /** Only for an archive that holds a parameters.json. */
  readonly params?: CallParameters;
  /** About the file as a whole; each table has its own. */
  readonly issues: readonly ImportIssue[];
}

export interface CallFilePart {
  readonly meta: CallFileMeta;
  readonly table: CallTable;
}

/** When the file was saved, but never in the future. Taken for the moment of its export until the user says otherwise. */
export function savedAt(modifiedMs: number, nowMs = Date.now()): string {
  return utcText(Math.min(modifiedMs, nowMs));
}

export type LoadedCallFile = CallFile<CallFilePart>;

export type CallFileInspection = CallFile<TableInspection>;
