import { definedFields, newId } from '../../core/values';
import type { SbcImport } from '../record';
import { entryFor, type SbcIndexEntry } from './entry';
import { newestFirst, readIndex, writeIndex } from './indexFile';
import { loadSbc, removeResult, writeResult } from './resultFiles';

/** How many imports without a customer a save leaves. */
export const MAX_UNLINKED = 25;

export interface StoredSbc {
  readonly entry: SbcIndexEntry;
  readonly result: SbcImport;
}

/** Newest first; everything when no id is given. */
export function listSbc(profileId?: string): SbcIndexEntry[] {
  return newestFirst(readIndex().filter((entry) => !profileId || entry.profileId === profileId));
}

/** The customer's newest import that held a configuration and still loads. */
export function latestSbcFor(profileId: string): StoredSbc | undefined {
  for (const entry of listSbc()) {
    const result = entry.profileId === profileId && entry.status !== 'failed' && loadSbc(entry.id);
    if (result) return { entry, result };
  }
  return undefined;
}

/** Stores an import of any status. */
export function saveSbc(result: SbcImport, profileId?: string): SbcIndexEntry {
  const id = newId();
  writeResult(id, result);
  return addToIndex(entryFor(id, result), profileId);
}

/** Lists an import whose result file has been written, and drops the unlinked ones that were saved longest ago. */
export function addToIndex(written: SbcIndexEntry, profileId?: string): SbcIndexEntry {
  const entry = linkedTo(written, profileId || undefined);
  // A broken index recovers the new file too.
  const entries = [entry, ...readIndex().filter(({ id }) => id !== entry.id)];
  try {
    dropEntries(entries, entries.filter((other) => !other.profileId && !other.recovered).slice(MAX_UNLINKED));
  } catch (error) {
    removeResult(entry.id);
    throw error;
  }
  return entry;
}

/** Links an import to a customer, or to none. */
export function assignSbc(id: string, profileId?: string | null): SbcIndexEntry | undefined {
  const entries = readIndex();
  const stored = entries.find((entry) => entry.id === id);
  if (!stored) return undefined;
  const assigned = linkedTo(stored, profileId || undefined);
  writeIndex(entries.with(entries.indexOf(stored), assigned));
  return assigned;
}

export function deleteSbc(id: string): boolean {
  const entries = readIndex();
  const stored = entries.find((entry) => entry.id === id);
  if (!stored) return false;
  dropEntries(entries, [stored]);
  return true;
}

/** The customer's imports stay, without their link. */
export function unlinkProfile(profileId: string): void {
  const entries = readIndex();
  const isLinked = (entry: SbcIndexEntry) => entry.profileId === profileId;
  if (entries.some(isLinked)) writeIndex(entries.map((entry) => (isLinked(entry) ? linkedTo(entry) : entry)));
}

function linkedTo(entry: SbcIndexEntry, profileId?: string): SbcIndexEntry {
  const { id, profileId: _link, recovered: _mark, ...facts } = entry;
  return definedFields({ id, profileId, ...facts });
}

/** The index is written first: a failure in between leaves a spare file, never an entry without its result. */
function dropEntries(entries: readonly SbcIndexEntry[], dropped: readonly SbcIndexEntry[]): void {
  writeIndex(entries.filter((entry) => !dropped.includes(entry)));
  for (const { id } of dropped) removeResult(id);
}
