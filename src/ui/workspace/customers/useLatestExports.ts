import type { HistoryEntry } from '../../../core/history/record';
import { latestByProfile } from '../../shell/store/history';
import type { StoreFields } from '../../shell/store/state';
import { useStore } from '../../shell/store/useStore';

export type LatestExports = ReadonlyMap<string, HistoryEntry>;

const grouped = new WeakMap<readonly HistoryEntry[], LatestExports>();

function latestExports({ history }: StoreFields): LatestExports {
  const latest = grouped.get(history) ?? latestByProfile(history);
  grouped.set(history, latest);
  return latest;
}

/** The newest export per profile id. However many rows ask, a history is gone through once. */
export function useLatestExports(): LatestExports {
  return useStore(latestExports);
}
