/*
 * Checks single cells, where formula signs are made inert before quoting, and then a whole file.
 */
import { expect, test } from 'vitest';
import { csvCell, toCsv } from './write';

test.each([
  [undefined, ''],
  [false, 'false'],
  [-5, "'-5"],
  ['+3231234567', "'+3231234567"],
  ['=SUM(A1;A2)', `"'=SUM(A1;A2)"`],
  ['Ann;=A1\n=A2', `"Ann;'=A1\n'=A2"`],
  ['\r@x', `"'\r'@x"`],
  ['say "hi"', '"say ""hi"""'],
])('%j is written %j', (value, cell) => {
  expect(csvCell(value)).toBe(cell);
});

// The short row is not padded to the headers.
test('a file begins with a byte-order mark and ends every line', () => {
  expect(toCsv(['a', 'b'], [[0, 'x,y'], ['z']])).toBe('\uFEFFa,b\r\n0,"x,y"\r\nz\r\n');
});
