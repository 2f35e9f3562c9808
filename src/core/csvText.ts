/** Without it a spreadsheet on Windows does not take the file for UTF-8. */
export const BYTE_ORDER_MARK = '\uFEFF';

/** A spreadsheet would run such a cell, unless an apostrophe goes before it. */
export function startsLikeFormula(text: string): boolean {
  return /^[=@\t\r+-]/.test(text);
}

/**
 * A Belgian spreadsheet splits a line at ";", whatever our commas and quotes say, so what follows one is a cell too, and
 * what follows a line break begins a row. A phone number there stays as it is.
 */
export function inertInnerCells(text: string): string {
  return text.replace(/[;\r\n](?="*[=@\t\r+-])(?!\+\d+(?:[;\r\n]|$))/g, "$&'");
}

export function inCsvQuotes(text: string): string {
  return `"${text.replaceAll('"', '""')}"`;
}
