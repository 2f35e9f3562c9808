/*
 * Recognises a report of totals by its headers and words the error that refuses it, naming those
 * columns.
 */
import { headerKey } from '../csv/headerKey';
import type { ImportIssue } from '../issue';

/** The keys of headers that only a report of totals has. */
export const AGGREGATE_HEADERS: readonly RegExp[] = [
  /^call count$/,
  /^calls answered$/,
  /^total ?call ?count$/,
  /^incoming calls$/,
  /^average\b/,
  /^avg\b/,
  /^total call duration\b/,
  /^pstn ?total ?minutes$/,
  /^mm-dd$/,
  /^start hour$/,
  /^calls contained$/,
  /^percent contained$/,
];

export function aggregateHeaders(headers: readonly string[]): string[] {
  // Gives the headers back as the file spells them, since only the test uses the key. "Averages"
  // passes, because `\b` wants the word to end after "average".
  return headers.filter((header) => {
    const key = headerKey(header);
    return AGGREGATE_HEADERS.some((pattern) => pattern.test(key));
  });
}

export function aggregateRefusal(columns: readonly string[]): ImportIssue {
  return { level: 'error', code: 'aggregate-refused', args: { columns: columns.join(', ') } };
}
