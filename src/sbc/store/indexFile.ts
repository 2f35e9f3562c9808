import { join } from 'node:path';
import { latestFirst } from '../../core/clock';
import { logger } from '../../core/log';
import { readStore, writeStore } from '../../core/storage/storeFile';
import { isRecord } from '../../core/values';
import { entryFor, type SbcIndexEntry } from './entry';
import { idsOnDisk, loadSbc, sbcFolder } from './resultFiles';

/** The last saved first. An index that cannot be read is made up for from the result files. Never fails. */
export function readIndex(): SbcIndexEntry[] {
  let failure: unknown;
  const stored = readStore(indexPath(), Array.isArray, (error) => {
    failure = error;
  });
  if (!failure) return (stored ?? []).filter(isEntry);

  logger.warn('[sbc] index kon niet gelezen worden', failure);
  const entries = recoveredEntries();
  // A file that is only locked still holds its links, so reading does not replace it.
  if (failure instanceof SyntaxError) repairIndex(entries);
  return entries;
}

export function writeIndex(entries: readonly SbcIndexEntry[]): void {
  writeStore(indexPath(), entries);
}

export function newestFirst(entries: readonly SbcIndexEntry[]): SbcIndexEntry[] {
  return entries.toSorted((left, right) => latestFirst(left.importedAt, right.importedAt));
}

function indexPath(): string {
  return join(sbcFolder(), 'index.json');
}

function isEntry(value: unknown): value is SbcIndexEntry {
  return isRecord(value) && typeof value.id === 'string';
}

function recoveredEntries(): SbcIndexEntry[] {
  const entries = idsOnDisk().flatMap((id): SbcIndexEntry[] => {
    const result = loadSbc(id);
    return result?.file && result.counts ? [{ ...entryFor(id, result), recovered: true }] : [];
  });
  return newestFirst(entries);
}

/** Spares every later read the loading of all results. */
function repairIndex(entries: readonly SbcIndexEntry[]): void {
  try {
    writeIndex(entries);
  } catch (error) {
    logger.warn('[sbc] index kon niet hersteld worden', error);
  }
}
