/*
 * Turns settings of both sides into labelled texts for the checks. A missing value becomes a dash
 * and an empty field a pair of quotes, so the two stay distinguishable.
 */
import type { SbcField, SbcObject } from '../record';
import type { CheckValue } from './record';

export const ABSENT = '—';

/** A boolean as the Teams cmdlets print it. */
export function yes(value: boolean | undefined): string {
  if (value === true) return 'True';
  return value === false ? 'False' : ABSENT;
}

export function show(source: SbcField | undefined): string {
  if (!source || source.state === 'not-in-file') return ABSENT;
  if (source.state === 'empty') return '""';
  // A labelled code shows both parts, such as "1 (Secured)".
  return source.enumLabel ? `${source.text} (${source.enumLabel})` : source.text;
}

export function teamsValue(property: string, value: string | number | undefined): CheckValue {
  // "??" replaces only a missing value, so a 0 is still shown as "0".
  return { field: `OnlinePSTNGateway.${property}`, value: String(value ?? ABSENT) };
}

export function sbcValue(column: string, value: string | undefined, objectId?: string): CheckValue {
  return { field: column, value: value ?? ABSENT, objectId };
}

/** A value whose label says which of the table's rows it is from. */
export function rowValue(column: string, value: string | undefined, row: SbcObject | undefined): CheckValue {
  return sbcValue(row ? `${column} (${row.name})` : column, value, row?.id);
}
