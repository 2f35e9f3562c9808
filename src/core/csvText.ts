/** Without it a spreadsheet on Windows does not take the file for UTF-8. */
export const BYTE_ORDER_MARK = '\uFEFF';

/** A spreadsheet would run such a cell, unless an apostrophe goes before it. */
export function startsLikeFormula(text: string): boolean {
  return /^[=@\t\r+-]/.test(text);
}

export function inCsvQuotes(text: string): string {
  return `"${text.replaceAll('"', '""')}"`;
}
