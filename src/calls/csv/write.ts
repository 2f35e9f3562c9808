import { inChunks } from '../../core/collections';
import { BYTE_ORDER_MARK, inCsvQuotes, inertInnerCells, startsLikeFormula } from '../../core/csvText';

const ROWS_PER_PIECE = 1000;

/** Unlike in the snapshot's CSV files, a phone number gets the apostrophe too: any caller can choose what it holds. */
export function csvCell(value: unknown): string {
  const text = String(value ?? '');
  const inert = startsLikeFormula(text) ? `'${text}` : text;
  return /[",;\r\n]/.test(inert) ? inCsvQuotes(inertInnerCells(inert)) : inert;
}

export function toCsv(headers: readonly string[], rows: readonly (readonly unknown[])[]): string {
  return [...csvPieces(headers, rows)].join('');
}

/** The same text in pieces, for a file that is too long to be one string. */
export function* csvPieces(headers: readonly string[], rows: readonly (readonly unknown[])[]): Generator<string> {
  yield BYTE_ORDER_MARK + csvLine(headers);
  for (const chunk of inChunks(rows, ROWS_PER_PIECE)) yield chunk.map(csvLine).join('');
}

function csvLine(cells: readonly unknown[]): string {
  return `${cells.map(csvCell).join(',')}\r\n`;
}
