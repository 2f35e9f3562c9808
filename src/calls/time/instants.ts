import { DAY_MS, MINUTE_MS } from '../../core/clock';

export const MINUTE = MINUTE_MS;
export const HOUR = 60 * MINUTE;
/** A fixed length, not a calendar day. */
export const DAY = DAY_MS;

/** The fixed form YYYY-MM-DDTHH:MM:SS.sssZ, in which times are stored and can be compared as text. */
export function utcText(instant: number): string {
  return new Date(instant).toISOString();
}

/** NaN for what is no ISO 8601 time; `Date.parse` alone finds a date in nearly any text with a digit. */
export function instantOf(value: number | string | undefined): number {
  if (typeof value === 'number') return new Date(value).getTime();
  return value && /^\d{4}-\d{2}-\d{2}/.test(value) ? Date.parse(value) : Number.NaN;
}
