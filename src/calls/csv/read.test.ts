/*
 * Takes the CSV reader from bytes to table: encodings, refusals, the choice of separator, quoting
 * and the limits. `parseCsvBytes` is used where decoding matters, `parseCsvText` elsewhere. Bad
 * input is not expected to throw but to give issues, next to the rows that could be read.
 */
import { expect, test } from 'vitest';
import { looksBinary } from './decode';
import { detectDelimiter, parseCsvBytes, parseCsvText } from './read';
import { MAX_COLUMNS, MAX_FIELD } from './scanRows';

const utf16 = (text: string) => Buffer.from(text, 'utf16le');

// In the last case 0xe9 opens a three-byte UTF-8 sequence that the line feed breaks off, so strict
// decoding refuses it and windows-1252 reads "é€".
test.each([
  ['utf-8', false, Buffer.from('é€\n1')],
  ['utf-8', true, Buffer.from('\uFEFFé€\n1')],
  ['utf-16le', true, utf16('\uFEFFé€\n1')],
  ['utf-16be', true, utf16('\uFEFFé€\n1').swap16()],
  ['windows-1252', false, Buffer.from([0xe9, 0x80, 0x0a, 0x31])],
])('reads %s; byte-order mark: %s', (encoding, bom, bytes) => {
  expect(parseCsvBytes(bytes)).toMatchObject({ encoding, bom, headers: ['é€'], rows: [['1']], issues: [] });
});

// UTF-16 without a mark is valid UTF-8 here, full of NULs, and it is those that make it binary.
// After `sep=,` nothing is left to be a header.
test.each([
  ['empty-file', Buffer.from('\uFEFF \r\n\t')],
  ['binary-file', utf16('a,b\n1,2')],
  ['no-header', Buffer.from(' , \n1,2')],
  ['no-header', Buffer.from('sep=,\n')],
])('refuses with %s', (code, bytes) => {
  expect(parseCsvBytes(bytes)).toMatchObject({ headers: [], rows: [], issues: [{ level: 'error', code }] });
});

test('a text is binary when over a tenth of its head is control characters', () => {
  // Of 4096 characters, 409 controls give 4090 and pass, 410 give 4100 and do not. The NUL stands
  // just past the head, so it must not count.
  const withControls = (count: number) => `${'\u0001'.repeat(count).padEnd(4096, '\t\r\n')}\0`;
  expect([409, 410].map(withControls).map(looksBinary)).toEqual([false, true]);
});

// Commas on the second line do not count, a tie follows the fixed order, and a quoted line break
// does not end the first line.
test.each([
  ['a;b;c,d\n,,,', ';'],
  ['a;b,c', ','],
  ['a;b\tc', ';'],
  ['a\tb\tc;d', '\t'],
  ['"a,\n,b";c', ';'],
])('the separator of %j is %j', (text, delimiter) => {
  expect(detectDelimiter(text)).toBe(delimiter);
});

test.each([
  ['doubled quotes', 'a,b\n"x ""y"", z",""""', [['x "y", z', '"']], [2]],
  ['text after a quote, and a quote inside text', 'a,b\n"ab"cd,ab"cd', [['abcd', 'ab"cd']], [2]],
  [
    'line ends inside quotes',
    'a,b\r\n"1\r\n2\r3",4\r\n5,6\r\n',
    [
      ['1\r\n2\r3', '4'],
      ['5', '6'],
    ],
    [2, 4],
  ],
  [
    'empty lines and every line end',
    '\na,b\r 1 ,2\r\n\n""\n3,',
    [
      [' 1 ', '2'],
      ['3', ''],
    ],
    [3, 6],
  ],
  ['a separator line, which is not counted', 'SEP=;\r\na,x,y;b\r\n1,5;2', [['1,5', '2']], [2]],
  ['a separator line that names no known separator', 'sep=|\na|b', [['a|b']], [2]],
])('reads %s', (_, text, rows, rowNumbers) => {
  expect(parseCsvText(text)).toMatchObject({ rows, rowNumbers, issues: [] });
});

test('an open quote takes the rest of the text, and ragged rows are kept and counted', () => {
  expect(parseCsvText(' a , b \n1,2,3\n4,5\n"6,""\n7')).toMatchObject({
    headers: ['a', 'b'],
    rows: [['1', '2', '3'], ['4', '5'], ['6,"\n7']],
    issues: [
      { level: 'error', code: 'unterminated-quote', args: { line: 4 } },
      { level: 'warning', code: 'ragged-rows', args: { count: 2 } },
    ],
  });
});

// Empty lines do not use up the limit. In the last case scanning stops after the header and three
// rows, so the open quote is not reached, and the ragged third row is cut off before ragged rows
// are counted.
test.each([
  ['a\n1\n2', []],
  ['a\n1\n\n2\n\n', []],
  ['a\n1\n2\n3,3\n"', [{ level: 'error', code: 'too-many-rows', args: { max: 2 } }]],
])('with a limit of two rows, %j gives %j', (text, issues) => {
  expect(parseCsvText(text, { maxRows: 2 })).toMatchObject({ rows: [['1'], ['2']], rowNumbers: { length: 2 }, issues });
});

// 70,000 doubled quotes are cut at twice the limit, which undoubles to exactly `MAX_FIELD`. The
// cell `end` shows that reading goes on after the full cell, not after the cut.
test('overlong cells are cut without an issue', () => {
  const { rows, issues } = parseCsvText(`a,b,c\n${'x'.repeat(70_000)},"${'""'.repeat(70_000)}",end`);
  expect({ rows, issues }).toEqual({ rows: [['x'.repeat(MAX_FIELD), '"'.repeat(MAX_FIELD), 'end']], issues: [] });
});

test('overlong rows are cut, and the next row is still found', () => {
  const separators = ','.repeat(2 * MAX_COLUMNS);
  const { headers, rows, rowNumbers } = parseCsvText(`a${separators}\n${separators}"x\ny"\nlast`);
  expect([headers, ...rows].map((row) => row.length)).toEqual([MAX_COLUMNS, MAX_COLUMNS, 1]);
  expect(rowNumbers).toEqual([2, 4]);
});
