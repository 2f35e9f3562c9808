import { DAY_MS, MINUTE_MS, twoDigits } from '../../core/clock';

export const MINUTE = MINUTE_MS;
export const HOUR = 60 * MINUTE;
/** A fixed length, not a calendar day. */
export const DAY = DAY_MS;

const TWO_DIGITS = Array.from({ length: 60 }, (_, number) => twoDigits(number));

/** `toISOString` is slow, and the rows of an export come day by day. */
let latestDay = { number: Number.NaN, text: '' };

/** The fixed form YYYY-MM-DDTHH:MM:SS.sssZ, in which times are stored and can be compared as text. */
export function utcText(instant: number): string {
  const whole = Math.trunc(instant);
  const number = Math.floor(whole / DAY);
  if (number !== latestDay.number) latestDay = { number, text: new Date(whole).toISOString().slice(0, -13) };
  const ms = whole - number * DAY;
  const [hour, minute, second] = [ms / HOUR, (ms / MINUTE) % 60, (ms / 1000) % 60].map((part) => TWO_DIGITS[part | 0]);
  // Joined, since a template would be kept as a chain of its pieces.
  return [latestDay.text, hour, ':', minute, ':', second, '.', String(ms % 1000).padStart(3, '0'), 'Z'].join('');
}

/** NaN for what is no ISO 8601 time; `Date.parse` alone finds a date in nearly any text with a digit. */
export function instantOf(value: number | string | undefined): number {
  if (typeof value === 'number') return new Date(value).getTime();
  return value && /^\d{4}-\d{2}-\d{2}/.test(value) ? Date.parse(value) : Number.NaN;
}
