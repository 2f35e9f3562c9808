import { oncePer } from '../../../../core/collections';
import type { HistoryEntry } from '../../../../core/history/record';
import { latestByProfile } from '../../../shell/store/history';
import { useStore } from '../../../shell/store/useStore';

export type LatestExports = ReadonlyMap<string, HistoryEntry>;

const latestIn = oncePer<readonly HistoryEntry[], LatestExports>(latestByProfile);

/** The newest export per profile id. However many rows ask, a history is gone through once. */
export function useLatestExports(): LatestExports {
  return useStore(({ history }) => latestIn(history));
}
