/*
 * Checks what happens to kept copies at the next start: a copy goes when its history entry leads
 * to a readable snapshot with the same id, and otherwise stays and is reported once.
 */
import { existsSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';
import { snapshot } from '../../../tests/support/records';
import { storedExport } from '../../../tests/support/stores/storedExport';
import { useUserData } from '../../../tests/support/stores/userData';
import { saveSnapshot } from '../../snapshot/files';
import { takeUntoldExports } from './unsavedExports';

const userData = useUserData();

test('a copy whose export is in the history goes without a word, and the others are told of once', () => {
  // The folder ends in the first eight characters of the id, by which isStored finds the entry:
  // 'cut short' gives `Acme_20260302_cut shor`.
  const copyOf = (id: string) =>
    saveSnapshot(join(userData.folder, 'unsaved-exports', `Acme_20260302_${id.slice(0, 8)}`), snapshot({ id }));
  const store = (id: string) => storedExport(join(userData.root, id), snapshot({ id }));
  const stored = ['left over', 'told by mistake'].map(copyOf);
  const others = ['lost its file', 'cut short', 'replaced', 'never stored'].map(copyOf);
  // The marker does not save this copy, as stored copies are removed before markers are looked at.
  writeFileSync(join(dirname(stored[1] ?? ''), 'told'), '');
  for (const id of ['left over', 'told by mistake']) store(id);
  rmSync(store('lost its file').jsonPath);
  writeFileSync(store('cut short').jsonPath, '{"id": "cut short", "us');
  writeFileSync(store('replaced').jsonPath, '{"id": "another"}');
  const history = userData.readJson('history.json') as object[];
  // An entry without an id must not stop the search. It is compared as `undefine`, which no copy
  // ends with.
  userData.write('history.json', [{ profileId: 'lost its id' }, ...history]);

  expect(takeUntoldExports().sort()).toEqual(others.sort());
  expect([...stored, ...others].filter(existsSync)).toEqual(others);
  expect(takeUntoldExports()).toEqual([]);
});
