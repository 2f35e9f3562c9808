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
  const copyOf = (id: string) =>
    saveSnapshot(join(userData.folder, 'unsaved-exports', `Acme_20260302_${id.slice(0, 8)}`), snapshot({ id }));
  const store = (id: string) => storedExport(join(userData.root, id), snapshot({ id }));
  const copies = ['left over', 'told by mistake', 'lost its file', 'never stored'].map(copyOf);
  const [, told = '', lost = '', unsaved = ''] = copies;
  writeFileSync(join(dirname(told), 'told'), '');
  for (const id of ['left over', 'told by mistake']) store(id);
  rmSync(store('lost its file').jsonPath);

  expect(takeUntoldExports().sort()).toEqual([lost, unsaved]);
  expect(copies.filter(existsSync)).toEqual([lost, unsaved]);
  expect(takeUntoldExports()).toEqual([]);
});
