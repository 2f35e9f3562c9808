/*
 * Feeds short ini texts to the syntax parser and compares the header, sections, parameters, tables
 * and issues that it returns. The later cases go from telling a table from a section, through rows
 * and columns, to the warning or error for each kind of damage. Line numbers are part of what is
 * checked, and they count from 1.
 */
import { describe, expect, it } from 'vitest';
import { parseIniSyntax } from './parseIni';

const parse = (text: string) => parseIniSyntax(text.split('\n'));
const inTable = (body: string) => `[T]\nFORMAT T_Index = T_A, T_B;\n${body}\n[\\T]`;

describe('parseIniSyntax', () => {
  it('reads the header, sections and parameters', () => {
    // The key ends at the first colon, so the value keeps its own. The line with asterisks has no
    // valid key and the late comment follows a parameter: both count as comments but stay out of
    // the header.
    const result = parse(`; Up (days) : 3:12\n;** Ini: File\nA = 1\n;Late: x\n[ One ]\nB='x y'\nC = "\n[Two]`);
    expect(result).toMatchObject({ commentLines: 3, tables: [], issues: [] });
    expect(result.header).toEqual([{ key: 'Up (days)', value: '3:12', line: 1 }]);
    expect(result.sections).toEqual([
      { name: 'One', line: 5, paramCount: 2 },
      { name: 'Two', line: 8, paramCount: 0 },
    ]);
    // A lone quote is too short to be a quoted text, so it stays as the value. The parameter
    // before the first title belongs to no section and raises no section's count.
    expect(result.params).toEqual([
      { name: 'A', value: '1', quoted: false, line: 3, sensitive: false },
      { section: 'One', name: 'B', value: 'x y', quoted: true, line: 6, sensitive: false },
      { section: 'One', name: 'C', value: '"', quoted: false, line: 7, sensitive: false },
    ]);
  });

  it('goes on with a comment of the header on the indented lines after it', () => {
    // The line "d" belongs to a comment that gave no header entry, so it is not added to "Net". An
    // indented title still opens a section, and after it an indented line is no continuation but
    // an error of its own.
    const result = parse(';Net: a\n\tb: 1\n  c\n;** x\n\td\n;Version: 7\n [S]\n;e\n\tf');
    expect(result.header).toMatchObject([
      { key: 'Net', value: 'a b: 1 c' },
      { key: 'Version', value: '7' },
    ]);
    expect(result.issues).toMatchObject([{ code: 'unparsable-line', line: 9 }]);
  });

  // Equal quotes at both ends are not enough: a closing quote, a comma and the same quote again
  // make a list, which keeps its quotes. Another kind of quote inside does not.
  it.each([
    [`'pvc', 'afl', 'ae'`, false],
    [`"a" , "b"`, false],
    [`'a, b'`, true],
    [`"it's, 'so'"`, true],
  ])('takes the quotes off %s: %s', (written, quoted) => {
    const value = quoted ? written.slice(1, -1) : written;
    expect(parse(`A = ${written}`).params).toMatchObject([{ value, quoted }]);
  });

  // The title alone does not decide; the next statement does, past blank lines and comments and
  // regardless of case. The dot in the name must be taken literally, or "Tx" would pass for a row
  // of "T.".
  it.each([
    ['format i = A;', 1],
    ['t. 0 = a;', 1],
    ['\n; note\n[ \\ t. ]', 1],
    ['FORMATS = 1', 0],
    ['Tx 0 = a;', 0],
    ['[\\U]', 0],
  ])('tells a table from a section by %j', (next, tables) => {
    expect(parse(`[T.]\n${next}`).tables).toHaveLength(tables);
  });

  it('reads rows that run over several lines or lack their end', () => {
    const [table] = parse(`[S]\n${inTable('T 07 = "a;\nb",\n  2; note\nT x = ')}`).tables;
    expect(table).toMatchObject({ section: 'S', startLine: 2, endLine: 8, formatLine: 3, indexField: 'T_Index' });
    expect(table?.rows).toMatchObject([
      { index: '07', indexNum: 7, position: 0, line: 4, endLine: 6 },
      { index: 'x', indexNum: undefined, position: 1, line: 7, endLine: 7 },
    ]);
    // An empty place before the first comma is an empty cell, while a column that the row never
    // reaches is missing.
    expect(table?.rows.flatMap((row) => [...row.cells])).toMatchObject([
      ['a', { text: 'a;\nb', quoted: true, state: 'value', line: 4 }],
      ['b', { text: '2', quoted: false, state: 'value', line: 6 }],
      ['a', { state: 'empty' }],
      ['b', { state: 'missing-in-row' }],
    ]);
  });

  it('ends a table without end mark before the next title, or with the file', () => {
    expect(parse('[T]\nFORMAT i = A;\n\n[U]\nFORMAT i = A;\n').tables).toMatchObject([
      { endLine: 3, hasEnd: false },
      { endLine: 6, hasEnd: false },
    ]);
  });

  it('numbers the columns that repeat', () => {
    const [table] = parse('[T]\nFORMAT i = t_A, A#2, , a, T_A;').tables;
    // The table's prefix is dropped and case is ignored when names are compared. The nameless
    // column is left out, and "a" becomes a#3 because A#2 is already taken by a column of that
    // name.
    expect(table?.columns.map(({ key }) => key)).toEqual(['A', 'A#2', 'a#3', 'A#4']);
  });

  it.each([
    ['[T]\nT 0 = a;\nT 1 = b;\n[\\T]', { level: 'error', code: 'no-format', line: 1 }],
    ['[T]\nFORMAT i = A;', { code: 'no-end-mark', line: 1 }],
    ['[S]\nA=1\n[\\T]', { code: 'end-without-start', line: 3 }],
    ['[T]\nFORMAT i = A;\n[\\U]', { code: 'end-mismatch', line: 3, args: { found: 'U' } }],
    ['[t]\n[\\t]\n[T]\n[\\T]', { code: 'duplicate-table', line: 3 }],
    ['[T]\nFORMAT i = A, T_a;\n[\\T]', { code: 'format-duplicate-column', line: 2, args: { column: 'T_a' } }],
    [inTable('T 0 = 1, 2\nT 1 = 1, 2;'), { code: 'unterminated-statement', line: 3 }],
    [inTable('FORMAT i = C;'), { code: 'format-not-first', line: 3 }],
    [inTable('T0=1;'), { code: 'unparsable-line', line: 3 }],
    [inTable('U 0 = 1, 2;'), { code: 'row-table-mismatch', line: 3, args: { found: 'U' } }],
    [inTable('T = 1, 2;'), { code: 'row-bad-index', line: 3 }],
    [inTable('T 0 = 1, 2;\nT 0 = 1, 2;'), { code: 'duplicate-index', line: 4, args: { index: '0' } }],
    [inTable('T 0 = 1, "a"b;'), { code: 'unclosed-quote', line: 3 }],
    [inTable('T 0 = 1, 2,;'), { code: 'too-many-values', line: 3, args: { index: '0', expected: 2, found: 3 } }],
    [inTable('T 0 = ;'), { code: 'too-few-values', line: 3, args: { index: '0', expected: 2, found: 1 } }],
    ['A=1\n2B=1', { code: 'unparsable-line', line: 2, table: undefined }],
    ['A=1\n[S]\na=2', { code: 'duplicate-param', line: 3, table: undefined, args: { name: 'a', first: 1 } }],
  ])('reports what is wrong with %j', (text, issue) => {
    // Each case overrides only what differs from a warning in table T. The whole list is compared,
    // so one fault must not set off a second issue.
    expect(parse(text).issues).toEqual([{ level: 'warning', table: 'T', ...issue }]);
  });
});
