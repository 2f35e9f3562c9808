/*
 * Checks how a stored cmdlet file becomes items or an error. Contents are written to a file in the
 * test's user data folder and read back, so decoding and trimming are covered as well as parsing.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { useUserData } from '../../../tests/support/stores/userData';
import { readCmdletFile } from './collectorFile';

const userData = useUserData();

function read(content: string) {
  userData.write('users.json', content);
  return readCmdletFile(userData.folder, 'users.json');
}

// Just a literal false for "ok" means failure, so 0 still yields its data. A single value becomes
// a list of one, while missing data and a bare null become an empty list.
test.each([
  ['\uFEFF{"ok":true,"data":[1,2]}\r\n', [1, 2]],
  ['{"ok":0,"data":{"Name":"a"}}', [{ Name: 'a' }]],
  ['{"ok":true}', []],
  ['[1,null]', [1, null]],
  ['{"data":1}', [{ data: 1 }]],
  ['null', []],
])('%j has items', (content, items) => {
  expect(read(content)).toEqual({ items });
});

// A byte-order mark with white space counts as empty. When "ok" is false the data is ignored, even
// if there is some.
test.each([
  ['\uFEFF \n', 'Lege output: users.json'],
  ['{"ok":false,"error":"Forbidden","data":[1]}', 'Forbidden'],
  ['{"ok":false}', 'Cmdlet failed'],
])('%j is an error', (content, error) => {
  expect(read(content)).toEqual({ items: [], error });
});

test('a file that is cut off is an error and is logged', () => {
  expect(read('{"ok":true,"data":[{"Na').error).toBe('JSON parse fout in users.json (mogelijk truncated)');
  expect(userData.log()).toContain('[WARN] JSON parse fout in users.json');
});

test('a file that cannot be opened is not passed off as missing', () => {
  // A folder with the name of the file exists but cannot be read as one, which sets this case
  // apart from a missing file.
  mkdirSync(join(userData.root, 'users.json'));
  expect(() => readCmdletFile(userData.root, 'users.json')).toThrow('EISDIR');
});
