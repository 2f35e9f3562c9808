import { join } from 'node:path';
import { expect, test } from 'vitest';
import { historyEntry } from '../../../tests/support/stores/historyEntry';
import { useUserData } from '../../../tests/support/stores/userData';
import { addHistoryEntry } from '../../core/history/store';
import { historyHandlers } from './history';

const userData = useUserData();

test("the page can load a history entry's snapshot and no other file", () => {
  const { jsonPath } = addHistoryEntry(historyEntry('a', userData.folder));
  expect(historyHandlers.loadSnapshot(jsonPath)).toBeNull();

  userData.write('export.json', { id: 'a' });
  expect(historyHandlers.loadSnapshot(jsonPath)).toEqual({ id: 'a' });
  expect(historyHandlers.loadSnapshot(join(userData.folder, 'history.json'))).toBeNull();

  userData.write('export.json', '{"id":');
  expect(() => historyHandlers.loadSnapshot(jsonPath)).toThrow(SyntaxError);
});
