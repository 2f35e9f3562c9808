/*
 * Boils an import or a peer down to what fits on an overview: tables by category, the first
 * findings and a peer's addresses on one line. The functions share no state and don't call one
 * another. Each takes just the fields it needs out of its argument and returns a new value.
 */
import { groupBy } from '../../../core/collections';
import { hostAndPort } from '../../../sbc/peers/addresses';
import type { SbcPeer } from '../../../sbc/peers/peers';
import type { SbcCategory, SbcImport, SbcIssue, SbcTableSummary } from '../../../sbc/record';

export const CATEGORY_ORDER: readonly SbcCategory[] = [
  'network',
  'signaling',
  'proxy',
  'ipgroup',
  'routing',
  'media',
  'manipulation',
  'security',
  'other',
];

const TOP_FINDINGS = 5;
/** More than fit on the line. */
const LINE_ADDRESSES = 50;

export interface TableGroup {
  /** "other" holds the tables that the catalogue does not know. */
  readonly category: SbcCategory;
  readonly tables: readonly SbcTableSummary[];
}

export function tableGroups({ tables }: SbcImport): TableGroup[] {
  // A table that is not known goes to "other" even if it carries another category.
  const byCategory = groupBy(tables, ({ known, category }) => (known ? category : 'other'));
  // Groups come in the order of CATEGORY_ORDER, not of the file, and empty ones are left out. A
  // category must be in that list for its tables to appear at all.
  return CATEGORY_ORDER.flatMap((category) => {
    const members = byCategory.get(category);
    return members ? [{ category, tables: members }] : [];
  });
}

export function topFindings({ issues }: SbcImport): SbcIssue[] {
  // Filters before it cuts: after three notes and six warnings, five warnings come back. The order
  // of the issues is kept, without sorting by level.
  return issues.filter(({ level }) => level !== 'info').slice(0, TOP_FINDINGS);
}

export function addressLine({ addresses }: SbcPeer): string {
  return addresses
    .slice(0, LINE_ADDRESSES)
    .map((address) => [hostAndPort(address), address.transportLabel].filter(Boolean).join(' '))
    .join('  ·  ');
}
