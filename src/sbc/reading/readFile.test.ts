/*
 * Checks how bytes become lines: the encoding chosen, the line endings reported, and the two
 * inputs that give an issue, a zero byte early on and an empty text.
 */
import { describe, expect, it } from 'vitest';
import { readSbcFile } from './readFile';

/**
 * Latin1 turns each character into one byte, so the escapes in the cases are the very bytes of the
 * file.
 */
const read = (bytes: string) => readSbcFile(Buffer.from(bytes, 'latin1'), 'a.ini');

describe('readSbcFile', () => {
  it.each([
    ['\xef\xbb\xbf\xc3\xa9', 'utf-8', 'é'],
    ['\xff\xfea\0\xac\x20', 'utf-16le', 'a€'],
    ['\xe9\x80\x81\x92\x9f', 'latin1', 'é€\u0081’Ÿ'],
  ])('decodes %j as %s', (bytes, encoding, line) => {
    expect(read(bytes)).toMatchObject({ file: { size: bytes.length, encoding, lines: [line] }, issues: [] });
  });

  it.each([
    ['a', 'none', ['a']],
    ['a\r\n', 'crlf', ['a']],
    ['a\rb', 'cr', ['a', 'b']],
    ['a\n\n', 'lf', ['a', '']],
    ['a\r\nb\n', 'mixed', ['a', 'b']],
  ])('splits %j', (bytes, lineEndings, lines) => {
    expect(read(bytes).file).toMatchObject({ lineEndings, lines });
  });

  it('refuses a zero byte among the first 8,192', () => {
    // The zero byte stands at offset 8191, the last one tested; one place further it passes.
    expect(read(`${'a'.repeat(8191)}\0`)).toMatchObject({ file: { lines: [] }, issues: [{ code: 'binary-file' }] });
    expect(read(`${'a'.repeat(8192)}\0`).issues).toEqual([]);
  });

  it('takes a byte-order mark alone as an empty file', () => {
    expect(read('\xef\xbb\xbf')).toMatchObject({ file: { lines: [''] }, issues: [{ code: 'empty-file' }] });
  });
});
