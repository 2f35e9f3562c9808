import { join } from 'node:path';
import { logger } from '../../core/log';
import { userDataFolder } from '../../core/storage/folders';
import { compactJsonPieces } from '../../core/storage/largeJson';
import { readLargeStore, removeStore, replaceFile } from '../../core/storage/storeFile';
import { errorKind } from '../../core/text';
import { type CallDataset, emptyDataset } from './record';
import { pruneDataset, RETENTION_DAYS } from './retention';
import { isDataset } from './shape';

/** The only line break of the file: one that was cut off is known by it without being parsed. */
export const DATASET_END = '\n';

export function safeId(id: string): string {
  return id.replace(/[^\w-]/g, '').slice(0, 80);
}

export function fileOf(profileId: string): string {
  return join(userDataFolder(), 'call-data', `${safeId(profileId)}.json`);
}

/** Empty when the file is missing or of no use; the next save then keeps such a file aside. */
export function loadDataset(profileId: string): CallDataset {
  const stored = readLargeStore(fileOf(profileId), isDataset, (error) =>
    logger.warn('[calls] dataset kon niet gelezen worden', errorKind(error)),
  );
  return stored ? { ...stored, profileId } : emptyDataset(profileId);
}

/** Answers what was written: the data set without what has aged out. */
export function saveDataset(dataset: CallDataset): CallDataset {
  const { dataset: pruned, removed } = pruneDataset(dataset, Date.now(), RETENTION_DAYS);
  replaceFile(fileOf(pruned.profileId), storedText(pruned));
  if (removed > 0) logger.info(`[calls] ${removed} rijen ouder dan ${RETENTION_DAYS} dagen opgeruimd`);
  return pruned;
}

function* storedText(dataset: CallDataset): Generator<string> {
  yield* compactJsonPieces(dataset);
  yield DATASET_END;
}

export function deleteDataset(profileId: string): void {
  removeStore(fileOf(profileId));
}
