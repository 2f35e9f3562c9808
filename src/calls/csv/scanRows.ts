import { remembered } from '../journeys/remembered';
import { cellCutter } from './cellCutter';

/** The most code units that a cell keeps. */
export const MAX_FIELD = 65_536;
/** The most cells that a row keeps: the width of a spreadsheet. A line of separators could else fill the memory. */
export const MAX_COLUMNS = 16_384;

export interface ScannedRows {
  readonly rows: string[][];
  /** For each row, the line on which it begins. */
  readonly lines: number[];
  /** Where the row begins whose quote is never closed. */
  readonly openQuoteLine?: number;
}

const QUOTE = 0x22;

/** Splits a text into at most `limit` rows of cells. Empty lines are counted but not kept. */
export function scanRows(text: string, delimiter: string, limit: number): ScannedRows {
  const delimiterCode = delimiter.charCodeAt(0);
  const nextDelimiter = finder(text, delimiter);
  const nextFeed = finder(text, '\n');
  const nextReturn = finder(text, '\r');
  const cut = cellCutter(text);
  const undoubled = remembered((inner) => inner.replaceAll('""', '"'));
  const rows: string[][] = [];
  const lines: number[] = [];
  const cells: string[] = [];
  let at = 0;
  let line = 1;
  let quoteOpen = false;

  function readQuoted(): string {
    const start = at + 1;
    const firstQuote = text.indexOf('"', start);
    let end = firstQuote;
    while (end >= 0 && text.charCodeAt(end + 1) === QUOTE) end = text.indexOf('"', end + 2);
    quoteOpen = end < 0;
    at = quoteOpen ? text.length : end + 1;
    for (let feed = nextFeed(start); feed < at; feed = nextFeed(feed + 1)) line++;
    // Twice the limit is enough to fill a cell, even with nothing but doubled quotes.
    const inner = cut(start, Math.min(quoteOpen ? at : end, start + 2 * MAX_FIELD));
    return end === firstQuote ? inner : undoubled(inner);
  }

  function readRow(): string[] {
    let lineEnd = -1;
    let count = 0;
    do {
      const quoted = text.charCodeAt(at) === QUOTE ? readQuoted() : '';
      if (lineEnd < at) lineEnd = Math.min(nextFeed(at), nextReturn(at));
      const end = text.charCodeAt(at) === delimiterCode ? at : Math.min(nextDelimiter(at), lineEnd);
      const cell = end === at ? quoted : quoted + cut(at, end);
      if (count < MAX_COLUMNS) cells[count++] = cell.length > MAX_FIELD ? cell.slice(0, MAX_FIELD) : cell;
      at = end + 1;
    } while (at <= lineEnd);
    if (text.startsWith('\r\n', lineEnd)) at++;
    line++;
    // A copy has no spare room, which a list that grew cell by cell has.
    return cells.slice(0, count);
  }

  while (at < text.length && rows.length < limit) {
    const rowLine = line;
    const row = readRow();
    if (row.length > 1 || row[0] !== '') {
      rows.push(row);
      lines.push(rowLine);
    }
    if (quoteOpen) return { rows, lines, openQuoteLine: rowLine };
  }
  return { rows, lines };
}

/** Finds the next place of a character, else the text's end. It only moves forward, so no stretch is searched twice. */
function finder(text: string, character: string): (from: number) => number {
  let found = -1;
  return (from) => {
    if (found < from) {
      found = text.indexOf(character, from);
      if (found < 0) found = text.length;
    }
    return found;
  };
}
