/*
 * Checks which stored export counts as the previous snapshot, using real files and history entries
 * with some of the files damaged afterwards.
 */
import { rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { historyEntry } from '../../tests/support/stores/historyEntry';
import { useUserData } from '../../tests/support/stores/userData';
import { addHistoryEntry } from '../core/history/store';
import { newestPreviousSnapshot, saveSnapshot } from './files';
import type { Snapshot } from './record';

const userData = useUserData();

/**
 * The day must be a single digit, as it is pasted after a zero.
 */
function storeExport(id: string, day: number, profileId = 'acme'): string {
  const folder = join(userData.documents, id);
  addHistoryEntry(historyEntry(id, folder, { profileId, createdAt: `2025-03-0${day}T10:00:00.000Z` }));
  return saveSnapshot(folder, { id } as Snapshot);
}

test("the previous snapshot is the customer's newest that can be read", () => {
  // Stored before the older one, so that order of storing alone would give the wrong answer.
  storeExport('readable', 2);
  storeExport('older', 1);
  writeFileSync(storeExport('broken', 3), '{"id":');
  rmSync(storeExport('missing', 4));
  storeExport('current', 5);
  storeExport('theirs', 6, 'other');

  expect(newestPreviousSnapshot('acme')).toEqual({ id: 'current' });
  expect(newestPreviousSnapshot('acme', 'current')).toEqual({ id: 'readable' });
  expect(newestPreviousSnapshot('other', 'theirs')).toBeUndefined();
  // Only the second call gets as far as the broken file; the missing one is passed over without a
  // warning.
  expect(userData.log().match(/Kon vorige snapshot niet laden/g)).toHaveLength(1);
});
