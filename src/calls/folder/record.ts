import type { CallDataset } from '../dataset/record';

export interface FolderScanSummary {
  /** The new files that were looked at, whatever became of them. */
  readonly scanned: number;
  readonly imported: number;
  readonly unchanged: number;
  readonly needsReview: number;
  readonly refused: number;
  /** Records added or updated. */
  readonly rows: number;
  readonly folderMissing: boolean;
}

export interface FolderScan {
  readonly dataset: CallDataset;
  readonly summary: FolderScanSummary;
}

export interface FolderStatus {
  readonly exists: boolean;
  readonly files: number;
  /** How many of the newest files no scan has settled yet. */
  readonly waiting: number;
}
