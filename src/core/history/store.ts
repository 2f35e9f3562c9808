import { existsSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { latestFirst } from '../clock';
import { logger } from '../log';
import { exportsToKeep, loadSettings } from '../settings/store';
import { userDataFolder } from '../storage/folders';
import { removePath } from '../storage/removePath';
import { readListStore, writeStore } from '../storage/storeFile';
import { followMoves } from './movedExports';
import { type HistoryEntry, isSameSeries } from './record';
import { removeStudioPages } from './studioPages';

/** Newest first; all customers' entries when no id is given. */
export function listHistory(profileId?: string): HistoryEntry[] {
  return readHistory()
    .filter((entry) => !profileId || entry.profileId === profileId)
    .sort((left, right) => latestFirst(left.createdAt, right.createdAt));
}

export function getHistoryEntry(id: string): HistoryEntry | undefined {
  return readHistory().find((entry) => entry.id === id);
}

/** Records an export, and drops those of its series beyond the retention count with their folders. */
export function addHistoryEntry(entry: HistoryEntry): HistoryEntry {
  const entries = [entry, ...readHistory()];
  const pruned = entries.filter((other) => isSameSeries(other, entry)).slice(exportsToKeep());
  dropEntries(entries, pruned, 'Kon oude exportmap niet verwijderen');
  return entry;
}

export function updateHistoryEntry(id: string, patch: Partial<HistoryEntry>): void {
  const entries = readHistory();
  const stored = entries.find((entry) => entry.id === id);
  if (stored) writeStore(historyPath(), entries.with(entries.indexOf(stored), { ...stored, ...patch }));
}

export function deleteHistoryEntry(id: string): boolean {
  const entries = readHistory();
  const stored = entries.find((entry) => entry.id === id);
  if (!stored) return false;
  dropEntries(entries, [stored], 'Kon exportmap niet verwijderen');
  return true;
}

/** Takes up the present paths of exports that were moved. It looks for them on the disk, so not at every reading. */
export function followMovedExports(): void {
  const entries = readHistory();
  const followed = followMoves(entries, loadSettings().defaultExportFolder);
  if (followed.every((entry, place) => entry === entries[place])) return;
  try {
    writeStore(historyPath(), followed);
  } catch (error) {
    logger.warn('Kon verplaatste exports niet bijwerken', error);
  }
}

/** Whether files of an export that has left the history are still there: one that is open in a program can stay. */
export function leftFilesBehind(deleted: HistoryEntry): boolean {
  return isSpareFolder(deleted, readHistory()) && existsSync(deleted.folder);
}

function historyPath(): string {
  return join(userDataFolder(), 'history.json');
}

function readHistory(): HistoryEntry[] {
  return readListStore<HistoryEntry>(historyPath()).map((entry) => ({ ...entry, counts: entry.counts ?? {} }));
}

/** The list is written first: a failure in between leaves a spare folder, never an entry without its files. */
function dropEntries(entries: readonly HistoryEntry[], dropped: readonly HistoryEntry[], warning: string): void {
  const remaining = entries.filter((entry) => !dropped.includes(entry));
  writeStore(historyPath(), remaining);
  for (const entry of dropped) {
    removeStudioPages(entry.id);
    try {
      if (isSpareFolder(entry, remaining)) removePath(entry.folder);
    } catch (error) {
      logger.warn(warning, error);
    }
  }
}

/**
 * Whether no remaining entry needs the folder of a dropped one. The snapshot lies in the export's folder: an entry that
 * names any other, such as the whole export folder, is wrong.
 */
function isSpareFolder(dropped: HistoryEntry, remaining: readonly HistoryEntry[]): boolean {
  const { folder, jsonPath } = dropped;
  return namesFolder(dropped, dirname(jsonPath)) && !remaining.some((other) => namesFolder(other, folder));
}

/** Demo exports of one day share a folder, on Windows also after the customer's name changed its letter case. */
export function namesFolder(entry: HistoryEntry, folder: string): boolean {
  return Boolean(entry.folder) && relative(entry.folder, folder) === '';
}
