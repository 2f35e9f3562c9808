/*
 * Selects the exports that pass the customer, status and search conditions together, keeping their
 * order. Without a `profileId` every customer passes.
 */
import type { HistoryEntry } from '../../../core/history/record';
import { norm } from '../../../core/text';

/**
 * The type of `status` is derived from this list, and the page draws its options from it in this
 * order.
 */
export const STATUS_FILTERS = ['all', 'full', 'partial'] as const;

export interface Filters {
  readonly search: string;
  readonly profileId?: string;
  readonly status: (typeof STATUS_FILTERS)[number];
}

export function filterHistory(
  history: readonly HistoryEntry[],
  { search, profileId, status }: Filters,
): HistoryEntry[] {
  // Blank input becomes an empty string, which every text includes. In the status test below, an
  // entry without `partial` counts as full.
  const text = norm(search);
  return history.filter(
    (entry) =>
      (!profileId || entry.profileId === profileId) &&
      (status === 'all' || Boolean(entry.partial) === (status === 'partial')) &&
      norm(`${entry.customerName} ${entry.tenantDomain ?? ''}`).includes(text),
  );
}
