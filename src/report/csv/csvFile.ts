import { join } from 'node:path';
import { BYTE_ORDER_MARK, inCsvQuotes, inertInnerCells, startsLikeFormula } from '../../core/csvText';
import { replaceFile } from '../../core/storage/storeFile';

export type CsvValue = string | number | boolean | null | undefined;

/** A phone number as people write it, or one with more behind it: an extension, or the next number of a list. */
const PHONE_NUMBER = /^(?:[+-][\d .()-]*$|\+\d+;)/;

/** One field. An apostrophe keeps a spreadsheet from running a text of the tenant as a formula. */
export function csvEscape(value: CsvValue): string {
  const text = inertInnerCells(String(value ?? ''));
  const inert = startsLikeFormula(text) && !PHONE_NUMBER.test(text) ? `'${text}` : text;
  return /[",\r\n]/.test(inert) ? inCsvQuotes(inert) : inert;
}

/** Answers the path of the file. */
export function writeCsv(
  folder: string,
  name: string,
  headers: readonly string[],
  rows: readonly (readonly CsvValue[])[],
): string {
  const path = join(folder, name);
  const lines = [headers, ...rows].map((row) => row.map(csvEscape).join(','));
  replaceFile(path, BYTE_ORDER_MARK + lines.join('\n'));
  return path;
}
