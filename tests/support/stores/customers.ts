import { DAY_MS } from '../../../src/core/clock';
import type { HistoryEntry } from '../../../src/core/history/record';
import type { CustomerProfile } from '../../../src/core/profiles/record';
import type { SnapshotCounts } from '../../../src/snapshot/counts';
import { historyEntry } from './historyEntry';

export function daysAgo(days: number): string {
  return new Date(Date.now() - days * DAY_MS).toISOString();
}

/** A profile whose id is its name. */
export function customer(name: string, fields: Partial<CustomerProfile> = {}): CustomerProfile {
  const createdAt = '2025-01-01T00:00:00.000Z';
  return { id: name, name, createdAt, updatedAt: createdAt, ...fields };
}

/** The fields of a profile whose last export is that old. An imported profile can hold any status. */
export function lastExport(days: number, status?: string): Partial<CustomerProfile> {
  return { lastExportAt: daysAgo(days), lastExportStatus: status as CustomerProfile['lastExportStatus'] };
}

/** A history entry of that customer; counts that are not given are 0. Writes nothing. */
export function exportOf(
  profileId: string,
  days: number,
  counts: Partial<SnapshotCounts> = {},
  fields: Partial<HistoryEntry> = {},
): HistoryEntry {
  const id = `${profileId}-${days}`;
  const entry = historyEntry(id, id, { profileId, customerName: profileId, createdAt: daysAgo(days), ...fields });
  return { ...entry, counts: { ...entry.counts, ...counts } };
}
