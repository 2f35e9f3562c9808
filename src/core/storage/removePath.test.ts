/*
 * Checks that a folder is removed as far as possible, with an `unlinkSync` that can be made to
 * refuse a file as Windows does.
 */
import * as fs from 'node:fs';
import { join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';
import { useUserData } from '../../../tests/support/stores/userData';
import { removePath } from './removePath';

vi.mock('node:fs', async (importOriginal) => {
  const real = await importOriginal<typeof fs>();
  return { ...real, unlinkSync: vi.fn(real.unlinkSync) };
});

const userData = useUserData();
const held = (): never => {
  throw Object.assign(new Error('EBUSY: resource busy or locked'), { code: 'EBUSY' });
};

beforeEach(() => {
  // Brings back the real `unlinkSync`, so that a refusal does not reach the next test.
  vi.mocked(fs.unlinkSync).mockReset();
  for (const name of ['a.pdf', 'export.json']) userData.write(name, '');
});

test('a folder goes although a file is held for a moment, and what a link leads to stays', () => {
  fs.mkdirSync(userData.documents);
  fs.writeFileSync(join(userData.documents, 'mine.txt'), '');
  fs.symlinkSync(userData.documents, join(userData.folder, 'link'), 'junction');
  // The first pass leaves only the refused file and its folder; the second, 10 ms later, takes
  // those too.
  vi.mocked(fs.unlinkSync).mockImplementationOnce(held);

  removePath(userData.folder);

  expect(fs.readdirSync(userData.root, { recursive: true })).toEqual(['documents', join('documents', 'mine.txt')]);
  expect(() => removePath(userData.folder)).not.toThrow();
});

test('a file that stays open is reported, and is all that is left', async () => {
  const { unlinkSync } = await vi.importActual<typeof fs>('node:fs');
  // The imported `fs` is the mock, which would call itself here.
  vi.mocked(fs.unlinkSync).mockImplementation((path) => (String(path).endsWith('.pdf') ? held() : unlinkSync(path)));

  // Six pauses make seven tries. The other file goes in the first, as a failure does not end the
  // walk.
  expect(() => removePath(userData.folder)).toThrow('EBUSY');
  expect(fs.readdirSync(userData.folder)).toEqual(['a.pdf']);
});
