/*
 * Follows the state of a path from loading to its outcome: a snapshot, an answer of null or a
 * rejected request.
 */
import { expect, test } from 'vitest';
import { useUiPage } from '../../../../tests/support/uiPage';
import { loadIntoCache, snapshotState } from './useSnapshot';

const { api } = useUiPage();

// Each case has its own path, because the cache is shared by the whole module.
test.each([
  { path: 'kept.json', answer: async () => ({ id: 'one' }), snapshot: { id: 'one' }, failed: false },
  { path: 'gone.json', answer: async () => null, snapshot: null, failed: true },
  { path: 'broken.json', answer: () => Promise.reject(new Error('No JSON')), snapshot: null, failed: true },
])('$path is asked for once, and loading ends with the answer', async ({ path, answer, ...outcome }) => {
  api.loadSnapshot.mockImplementation(answer);
  expect(snapshotState(path)).toEqual({ snapshot: null, loading: true, failed: false });
  await loadIntoCache(path);
  // Finds the entry of the first call. A null counts as one too, so a failed load is not asked for
  // again.
  await loadIntoCache(path);
  expect(snapshotState(path)).toEqual({ ...outcome, loading: false });
  expect(api.loadSnapshot).toHaveBeenCalledOnce();
});

test('no path is neither loading nor a failure', () => {
  expect(snapshotState(undefined)).toEqual({ snapshot: null, loading: false, failed: false });
});
