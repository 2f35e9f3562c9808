import type { SnapshotComparison } from '../../snapshot/comparison/record';

export interface StudioPage {
  readonly htmlPath: string;
  /** The number of changes, when the page has a changes chapter. */
  readonly changes?: number;
}

export interface ComparisonResult {
  readonly diff: SnapshotComparison;
  /** The stand-alone page of the comparison. */
  readonly htmlPath: string;
}
