/*
 * Reads the tables of a configuration one statement at a time, with the table in progress held in
 * `reading.openTable`. Opening puts an empty draft there, each statement is handed to the FORMAT
 * or the row reader together with that draft, and closing moves the result to `reading.tables`.
 * Opening overwrites the slot, so a table that is still open has to be closed first or its rows
 * are lost. Statements that cannot be parsed are masked and reported, and reading goes on after
 * them.
 */
import { definedFields } from '../../../core/values';
import { HEAVY } from '../../sizeBudget';
import { maskRestOfLine, maskUnread } from '../assignments';
import { type OpenTable, type Reading, sourceLine, warn } from '../reading';
import { placeAfter, readStatement, type SbcStatement } from '../statement';
import { foldTableName } from '../syntax';
import { readFormat } from './format';
import { readRow } from './rows';

export function openTable(reading: Reading, name: string, line: number): void {
  const foldedName = foldTableName(name);
  // A second table of the same name is reported but still opened, so both end up in
  // `reading.tables`.
  if (reading.tableNames.has(foldedName)) warn(reading, 'duplicate-table', line, name);
  reading.tableNames.add(foldedName);
  const section = reading.sections.at(-1)?.name;
  // Spent before the draft exists, so an import that is too large throws here. With a section name
  // of 10 characters this takes 10 * (80 + 10) = 900 from the budget.
  reading.budget.spend(HEAVY, section);
  reading.openTable = { name, foldedName, startLine: line, section, columns: [], rows: [], indexes: new Set() };
}

/** Does nothing when no table is open. */
export function closeTable(reading: Reading, endLine: number, hasEnd: boolean): void {
  if (!reading.openTable) return;
  const { name, columns, rows, startLine, section, format } = reading.openTable;
  if (!hasEnd) warn(reading, 'no-end-mark', startLine, name);
  // Spread last, so a table that never had a FORMAT line simply adds nothing.
  reading.tables.push(definedFields({ name, columns, rows, startLine, endLine, hasEnd, section, ...format }));
  reading.openTable = undefined;
}

export function readEndMark(reading: Reading, name: string, line: number): void {
  const table = reading.openTable;
  if (!table) warn(reading, 'end-without-start', line, name);
  else if (foldTableName(name) !== table.foldedName) warn(reading, 'end-mismatch', line, table.name, { found: name });
  // A mismatched name still closes the open table, and counts as its end.
  closeTable(reading, line, true);
}

/** Gives the last line that the statement took. */
export function readTableStatement(reading: Reading, table: OpenTable, line: number): number {
  const statement = readStatement(reading.lines, line, table.name);
  reading.budget.spend(HEAVY * statement.lineStarts.length, table.name);
  if (!statement.terminated) warn(reading, 'unterminated-statement', line, table.name);

  // `IPGroup 0 = "a"` gives the word `IPGroup` and the rest `0 = "a"`. Without a blank after the
  // first word nothing matches, and the statement is skipped.
  const [head = '', word = ''] = /^\s*(\S+)\s/.exec(statement.text) ?? [];
  const rest = statement.text.slice(head.length);
  const equals = rest.indexOf('=');
  if (word === '' || equals < 0) {
    skip(reading, table, statement);
    return statement.endLine;
  }
  reading.understood[line] = 1;
  if (/^format$/i.test(word)) {
    readFormat(reading, table, line, rest.slice(0, equals).trim(), rest.slice(equals + 1));
    maskUnread(reading, placeAfter(statement));
  } else {
    readRow(reading, table, statement, word, rest);
  }
  return statement.endLine;
}

function skip(reading: Reading, table: OpenTable, statement: SbcStatement): void {
  warn(reading, 'unparsable-line', statement.line, table.name);
  for (let line = statement.line; line <= statement.endLine; line++) {
    maskUnread(reading, { line, column: 0 });
    // What is left of a broken row still holds its values.
    const column = sourceLine(reading, line).search(/[",]/);
    if (column < 0) continue;
    // Put off until `afterwards` runs, so that a table added to `secretTables` further on still
    // counts. For `IPGroup 0 "a", b` the column is 10, that of the first quote.
    reading.afterwards.push(() => {
      if (reading.secretTables.has(table.foldedName)) maskRestOfLine(reading, { line, column });
    });
  }
}
