import { DAY_MS } from '../../core/clock';
import { distinct } from '../../core/collections';
import { type Lang, localeOf } from '../../core/languages';
import type { HolidayEntry } from '../../snapshot/record';
import { hhmm } from './timeOfDay';
import { asUtcDate, type WallClock } from './wallClock';

const YEAR_FIRST = /^(?<year>\d{4})-(?<month>\d{2})-(?<day>\d{2})(?:[T ](?<hour>\d{2}):(?<minute>\d{2}))?/;
const DAY_FIRST = /^(?<day>\d{1,2})[/.-](?<month>\d{1,2})[/.-](?<year>\d{4})(?:\s+(?<hour>\d{1,2}):(?<minute>\d{2}))?/;

/** The date and time as written, held in the UTC fields, where no change of summer time can shift them. */
function readWallClock(text: string): Date | undefined {
  const fields = (YEAR_FIRST.exec(text) ?? DAY_FIRST.exec(text))?.groups;
  if (!fields) return undefined;
  const { year, month, day, hour = 0, minute = 0 } = fields;
  return new Date(Date.UTC(Number(year), Number(month) - 1, Number(day), Number(hour), Number(minute)));
}

/** In the time of this computer. A day or month out of range rolls over. */
export function parseLocalDate(text?: string): Date | undefined {
  const date = readWallClock(text ?? '');
  if (!date) return undefined;
  return new Date(
    date.getUTCFullYear(),
    date.getUTCMonth(),
    date.getUTCDate(),
    date.getUTCHours(),
    date.getUTCMinutes(),
  );
}

/** A holiday lasts up to, not including, its end; one without a readable end lasts a day. */
export function activeHoliday(holidays: readonly HolidayEntry[], clock: WallClock): HolidayEntry | undefined {
  const now = asUtcDate(clock).getTime();
  return holidays.find(({ startDate = '', endDate = '' }) => {
    const start = readWallClock(startDate)?.getTime();
    return start !== undefined && start <= now && now < (readWallClock(endDate)?.getTime() ?? start + DAY_MS);
  });
}

// Making a format costs far more than using it, and a report writes thousands of dates.
const dayFormats = new Map<Lang, Intl.DateTimeFormat>();

function dayFormat(lang: Lang): Intl.DateTimeFormat {
  const format =
    dayFormats.get(lang) ??
    new Intl.DateTimeFormat(localeOf(lang), { day: 'numeric', month: 'short', year: 'numeric', timeZone: 'UTC' });
  dayFormats.set(lang, format);
  return format;
}

/** A text that is no date is shown as it is stored. */
export function formatHolidayDate(text?: string, lang: Lang = 'nl'): string {
  const date = readWallClock(text ?? '');
  if (!date) return text ?? '';
  const day = dayFormat(lang).format(date);
  const minutes = minutesOf(date);
  return minutes === 0 ? day : `${day} ${hhmm(minutes)}`;
}

function minutesOf(date: Date): number {
  return date.getUTCHours() * 60 + date.getUTCMinutes();
}

/** The short name of the month, as the dates of a holiday spell it. */
export function holidayMonth(localDate: Date, lang: Lang): string {
  const parts = dayFormat(lang).formatToParts(Date.UTC(localDate.getFullYear(), localDate.getMonth()));
  return parts.find(({ type }) => type === 'month')?.value ?? '';
}

/** A holiday mostly ends at the midnight that closes its last day, which is written as that day. */
export function holidayRange({ startDate, endDate }: HolidayEntry, lang: Lang = 'nl'): string {
  const [start, end] = [startDate, endDate].map((date) => readWallClock(date ?? ''));
  const closesDay = start && end && start < end && minutesOf(end) === 0;
  const last = closesDay ? dayFormat(lang).format(end.getTime() - DAY_MS) : formatHolidayDate(endDate, lang);
  // Beside a time, a bare date would read as the midnight that starts it.
  const until = closesDay && minutesOf(start) > 0 ? `${last} 24:00` : last;
  return distinct([formatHolidayDate(startDate, lang), until].filter(Boolean)).join(' → ');
}

/** The first few names, with "…" when there are more. A holiday has an entry for each year. */
export function holidayNames(holidays: readonly HolidayEntry[], most: number): string {
  const names = distinct(holidays.map(({ name }) => name));
  return `${names.slice(0, most).join(', ')}${names.length > most ? '…' : ''}`;
}
