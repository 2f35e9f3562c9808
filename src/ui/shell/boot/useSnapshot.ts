import { useEffect, useReducer } from 'react';
import type { Snapshot } from '../../../snapshot/record';

export interface SnapshotState {
  readonly snapshot: Snapshot | null;
  readonly loading: boolean;
  /** The file is gone or unreadable. Not so without a path. */
  readonly failed: boolean;
}

/** Snapshots by path for the life of the page; null for one that could not be loaded. */
export const cache = new Map<string, Snapshot | null>();

export function snapshotState(path?: string | null): SnapshotState {
  if (!path) return { snapshot: null, loading: false, failed: false };
  const answer = cache.get(path);
  return { snapshot: answer ?? null, loading: answer === undefined, failed: answer === null };
}

export async function loadIntoCache(path: string): Promise<void> {
  if (!cache.has(path)) cache.set(path, (await window.api.loadSnapshot(path).catch(() => null)) ?? null);
}

/** Reads the cache at every draw, so a late answer for an earlier path can never show. */
export function useSnapshot(path?: string | null): SnapshotState {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  const state = snapshotState(path);
  const missing = state.loading ? path : undefined;
  useEffect(() => {
    if (missing) void loadIntoCache(missing).then(redraw);
  }, [missing]);
  return state;
}
