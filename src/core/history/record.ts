import type { SnapshotCounts } from '../../snapshot/counts';
import type { SeverityTally } from '../../snapshot/record';
import { norm } from '../text';

/** What was written beside an export about the calls of its last 24 hours. */
export interface CallFilesSummary {
  readonly journeys: number;
  readonly legs: number;
  readonly status: string;
  readonly jsonPath: string;
  readonly demo?: boolean;
}

/** One export in the history. */
export interface HistoryEntry {
  /** The id of its snapshot. */
  readonly id: string;
  readonly profileId: string;
  readonly createdAt: string;
  /** The customer's name at the time of the export. */
  readonly customerName: string;
  readonly tenantDomain: string;
  readonly partial: boolean;
  readonly htmlPath: string;
  readonly jsonPath: string;
  readonly folder: string;
  readonly counts: SnapshotCounts;
  /** Entries of older versions have none. */
  readonly health?: SeverityTally;
  readonly calls?: CallFilesSummary;
  /** The copy of the last PDF printed from this export. */
  readonly pdfPath?: string;
}

/** Ends the names of a demo export's folder and report, which is all that tells it from a real one. */
export const DEMO_ENDING = '_demo';

export function isDemoExport({ folder, htmlPath }: HistoryEntry): boolean {
  // An entry that lost a field must not fail the export that looks for its predecessor.
  const folderPath = norm(folder).replace(/[\\/]+$/, '');
  return folderPath.endsWith(DEMO_ENDING) || String(htmlPath).endsWith(`${DEMO_ENDING}.html`);
}
