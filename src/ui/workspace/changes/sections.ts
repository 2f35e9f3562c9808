/*
 * Supplies the translated name of a report section and the grouping of changes by section, which
 * views use together for their headings and lists.
 */
import { groupBy } from '../../../core/collections';
import type { ReportSection } from '../../../core/settings/reportOptions';
import { entryOf } from '../../../core/values';
import type { SnapshotChange } from '../../../snapshot/comparison/record';
import { tr } from '../../shell/language/useT';

/**
 * A section without a translation keeps its raw name, so a heading is never blank for it.
 */
export function sectionName(section: string): string {
  return entryOf(tr().logic.sections, section) ?? section;
}

/** Each section stands where its first change does. */
export function changesBySection(changes: readonly SnapshotChange[]): [ReportSection, SnapshotChange[]][] {
  return [...groupBy(changes, ({ section }) => section)];
}
