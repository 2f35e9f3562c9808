import { DAY_MS, latestFirst } from '../../../core/clock';
import { groupBy } from '../../../core/collections';
import { exportsThatCount, type HistoryEntry, isEarlier } from '../../../core/history/record';
import { type KnownCounts, knownCounts } from '../../../snapshot/counts';

/** A last export is stale when it is more than this many days old. */
export const STALE_DAYS = 30;

/** The age in fractional days; infinite when there is no time. */
export function daysSince(iso?: string | null, now: number | Date = Date.now()): number {
  return iso ? (Number(now) - Date.parse(iso)) / DAY_MS : Infinity;
}

/** The export that each customer's figures come from. */
export function latestByProfile(history: readonly HistoryEntry[]): Map<string, HistoryEntry> {
  const latest = new Map<string, HistoryEntry>();
  for (const [profileId, exports] of groupBy(history, (entry) => entry.profileId)) {
    const newest = latestOf(profileId, exports);
    if (newest) latest.set(profileId, newest);
  }
  return latest;
}

/** The same, with each count from the last export that could tell it. */
export function lastKnownByProfile(history: readonly HistoryEntry[]): Map<string, HistoryEntry> {
  const known = new Map<string, HistoryEntry>();
  for (const [profileId, entries] of groupBy(history, (entry) => entry.profileId)) {
    const exports = exportsThatCount(exportsOf(profileId, entries));
    const counts: KnownCounts = Object.assign({}, ...exports.map(knownCounts).reverse());
    if (exports[0]) known.set(profileId, { ...exports[0], counts });
  }
  return known;
}

export function latestOf(profileId: string, history: readonly HistoryEntry[]): HistoryEntry | undefined {
  return exportsThatCount(exportsOf(profileId, history))[0];
}

/** Newest first. */
export function exportsOf(profileId: string, history: readonly HistoryEntry[]): HistoryEntry[] {
  return history
    .filter((entry) => entry.profileId === profileId)
    .sort((left, right) => latestFirst(left.createdAt, right.createdAt));
}

export function previousExport(entry: HistoryEntry, history: readonly HistoryEntry[]): HistoryEntry | undefined {
  return exportsOf(entry.profileId, history).find((other) => isEarlier(other, entry));
}

/** What the entry's counts are held against. One that is not known on either side is no change. */
export function countsBefore(entry: HistoryEntry, previous: HistoryEntry = entry): KnownCounts {
  const now = knownCounts(entry);
  const before = Object.entries(knownCounts(previous)).filter(([key]) => Object.hasOwn(now, key));
  return { ...entry.counts, ...Object.fromEntries(before) };
}

/** The number of exports per seven days, oldest first; the last seven end now. */
export function weeklyExports(history: readonly HistoryEntry[], weeks = 12, now: number | Date = Date.now()): number[] {
  const counts = new Array<number>(weeks).fill(0);
  for (const { createdAt } of history) {
    const position = weeks - 1 - Math.floor(daysSince(createdAt, now) / 7);
    const count = counts[position];
    if (count !== undefined) counts[position] = count + 1;
  }
  return counts;
}
