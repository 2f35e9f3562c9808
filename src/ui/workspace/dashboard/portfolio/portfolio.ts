import { groupBy } from '../../../../core/collections';
import { exportsThatCount, type HistoryEntry } from '../../../../core/history/record';
import { pct, sum } from '../../../../core/numbers';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { knownCounts, type SnapshotCounts } from '../../../../snapshot/counts';
import { exportsOf } from '../../../shell/store/history';
import { likeliestFirst } from '../../customers/listing';
import type { LatestExports } from '../../customers/status/useLatestExports';

const FEATURED_LIMIT = 6;

export interface PortfolioTotals {
  /** Like the numbers, absent when no customer's count is known. */
  readonly users: number | undefined;
  readonly assigned: number | undefined;
  readonly numbers: number | undefined;
  /** The share of the numbers that is assigned, in whole percent. */
  readonly utilisation: number | undefined;
}

/** Of the customers with a real export; demos fill it only while there is none. */
export function portfolio(latest: LatestExports): PortfolioTotals {
  const counts = exportsThatCount([...latest.values()]).map((entry) => entry.counts);
  function total(key: keyof SnapshotCounts): number | undefined {
    const known = counts.flatMap((of) => of[key] ?? []);
    return known.length > 0 || counts.length === 0 ? sum(known) : undefined;
  }
  const assigned = total('assignedNumbers');
  const numbers = total('phoneNumbers');
  const utilisation = numbers && pct(assigned ?? 0, numbers);
  return { users: total('users'), assigned, numbers, utilisation };
}

/** The change from every customer's last known count to its latest export, added up; null while nobody has both. */
export function portfolioDelta(history: readonly HistoryEntry[], key: keyof SnapshotCounts): number | null {
  let delta: number | null = null;
  for (const [profileId, entries] of groupBy(exportsThatCount(history), (entry) => entry.profileId)) {
    const [value, ...earlier] = exportsOf(profileId, entries).map((entry) => knownCounts(entry)[key]);
    const before = earlier.find((count) => count !== undefined);
    if (value === undefined || before === undefined) continue;
    delta = (delta ?? 0) + value - before;
  }
  return delta;
}

export function featuredCustomers(profiles: readonly CustomerProfile[]): CustomerProfile[] {
  return profiles.toSorted(likeliestFirst).slice(0, FEATURED_LIMIT);
}
