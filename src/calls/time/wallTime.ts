/** What a clock on the wall reads; the month counts from 1. */
export interface WallTime {
  readonly y: number;
  readonly M: number;
  readonly d: number;
  readonly h: number;
  readonly m: number;
  readonly s: number;
  readonly ms: number;
}

const MONTH_DAYS = [31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];

function isCalendarDate(year: number, month: number, day: number): boolean {
  const leap = year % 4 === 0 && (year % 100 !== 0 || year % 400 === 0);
  return day >= 1 && day <= (month === 2 && leap ? 29 : (MONTH_DAYS[month - 1] ?? 0));
}

/** Further digits are dropped, not rounded. */
function millisecondDigits(fraction = ''): string {
  return fraction.padEnd(3, '0').slice(0, 3);
}

/** Nothing when a part is out of range. */
export function mk(
  y: number,
  M: number,
  d: number,
  h: number,
  m: number,
  s: number,
  fraction?: string,
): WallTime | undefined {
  if (!isCalendarDate(y, M, d) || h > 23 || m > 59 || s > 59) return undefined;
  return { y, M, d, h, m, s, ms: Number(millisecondDigits(fraction)) };
}

/** The instant that the reading would be in UTC. */
export function wallAsUtc({ y, M, d, h, m, s, ms }: WallTime): number {
  // `Date.UTC` takes the years 0 to 99 for 1900 to 1999.
  const midnight = y < 100 ? new Date(0).setUTCFullYear(y, M - 1, d) : Date.UTC(y, M - 1, d);
  return midnight + ((h * 60 + m) * 60 + s) * 1000 + ms;
}

export function utcAsWall(instant: number): WallTime {
  const date = new Date(instant);
  return {
    y: date.getUTCFullYear(),
    M: date.getUTCMonth() + 1,
    d: date.getUTCDate(),
    h: date.getUTCHours(),
    m: date.getUTCMinutes(),
    s: date.getUTCSeconds(),
    ms: date.getUTCMilliseconds(),
  };
}
