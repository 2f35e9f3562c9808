import { definedFields } from '../../core/values';
import type { SbcCounts, SbcImport, SbcStatus } from '../record';

/** What lists show of a stored import, and the customer that it is linked to. */
export interface SbcIndexEntry {
  readonly id: string;
  readonly profileId?: string;
  readonly importedAt: string;
  readonly fileName: string;
  readonly softwareVersion?: string;
  readonly board?: string;
  readonly status: SbcStatus;
  readonly counts: SbcCounts;
  /** Rebuilt after the index was lost: it may have been a customer's, so it is not cleared away as unlinked. */
  readonly recovered?: true;
}

/** Far more than a device writes. Megabytes here would slow down every list, and freeze the window that draws one. */
const LONGEST_FACT = 1000;

export function entryFor(id: string, result: SbcImport, profileId?: string): SbcIndexEntry {
  const { importedAt, file, softwareVersion, board, status, counts } = result;
  return definedFields({
    id,
    profileId: profileId || undefined,
    importedAt,
    fileName: file.fileName,
    softwareVersion: softwareVersion?.slice(0, LONGEST_FACT),
    board: board?.slice(0, LONGEST_FACT),
    status,
    counts,
  });
}
