/*
 * Narrows a list of changes by kind, section and search text, which must all match. 'all' and an
 * empty search switch their condition off, as `NO_FILTER` does for the three together.
 */
import type { ReportSection } from '../../../core/settings/reportOptions';
import { norm } from '../../../core/text';
import type { ChangeKind, SnapshotChange } from '../../../snapshot/comparison/record';

export interface ChangeFilter {
  readonly kind: ChangeKind | 'all';
  readonly section: ReportSection | 'all';
  readonly search: string;
}

export const NO_FILTER: ChangeFilter = { kind: 'all', section: 'all', search: '' };

export function filterChanges(changes: readonly SnapshotChange[], filter: ChangeFilter): SnapshotChange[] {
  // Normalised once, before the loop. The text of a change is lowercased to match, so '  aNN '
  // finds 'Ann'.
  const search = norm(filter.search);
  return changes.filter(
    ({ kind, section, label, identity, details = '' }) =>
      (filter.kind === 'all' || filter.kind === kind) &&
      (filter.section === 'all' || filter.section === section) &&
      (!search || `${label} ${identity} ${details}`.toLowerCase().includes(search)),
  );
}
