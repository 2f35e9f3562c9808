import { existsSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { profileHistoryDir } from '../../core/history/exportFolders';
import { logger } from '../../core/log';
import { explained } from '../../core/messages/explain';
import { mainT } from '../../core/messages/main';
import type { CustomerProfile } from '../../core/profiles/record';
import { userDataFolder } from '../../core/storage/folders';
import { replaceFile } from '../../core/storage/storeFile';
import { cleanupTemp } from '../../core/storage/tempFolder';
import { messageOf, slugify } from '../../core/text';
import { saveSnapshot, snapshotPath } from '../../snapshot/files';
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

/** The snapshots that earlier runs left behind, each of them once. Not for a run that has begun an export. */
export function takeUntoldExports(): string[] {
  const folder = unsavedExportsFolder();
  try {
    const exports = existsSync(folder) ? readdirSync(folder).map((name) => join(folder, name)) : [];
    const untold = exports.filter((path) => existsSync(snapshotPath(path)) && !existsSync(join(path, TOLD)));
    for (const path of untold) replaceFile(join(path, TOLD), '');
    return untold.map(snapshotPath);
  } catch (error) {
    logger.warn('Kon niet-bewaarde exports niet nakijken', error);
    return [];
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
