import { listHistory } from '../../core/history/store';

/** The page may name only files that the back end told it about, or it could read any file of the user's. */
export function isSnapshotPath(path: string): boolean {
  return listHistory().some(({ jsonPath }) => jsonPath === path);
}
