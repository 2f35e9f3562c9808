import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { profileHistoryDir } from '../../core/history/exportFolders';
import { logger } from '../../core/log';
import { explained } from '../../core/messages/explain';
import { mainT } from '../../core/messages/main';
import type { CustomerProfile } from '../../core/profiles/record';
import { userDataFolder } from '../../core/storage/folders';
import { messageOf } from '../../core/text';
import { saveSnapshot, snapshotPath } from '../../snapshot/files';
import type { Snapshot } from '../../snapshot/record';
import { exportNames } from './names';

/**
 * For an export that could not be stored: answers the failure to report, which says where the snapshot is. Another
 * collection would take another sign-in.
 */
export function keepingSnapshot(profile: CustomerProfile, snapshot: Snapshot, failure: unknown): unknown {
  logger.warn('Export kon niet bewaard worden', failure);
  const { stamp } = exportNames(profile, snapshot);
  const stored = snapshotPath(join(profileHistoryDir(profile.id, profile.name), stamp));
  try {
    const path = existsSync(stored) ? stored : saveSnapshot(join(userDataFolder(), 'unsaved-exports', stamp), snapshot);
    return new Error(mainT().exportNotStored(messageOf(explained(failure)), path), { cause: failure });
  } catch {
    return failure;
  }
}
