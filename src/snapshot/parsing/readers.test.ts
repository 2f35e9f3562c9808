/*
 * Pins down how the readers treat loosely shaped values: which spelling wins, what counts as
 * blank, and how text, flags, numbers and call targets come out.
 */
import { expect, test } from 'vitest';
import { bool, displayStr, num, pick, stringifyTarget } from './readers';

// In the fourth row NAME is the first key that matches Name when case is ignored. Its null ends
// the search for that name, so the 'b' under name is never seen and Id gives 'a'.
test.each([
  ['the exact spelling before an earlier other one', { NAME: 'a', Name: 'b' }, 'b'],
  ['another spelling before the next name', { Id: 'a', name: 'b' }, 'b'],
  ['the next name after an empty value', { Name: '', Id: 'a' }, 'a'],
  ['only the first other spelling', { NAME: null, name: 'b', Id: 'a' }, 'a'],
  ['zero as a value', { Name: 0, Id: 'a' }, 0],
  ['nothing from what is no record', 'Name', undefined],
])('pick takes %s', (_, record, expected) => {
  expect(pick(record, 'Name', 'Id')).toBe(expected);
});

test.each([
  [['a', '', null, { Name: 'b' }, 8, false], 'a, b, 8, false'],
  [{ Id: 'id', DisplayName: '', Name: { Value: ' inner ' } }, ' inner '],
  [{ name: 'other spelling' }, ''],
])('displayStr of %j', (value, expected) => {
  expect(displayStr(value)).toBe(expected);
});

// Text is compared untrimmed for a flag, but Number ignores outer spaces. The record with a
// numeric valueOf would make Number throw, so num must turn records away first.
test.each([
  ['True', true, undefined],
  ['true ', false, undefined],
  [' 45 ', false, 45],
  [0, false, 0],
  [{ valueOf: 1, toString: 1 }, true, undefined],
  [null, undefined, undefined],
])('bool and num of %j', (Value, asBool, asNumber) => {
  expect([bool({ Value }, 'Value'), num({ Value }, 'Value')]).toEqual([asBool, asNumber]);
});

test.each([
  [{ Id: 'id', Uri: 'tel:+3291' }, 'tel:+3291'],
  [{ Name: [], ObjectId: 'id' }, 'id'],
  [7, '7'],
  [0, undefined],
])('stringifyTarget of %j', (target, expected) => {
  expect(stringifyTarget(target)).toBe(expected);
});
