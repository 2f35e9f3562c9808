import { existsSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { profileHistoryDir } from '../../core/history/exportFolders';
import { listHistory } from '../../core/history/store';
import { logger } from '../../core/log';
import { explained } from '../../core/messages/explain';
import { mainT } from '../../core/messages/main';
import type { CustomerProfile } from '../../core/profiles/record';
import { userDataFolder } from '../../core/storage/folders';
import { replaceFile } from '../../core/storage/storeFile';
import { cleanupTemp } from '../../core/storage/tempFolder';
import { messageOf, slugify } from '../../core/text';
import { loadSnapshot, saveSnapshot, snapshotPath } from '../../snapshot/files';
import type { Snapshot } from '../../snapshot/record';
import { exportNames } from './names';

/** Stands beside a snapshot that the user has heard about. */
const TOLD = 'told';

/**
 * Keeps the snapshot on disk until `store` has put it into the history, as another collection would take another
 * sign-in. When that fails, the failure says where the snapshot is.
 */
export async function keepingSnapshot<Result>(
  profile: CustomerProfile,
  snapshot: Snapshot,
  store: () => Promise<Result>,
): Promise<Result> {
  const { stamp } = exportNames(profile, snapshot);
  const kept = keep(join(unsavedExportsFolder(), `${slugify(profile.name)}_${stamp}`), snapshot);
  try {
    const result = await store();
    if (kept) cleanupTemp(dirname(kept));
    return result;
  } catch (error) {
    logger.warn('Export kon niet bewaard worden', error);
    const path = kept ?? snapshotPath(join(profileHistoryDir(profile.id, profile.name), stamp));
    if (!existsSync(path)) throw error;
    throw new Error(mainT().exportNotStored(messageOf(explained(error)), path), { cause: error });
  }
}

/**
 * The snapshots that earlier runs could not store, each of them once. Removes the copies of those that were stored.
 * Not for a run that has begun an export.
 */
export function takeUntoldExports(): string[] {
  const folder = unsavedExportsFolder();
  try {
    const folders = existsSync(folder) ? readdirSync(folder).map((name) => join(folder, name)) : [];
    const copies = folders.filter((path) => existsSync(snapshotPath(path)));
    const stored = copies.filter(isStored);
    stored.forEach(cleanupTemp);
    const untold = copies.filter((path) => !stored.includes(path) && !existsSync(join(path, TOLD)));
    for (const path of untold) replaceFile(join(path, TOLD), '');
    return untold.map(snapshotPath);
  } catch (error) {
    logger.warn('Kon niet-bewaarde exports niet nakijken', error);
    return [];
  }
}

/**
 * A copy stays behind when a virus scanner holds it right after the storing, or the program is killed just then. It is
 * the only one when the stored file was cut short.
 */
function isStored(copy: string): boolean {
  const entry = listHistory().find(({ id }) => copy.endsWith(`_${String(id).slice(0, 8)}`));
  try {
    return entry !== undefined && loadSnapshot(entry.jsonPath).id === entry.id;
  } catch {
    return false;
  }
}

function unsavedExportsFolder(): string {
  return join(userDataFolder(), 'unsaved-exports');
}

/** Where it fails, the export can still be stored. */
function keep(folder: string, snapshot: Snapshot): string | undefined {
  try {
    return saveSnapshot(folder, snapshot);
  } catch (error) {
    logger.warn('Kon de opgehaalde gegevens niet vooraf bewaren', error);
    return undefined;
  }
}
