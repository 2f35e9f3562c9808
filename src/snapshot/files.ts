import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { HistoryEntry } from '../core/history/record';
import { listHistory } from '../core/history/store';
import { logger } from '../core/log';
import { mainT } from '../core/messages/main';
import { parseJson, writeStore } from '../core/storage/storeFile';
import type { Snapshot } from './record';

export function snapshotPath(folder: string): string {
  return join(folder, 'export.json');
}

/** Answers the path of the file. */
export function saveSnapshot(folder: string, snapshot: Snapshot): string {
  const jsonPath = snapshotPath(folder);
  writeStore(jsonPath, snapshot);
  return jsonPath;
}

/** Fails when the file is missing or holds no JSON, with the same words for the user. */
export function loadSnapshot(jsonPath: string): Snapshot {
  if (!existsSync(jsonPath)) throw new Error(mainT().snapshotMissing);
  const text = readFileSync(jsonPath, 'utf8');
  try {
    return parseJson(text) as Snapshot;
  } catch (cause) {
    throw new Error(mainT().snapshotMissing, { cause });
  }
}

/** The customer's newest snapshot that can still be read, among the exports that count. */
export function newestPreviousSnapshot(
  profileId: string,
  excludeId?: string,
  counts: (entry: HistoryEntry) => boolean = () => true,
): Snapshot | undefined {
  for (const entry of listHistory()) {
    if (entry.profileId !== profileId || entry.id === excludeId || !counts(entry) || !existsSync(entry.jsonPath))
      continue;
    try {
      return loadSnapshot(entry.jsonPath);
    } catch (error) {
      logger.warn('Kon vorige snapshot niet laden', error);
    }
  }
  return undefined;
}
