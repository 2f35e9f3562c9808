/*
 * Drives the store functions against files in a test folder, with reads and renames that can be
 * made to fail as on Windows. Reading a broken or locked store marks its path, and the next write
 * consults that mark, so the order of reads and writes matters in these tests. What they look for
 * afterwards is the content of the store and the files left beside it.
 */
import * as fs from 'node:fs';
import { join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';
import { useUserData } from '../../../tests/support/stores/userData';
import { explained } from '../messages/explain';
import { readListStore, replaceFile, writeStore } from './storeFile';

// Linux has no file locks that refuse a read or a rename, so Windows' refusals are played.
vi.mock('node:fs', async (importOriginal) => {
  const real = await importOriginal<typeof fs>();
  return { ...real, readFileSync: vi.fn(real.readFileSync), renameSync: vi.fn(real.renameSync) };
});

const userData = useUserData();
const store = () => join(userData.folder, 'list.json');
const contentOf = (name: string) => fs.readFileSync(join(userData.folder, name), 'utf8');
/**
 * Finds both the `.writing` file and the `.unreadable-` copies, as each puts its suffix behind the
 * full name of the store.
 */
const filesBeside = () => fs.readdirSync(userData.folder).filter((name) => name.startsWith('list.json.'));
const held = (): never => {
  throw Object.assign(new Error('EBUSY: resource busy or locked'), { code: 'EBUSY' });
};

beforeEach(() => {
  vi.mocked(fs.readFileSync).mockReset();
  vi.mocked(fs.renameSync).mockReset();
});

test('a missing store reads as empty, and writing it leaves nothing but the store', () => {
  expect(readListStore(store())).toEqual([]);
  writeStore(store(), [{ name: 'Zoë' }]);
  expect(contentOf('list.json')).toBe('[\n  {\n    "name": "Zoë"\n  }\n]');
  expect(filesBeside()).toEqual([]);
});

test('a list edited by hand is read despite a byte-order mark and stray values', () => {
  userData.write('list.json', '\uFEFF[null, {"id": 1}, 2]');
  // The list has the right shape, so the store is not marked as unread; the values that are no
  // records are only filtered out.
  expect(readListStore(store())).toEqual([{ id: 1 }]);
});

test('each broken state of a store is kept aside once, when a write replaces it', () => {
  // The second is valid JSON but no list, so the shape check refuses it rather than the parser.
  const brokenStates = ['[{"id": 1}, {"i', '{"id": 1}', ''];
  for (const broken of brokenStates) {
    userData.write('list.json', broken);
    expect(readListStore(store())).toEqual([]);
    expect(contentOf('list.json')).toBe(broken);
    writeStore(store(), [{ id: 2 }]);
    writeStore(store(), [{ id: 3 }]);
  }
  // Six writes leave three copies: the first write after each broken read clears the mark, so the
  // second finds nothing to keep.
  expect(filesBeside().map(contentOf).sort()).toEqual(brokenStates.toSorted());
  expect(readListStore(store())).toEqual([{ id: 3 }]);
});

test('a store that was locked when it was read is not replaced until it can be kept aside', () => {
  userData.write('list.json', '[{"id":1}]');
  vi.mocked(fs.readFileSync).mockImplementation(held);
  expect(readListStore(store())).toEqual([]);
  // Because of the mark, the write reads the old bytes before it renames. That read is refused as
  // well, so the rename is never reached and the `.writing` file is discarded.
  expect(() => writeStore(store(), [])).toThrow('EBUSY');
  expect(filesBeside()).toEqual([]);

  vi.mocked(fs.readFileSync).mockReset();
  expect(readListStore(store())).toEqual([{ id: 1 }]);
  // The successful read did not clear the mark; only a replacement does. So this write still keeps
  // a copy, though the content was fine.
  writeStore(store(), []);
  expect(filesBeside().map(contentOf)).toEqual(['[{"id":1}]']);
});

test('a file that is held for a moment is read and replaced all the same', () => {
  userData.write('list.json', '[{"id":1}]');
  vi.mocked(fs.readFileSync).mockImplementationOnce(held);
  // Two refusals cost pauses of 10 and 20 ms, and the third rename succeeds.
  vi.mocked(fs.renameSync).mockImplementationOnce(held).mockImplementationOnce(held);
  writeStore(store(), [...readListStore(store()), { id: 2 }]);
  expect(readListStore(store())).toEqual([{ id: 1 }, { id: 2 }]);
  expect(filesBeside()).toEqual([]);
});

test('a file that stays open in another program is kept, and the user is told to close it', async () => {
  userData.write('settings.json', { language: 'en' });
  userData.write('list.json', '[]');
  vi.mocked(fs.renameSync).mockImplementation((_, dest) => {
    // `fileInUse` takes the name of the file from `dest`, so the error must carry it as a real one
    // from a rename does.
    throw Object.assign(new Error('EPERM: operation not permitted'), { code: 'EPERM', dest });
  });

  // `writeStore` throws at once; the async wrapper makes a rejection of that, which `catch` can
  // hand on.
  const failure = await (async () => writeStore(store(), [1]))().catch(explained);

  expect(failure).toHaveProperty('message', expect.stringContaining(`Cannot replace ${store()}. Close the file`));
  expect([contentOf('list.json'), filesBeside()]).toEqual(['[]', []]);
});

test('pieces are written in order, and a source that fails halfway leaves the old file', () => {
  function* failing() {
    yield '[9,';
    throw new Error('out of memory');
  }
  replaceFile(store(), ['[1,', '"é"', ']']);
  // The pieces are drawn while the `.writing` file is open, so "[9," is already in it when the
  // error comes. The rename comes after the last piece, which is why the store keeps its content.
  expect(() => replaceFile(store(), failing())).toThrow('out of memory');
  expect(contentOf('list.json')).toBe('[1,"é"]');
  expect(filesBeside()).toEqual([]);
});
