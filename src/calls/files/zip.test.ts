import { expect, test } from 'vitest';
import { type ZipItem, zipOf } from '../../../tests/support/calls/zip';
import { readZip, ZIP_LIMITS } from './zip';
import { ZipError } from './zipLayout';

const MEBIBYTE = 1024 * 1024;
const calls = { name: 'calls.csv', content: 'a,b\n1,2' };
const folders = (count: number) => Array.from({ length: count }, (_, at) => ({ name: `${at}/` }));

test('reads stored, deflated and empty entries, up to the limits', () => {
  const items = [
    { name: '..b/één.TXT', content: 'stored', method: 0 },
    { name: 'empty.json', content: '' },
    { name: 'dense.csv', content: 'x'.repeat(MEBIBYTE) },
  ];
  const entries = readZip(zipOf([...folders(197), ...items], 'c'.repeat(65_535)));
  const read = entries.flatMap(({ name, data }) => (data ? [{ name, content: Buffer.from(data).toString() }] : []));
  expect(read).toEqual(items.map(({ name, content }) => ({ name, content })));
});

test.each<[string, Partial<ZipItem>]>([
  ['directory', { name: '../up\\' }],
  ['unsafe-name', { name: '../calls.csv' }],
  ['unsafe-name', { name: 'a\\..\\calls.csv' }],
  ['unsafe-name', { name: '/calls.csv' }],
  ['unsafe-name', { name: 'C:calls.csv' }],
  ['unsafe-name', { name: 'a\tb.csv' }],
  ['unsafe-name', { name: `${'a'.repeat(257)}.csv` }],
  ['unsupported-type', { name: 'calls.exe', flags: 1 }],
  ['encrypted', { flags: 1 }],
  ['unsupported-compression', { method: 12 }],
  ['too-large', { size: 100 * MEBIBYTE + 1 }],
  ['ratio', { content: Buffer.alloc(2 * MEBIBYTE) }],
  ['inflate', { content: Buffer.alloc(2 * MEBIBYTE), size: 10 }],
  ['crc', { crc: 1 }],
  ['crc', { method: 0, size: 3 }],
])('skips an entry as %s and reads the next (%#)', (skipped, fault) => {
  const [first, next] = readZip(zipOf([{ ...calls, ...fault }, calls]));
  expect([first?.skipped, first?.data, next?.data]).toEqual([skipped, undefined, Buffer.from(calls.content)]);
});

test.each([
  ['not-zip', Buffer.from('PK,name\n')],
  ['corrupt', zipOf([calls]).subarray(0, -1)],
  ['corrupt', Buffer.concat([zipOf([calls]), Buffer.alloc(65_536)])],
  ['corrupt', zipOf([{ ...calls, localOffset: 1 }])],
  ['corrupt', zipOf([{ ...calls, compressedSize: 5000 }])],
  ['zip64', zipOf([{ name: 'folder/', size: 0xffffffff }])],
  ['too-many-entries', zipOf(folders(201))],
])('refuses an archive as %s (%#)', (reason, bytes) => {
  expect(() => readZip(bytes)).toThrow(expect.objectContaining({ reason }));
});

test('only the entries that are read count towards the total size', () => {
  const limits = { ...ZIP_LIMITS, maxTotalBytes: 2 * calls.content.length };
  expect(readZip(zipOf([calls, { ...calls, name: 'calls.xls' }, calls]), undefined, limits)).toHaveLength(3);
  expect(() => readZip(zipOf([calls, calls, calls]), undefined, limits)).toThrow(new ZipError('too-large'));
});
