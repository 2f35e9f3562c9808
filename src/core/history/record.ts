import type { KnownCounts } from '../../snapshot/counts';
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
  /** Empty for an entry that was stored without. */
  readonly counts: KnownCounts;
  /** Entries of older versions have none. */
  readonly health?: SeverityTally;
  readonly calls?: CallFilesSummary;
  /** The copy of the last PDF printed from this export. */
  readonly pdfPath?: string;
}

/** Ends the names of a demo export's folder and report, which is all that tells it from a real one. */
export const DEMO_ENDING = '_demo';

/** What places an export among the others. */
type Origin = Pick<HistoryEntry, 'profileId' | 'createdAt' | 'folder' | 'htmlPath'>;

export function isDemoExport({ folder, htmlPath }: Origin): boolean {
  // An entry that lost a field must not fail the export that looks for its predecessor.
  const folderPath = norm(folder).replace(/[\\/]+$/, '');
  return folderPath.endsWith(DEMO_ENDING) || String(htmlPath).endsWith(`${DEMO_ENDING}.html`);
}

/** A customer's real exports are counted and compared among themselves, and so are the demos. */
export function isSameSeries(one: Origin, other: Origin): boolean {
  return one.profileId === other.profileId && isDemoExport(one) === isDemoExport(other);
}

/** The newest export for which this holds is the entry's predecessor, with which it is compared. */
export function isEarlier(other: Origin, entry: Origin): boolean {
  return other.createdAt < entry.createdAt && isSameSeries(other, entry);
}

/** Of a customer's exports, those that speak for the customer: the demos only until there is a real one. */
export function exportsThatCount(exports: readonly HistoryEntry[]): readonly HistoryEntry[] {
  const real = exports.filter((entry) => !isDemoExport(entry));
  return real.length > 0 ? real : exports;
}
