import { oncePer } from '../../../../core/collections';
import type { HistoryEntry } from '../../../../core/history/record';
import { lastKnownByProfile, latestByProfile } from '../../../shell/store/history';
import { useStore } from '../../../shell/store/useStore';

export type LatestExports = ReadonlyMap<string, HistoryEntry>;

const latestIn = oncePer<readonly HistoryEntry[], LatestExports>(latestByProfile);
const lastKnownIn = oncePer<readonly HistoryEntry[], LatestExports>(lastKnownByProfile);

/** The newest export per profile id. However many rows ask, a history is gone through once. */
export function useLatestExports(): LatestExports {
  return useStore(({ history }) => latestIn(history));
}

/** The same, with the counts that tell how large each customer is, also after a partial export. */
export function useLastKnownExports(): LatestExports {
  return useStore(({ history }) => lastKnownIn(history));
}
