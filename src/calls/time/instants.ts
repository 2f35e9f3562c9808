import { DAY_MS, MINUTE_MS, twoDigits } from '../../core/clock';

export const MINUTE = MINUTE_MS;
export const HOUR = 60 * MINUTE;
/** A fixed length, not a calendar day. */
export const DAY = DAY_MS;

/** `toISOString` is slow, and the times of an export come day by day. */
let lastDay = { start: 0, text: '1970-01-01T' };

/** The fixed form YYYY-MM-DDTHH:MM:SS.sssZ, in which times are stored and can be compared as text. */
export function utcText(instant: number): string {
  const time = new Date(instant).getTime();
  const start = Math.floor(time / DAY) * DAY;
  if (start !== lastDay.start) lastDay = { start, text: new Date(start).toISOString().replace('00:00:00.000Z', '') };
  const ms = time - start;
  const count = (unit: number) => twoDigits(Math.floor(ms / unit) % 60);
  const fraction = String(ms % 1000).padStart(3, '0');
  // Joined, it is one text in memory; a template would keep all its pieces.
  return [lastDay.text, count(HOUR), ':', count(MINUTE), ':', count(1000), '.', fraction, 'Z'].join('');
}

/** NaN for what is no ISO 8601 time; `Date.parse` alone finds a date in nearly any text with a digit. */
export function instantOf(value: number | string | undefined): number {
  if (typeof value === 'number') return new Date(value).getTime();
  return value && /^\d{4}-\d{2}-\d{2}/.test(value) ? Date.parse(value) : Number.NaN;
}
