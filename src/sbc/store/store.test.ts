/*
 * Exercises the import store on real files: the tests save imports through its functions, then
 * check what these return, what the index lists and which files are left in the folder. Imports
 * get fixed times, so that order of time and order of saving can be told apart. Several tests
 * damage the index or a result file by hand, or block the writing of the index, before they call
 * the store again.
 */
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { describe, expect, test } from 'vitest';
import { importedText } from '../../../tests/support/sbc';
import { useUserData } from '../../../tests/support/stores/userData';
import { twoDigits } from '../../core/clock';
import { readIndex } from './indexFile';
import { loadSbc, sbcFolder } from './resultFiles';
import { assignSbc, deleteSbc, latestSbcFor, listSbc, MAX_UNLINKED, saveSbc, unlinkProfile } from './store';

const userData = useUserData();

const inStore = (name: string) => join(sbcFolder(), name);
const idsOf = (entries: readonly { id: string }[]) => entries.map(({ id }) => id);

/**
 * A higher minute means a newer import: importAt(2) has 09:02 as its time. The minute has to stay
 * below 60 to give a valid time.
 */
function importAt(minute: number, text = 'Name = 1') {
  return { ...importedText(text), importedAt: `2025-05-12T09:${twoDigits(minute)}:00.000Z` };
}

function saveMany(count: number, profileId?: string) {
  return Array.from({ length: count }, (_, minute) => saveSbc(importAt(minute), profileId));
}

test('imports are listed by their time, and can be linked, moved and deleted', () => {
  const result = importAt(2, ';Board: M800\nName = 1');
  const newer = saveSbc(result, 'acme');
  // Saved second but imported a minute earlier. The empty profile id counts as no customer.
  const older = saveSbc(importAt(1), '');

  expect(loadSbc(newer.id)).toEqual(result);
  expect(Object.keys(newer)).toEqual(['id', 'profileId', 'importedAt', 'fileName', 'board', 'status', 'counts']);
  // The index keeps the last saved in front, so older leads there, while listSbc sorts by time and
  // puts newer first.
  expect([readIndex(), listSbc(), listSbc('acme')]).toEqual([[older, newer], [newer, older], [newer]]);

  expect(assignSbc(older.id, 'globex')).toEqual({ ...older, profileId: 'globex' });
  unlinkProfile('acme');
  expect(listSbc().map(({ profileId }) => profileId)).toEqual([undefined, 'globex']);
  expect(assignSbc(older.id, null)).toStrictEqual(older);

  // The calls run from left to right: the first delete finds the entry, and the second delete and
  // the assignment no longer do.
  expect([deleteSbc(newer.id), deleteSbc(newer.id), assignSbc(newer.id, 'acme')]).toEqual([true, false, undefined]);
  expect(readdirSync(sbcFolder()).sort()).toEqual([`${older.id}.json`, 'index.json']);
});

test('a save drops the unlinked imports that were saved first, and never a linked one', () => {
  const [linked] = saveMany(1, 'acme');
  const [first, ...others] = saveMany(MAX_UNLINKED);
  // This is unlinked import number 26, one over the limit of 25. It has the same time as the first
  // one, so it is the order of saving that decides which of the two goes.
  const last = saveSbc(importAt(0));

  expect(readIndex()).toEqual([last, ...others.toReversed(), linked]);
  expect(readdirSync(sbcFolder())).not.toContain(`${first?.id}.json`);

  // Only a save applies the limit, so unlinking leaves 26 unlinked imports in place.
  unlinkProfile('acme');
  expect(listSbc()).toHaveLength(MAX_UNLINKED + 1);
});

test('a save whose index cannot be written deletes nothing and leaves nothing', () => {
  saveMany(MAX_UNLINKED);
  // A directory on this name makes the writing of the index fail. The save would also have dropped
  // the oldest import, so the unchanged folder shows both that nothing was removed before the
  // index was written and that the new result file was taken away again.
  mkdirSync(inStore('index.json.writing'));
  const before = readdirSync(sbcFolder());

  expect(() => saveSbc(importAt(59))).toThrow();
  expect(readdirSync(sbcFolder())).toEqual(before);
});

