import { existsSync } from 'node:fs';
import { exportsThatCount, type HistoryEntry } from '../../core/history/record';
import { deleteHistoryEntry, getHistoryEntry, leftFilesBehind, listHistory } from '../../core/history/store';
import { getProfile, upsertProfile } from '../../core/profiles/store';
import { loadSnapshot } from '../../snapshot/files';
import type { Handlers } from '../bridge/handlers';
import { isSnapshotPath } from './acceptedPaths';

export const historyHandlers: Handlers<'listHistory' | 'loadSnapshot' | 'deleteHistory'> = {
  listHistory,
  loadSnapshot: (jsonPath) => (isSnapshotPath(jsonPath) && existsSync(jsonPath) ? loadSnapshot(jsonPath) : null),

  deleteHistory(id) {
    const entry = getHistoryEntry(id);
    const counted = entry && latestExport(entry.profileId)?.id === id;
    const deleted = deleteHistoryEntry(id);
    if (counted) recordLastExport(entry.profileId);
    return entry && leftFilesBehind(entry) ? 'filesLeft' : deleted;
  },
};

function latestExport(profileId: string): HistoryEntry | undefined {
  return exportsThatCount(listHistory(profileId))[0];
}

/** What the customer's profile tells of its last export is that of the newest one left. */
function recordLastExport(profileId: string): void {
  // An update for a deleted customer would bring it back, without a name.
  if (!getProfile(profileId)) return;
  const latest = latestExport(profileId);
  upsertProfile({
    id: profileId,
    lastExportAt: latest?.createdAt,
    lastExportStatus: latest && (latest.partial ? 'partial' : 'success'),
  });
}
