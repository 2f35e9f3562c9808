import { existsSync } from 'node:fs';
import { deleteHistoryEntry, listHistory } from '../../core/history/store';
import { loadSnapshot } from '../../snapshot/files';
import type { Handlers } from '../bridge/handlers';
import { isSnapshotPath } from './acceptedPaths';

export const historyHandlers: Handlers<'listHistory' | 'loadSnapshot' | 'deleteHistory'> = {
  listHistory,
  loadSnapshot: (jsonPath) => (isSnapshotPath(jsonPath) && existsSync(jsonPath) ? loadSnapshot(jsonPath) : null),
  deleteHistory: deleteHistoryEntry,
};
