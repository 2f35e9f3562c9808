import type { ReportSection } from '../../core/settings/reportOptions';

export type ChangeKind = 'added' | 'changed' | 'removed';

export interface SnapshotChange {
  readonly section: ReportSection;
  readonly kind: ChangeKind;
  /** As written; voice routes and policies carry the prefix "route:" or "policy:". */
  readonly identity: string;
  readonly label: string;
  /** Only for "changed": the readable differences, joined by "; ". */
  readonly details?: string;
}

/** A section that was not compared because one of its collectors failed. */
export interface SkippedSection {
  readonly section: ReportSection;
  readonly reason: string;
}

/** Left is the older snapshot, right the newer one. */
export interface SnapshotComparison {
  readonly leftId: string;
  readonly rightId: string;
  readonly leftDate: string;
  readonly rightDate: string;
  readonly customerName: string;
  readonly changes: readonly SnapshotChange[];
  readonly skipped: readonly SkippedSection[];
}
