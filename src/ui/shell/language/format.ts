/*
 * Turns times, numbers and durations into text for the UI. Formatters are kept per locale and
 * looked up again at each call, so the exported functions are created once, when the module loads,
 * and still follow a change of language. Absent values become a dash or the word for never, and a
 * time text that cannot be parsed comes back unchanged instead of throwing.
 */
import { twoDigits } from '../../../core/clock';
import { capitalised } from '../../../core/text';
import { locale, tr } from './useT';

type IsoTime = string | null | undefined;

const JUST_NOW_SECONDS = 45;

/** With their length in seconds, longest first. */
const TIME_UNITS = [
  ['year', 31_536_000],
  ['month', 2_592_000],
  ['week', 604_800],
  ['day', 86_400],
  ['hour', 3_600],
] as const;

/** Making a formatter costs far more than using one, and a list uses one for every row. */
export function perLocale<Formatter>(make: (locale: string) => Formatter): (locale?: string) => Formatter {
  const formatters = new Map<string, Formatter>();
  // The default is evaluated at each call, not when perLocale runs. Reading the locale outside
  // this function would fix the language at module load.
  return (current = locale()) => {
    const formatter = formatters.get(current) ?? make(current);
    formatters.set(current, formatter);
    return formatter;
  };
}

/** The function gives a dash for no time, and a text that is no time as it is. */
function timeFormat(options: Intl.DateTimeFormatOptions): (iso?: IsoTime) => string {
  const formatter = perLocale((current) => new Intl.DateTimeFormat(current, options));
  return (iso) => {
    if (!iso) return '—';
    const time = Date.parse(iso);
    return Number.isNaN(time) ? iso : formatter().format(time);
  };
}

const CLOCK = { hour: '2-digit', minute: '2-digit' } as const;

export const formatDateTime = timeFormat({ day: '2-digit', month: 'short', year: 'numeric', ...CLOCK });
export const formatDate = timeFormat({ day: 'numeric', month: 'short', year: 'numeric' });
export const formatWeekdayDate = timeFormat({ weekday: 'short', day: 'numeric', month: 'short', year: 'numeric' });
export const formatShortDate = timeFormat({ day: 'numeric', month: 'short' });
export const formatTime = timeFormat(CLOCK);

const numberFormatter = perLocale((current) => new Intl.NumberFormat(current));
const relativeFormatter = perLocale((current) => new Intl.RelativeTimeFormat(current, { numeric: 'auto' }));

/** A dash for a figure that is not known. */
export function formatNumber(value: number | undefined): string {
  return value === undefined ? '—' : numberFormatter().format(value);
}

/**
 * Math.abs removes the number's own sign because the sign is put in front here: -1234.5 becomes
 * "−1,234.5" in English.
 */
export function signed(value: number): string {
  if (value === 0) return '±0';
  return (value > 0 ? '+' : '−') + formatNumber(Math.abs(value));
}

export function relativeTime(iso?: IsoTime, now: number | Date = Date.now()): string {
  if (!iso) return tr().common.never;
  const seconds = (Date.parse(iso) - Number(now)) / 1000;
  if (Number.isNaN(seconds)) return iso;
  if (Math.abs(seconds) < JUST_NOW_SECONDS) return tr().common.justNow;
  // The first unit that fits is the longest one, which is why the order of TIME_UNITS matters. For
  // 200,000 seconds that is the day, and 2.31 rounds to 2. From 45 seconds up to an hour no unit
  // fits and minutes are used.
  const [unit, length] = TIME_UNITS.find(([, from]) => Math.abs(seconds) >= from) ?? (['minute', 60] as const);
  return relativeFormatter().format(Math.round(seconds / length), unit);
}

export function greeting(date = new Date()): string {
  const { night, morning, afternoon, evening } = tr().common.greeting;
  const hour = date.getHours();
  if (hour < 6) return night;
  if (hour < 12) return morning;
  return hour < 18 ? afternoon : evening;
}

export function longToday(date = new Date()): string {
  const text = date.toLocaleDateString(locale(), { weekday: 'long', day: 'numeric', month: 'long', year: 'numeric' });
  return capitalised(text);
}

/** Minutes and seconds; an hour is "60:00". */
export function formatDuration(milliseconds: number): string {
  // A negative time counts as zero, and a second shows only once it is complete: 59,999 ms is
  // "00:59".
  const seconds = Math.floor(Math.max(0, milliseconds) / 1000);
  return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
}