test("a customer's latest import is the newest that did not fail and still loads", () => {
  const good = saveSbc(importAt(1), 'acme');
  // The entry stays in the index without its file, so the search has to go on to the import of
  // minute 1.
  rmSync(inStore(`${saveSbc(importAt(2), 'acme').id}.json`));
  saveSbc(importAt(3, ''), 'acme');
  saveSbc(importAt(4), 'globex');
  saveSbc(importAt(5));

  expect(latestSbcFor('acme')).toEqual({ entry: good, result: importAt(1) });
  expect(latestSbcFor('')).toBeUndefined();
  expect(listSbc('acme').map(({ status }) => status)).toEqual(['failed', 'parsed', 'parsed']);
});

test.each(['{', 'null', '[]', '{"tables":[]}', '{"tables":{},"objects":{}}', '{"tables":[],"objects":[]}'])(
  'a result file that holds %s does not load',
  (content) => {
    const { id } = saveSbc(importAt(1));
    writeFileSync(inStore(`${id}.json`), content);
    expect(loadSbc(id)).toBeNull();
  },
);

test('a file that an earlier version could not read opens without its lines', () => {
  const unread = importAt(1, 'configure voip');
  // The extra warning, its count and the raw lines, which may hold a key, must all be gone after
  // loading.
  const { id } = saveSbc({
    ...unread,
    issues: [...unread.issues, { level: 'warning', code: 'unparsable-line', line: 1 }],
    counts: { ...unread.counts, warnings: 1 },
    sourceLines: ['auth-key "hush"'],
  });
  expect(loadSbc(id)).toEqual(unread);
});

test('overlong header values stay out of the index', () => {
  const long = 'x'.repeat(10_000);
  const { id } = saveSbc(importAt(1, `;Board: ${long}\n;Software Version: ${long}\nName = 1`));
  expect(JSON.stringify(readIndex())).not.toContain(long);
  expect(loadSbc(id)).toMatchObject({ board: long, softwareVersion: long });
});

test('an id reaches no file outside the folder', () => {
  saveSbc(importAt(1));
  userData.write('outside.json', importAt(2));
  expect(loadSbc('../outside')).toBeNull();
});

test('entries without an id are dropped', () => {
  const entry = saveSbc(importAt(1));
  writeFileSync(inStore('index.json'), JSON.stringify([null, 'text', { id: 7 }, entry]));
  expect(listSbc()).toEqual([entry]);
});

describe('a broken index', () => {
  test.each(['[{"id":', '{}'])('%s is kept aside and rebuilt from the results', (content) => {
    const [older, newer] = saveMany(2);
    // It has tables and an object of objects, but the rebuilt index must not list it.
    writeFileSync(inStore('stray.json'), '{"tables":[],"objects":{}}');
    writeFileSync(inStore('index.json'), content);

    // The result file is written before the index is read, so the rebuild finds this import too.
    // It must still come out once, and without the recovered mark.
    const saved = saveSbc(importAt(9));

    expect(readIndex()).toEqual([saved, { ...newer, recovered: true }, { ...older, recovered: true }]);
    const copies = readdirSync(sbcFolder()).filter((name) => name.startsWith('index.json.unreadable'));
    expect(copies.map((name) => readFileSync(inStore(name), 'utf8'))).toEqual([content]);
    expect(userData.log()).toContain('[WARN] [sbc] index kon niet gelezen worden');
  });

  test('gives entries that the limit leaves alone until they are assigned', () => {
    const [assigned = '', kept] = idsOf(saveMany(2, 'acme'));
    writeFileSync(inStore('index.json'), '');
    const later = saveMany(MAX_UNLINKED);
    // The two recovered entries do not count towards the limit, so all 25 later saves stay beside
    // them.
    expect(listSbc()).toHaveLength(MAX_UNLINKED + 2);

    // Assigning clears the mark even when no customer is given. The entry now counts as unlinked
    // number 26 and is the one saved longest ago, so the next save drops it, although that save is
    // itself linked; the other recovered entry stays.
    expect(assignSbc(assigned)).not.toHaveProperty('recovered');
    const linked = saveSbc(importAt(59), 'acme');
    expect(idsOf(readIndex())).toEqual([linked.id, ...idsOf(later.toReversed()), kept]);
  });
});
