// What the page sends is checked here before it reaches a file or a data set.
import type { TimeBasis } from '../../calls/dataset/record';
import { type ColumnMapping, isCallField } from '../../calls/sources/fields';
import { FILE_SOURCES } from '../../calls/sources/profile';
import { utcText } from '../../calls/time/instants';
import type { UtcInterval } from '../../calls/time/intervals';
import { parseZonedIso } from '../../calls/time/sourceTime';
import { type AnalysisWindow, allTimeWindow, calendarDayWindow, rollingWindow } from '../../calls/time/windows';
import { isValidZone } from '../../calls/time/zones';
import { nowIso } from '../../core/clock';
import { type CallImportFolder, LONGEST_PERIOD_HOURS } from '../../core/profiles/record';
import { definedFields, isRecord } from '../../core/values';

export const SOURCES = FILE_SOURCES;

export const DATE_FORMATS: readonly TimeBasis['dateFormat'][] = ['iso', 'dmy', 'mdy'];

/**
 * These limits count characters, and a text of exactly that length still passes.
 */
export const LONGEST_PATH = 1024;
export const LONGEST_ID = 100;
const LONGEST_ZONE = 64;
const LONGEST_TIME = 40;

/**
 * An empty string is refused as well, so callers need no check of their own for it.
 */
export function isStr(value: unknown, limit = 500): value is string {
  return typeof value === 'string' && value.length > 0 && value.length <= limit;
}

/** What is no record counts as an empty one. */
export function fieldsOf(value: unknown): Readonly<Record<string, unknown>> {
  return isRecord(value) ? value : {};
}

/** An ISO date-time with its zone: without one, its meaning would depend on this computer. */
export function isoOk(value: unknown): value is string {
  return isStr(value, LONGEST_TIME) && parseZonedIso(value) !== undefined;
}

export function cleanUtc(value: unknown): string | undefined {
  // Tested against `undefined` and not for truth, so that an instant of 0 would still count.
  const instant = isoOk(value) ? parseZonedIso(value) : undefined;
  return instant === undefined ? undefined : utcText(instant);
}

/**
 * The zone and the date format must both be valid, or there is no time basis at all. An unknown
 * `basis` costs nothing: it becomes 'user-confirmed'.
 */
export function cleanTime(value: unknown): TimeBasis | undefined {
  const { zone, dateFormat: asked, basis } = fieldsOf(value);
  const dateFormat = DATE_FORMATS.find((format) => format === asked);
  if (!isZone(zone) || !dateFormat) return undefined;
  return { zone, dateFormat, basis: basis === 'source-documented' ? basis : 'user-confirmed' };
}

export function cleanInterval(value: unknown): UtcInterval | undefined {
  const fromUtc = cleanUtc(fieldsOf(value).fromUtc);
  const toUtc = cleanUtc(fieldsOf(value).toUtc);
  // Both ends are needed, and the start must come first. From 10:00+02:00 to 08:00Z is one and the
  // same instant, hence no period.
  return fromUtc && toUtc && Date.parse(fromUtc) < Date.parse(toUtc) ? { fromUtc, toUtc } : undefined;
}

export function cleanMapping(value: unknown, headers: readonly string[]): ColumnMapping {
  // Bad entries fall out one by one and the others stay, so the result can be empty. Comparing
  // with each header exactly also shuts out values that are no strings.
  return Object.fromEntries(
    Object.entries(fieldsOf(value)).filter(
      ([field, header]) => isCallField(field) && headers.some((h) => h === header),
    ),
  );
}

/** Whether the path names a folder is left to the caller. */
export function cleanFolder(value: unknown): CallImportFolder | undefined {
  const { path, tenantConfirmed, periodHours: hours } = fieldsOf(value);
  if (!isStr(path, LONGEST_PATH)) return undefined;
  // `NaN` fails both comparisons. Since the range comes before the rounding, 1.5 becomes 2, but
  // 0.5 is no period.
  const isPeriod = typeof hours === 'number' && hours >= 1 && hours <= LONGEST_PERIOD_HOURS;
  // A bad period does not cost the folder: only the path can make the whole answer `undefined`.
  return definedFields({
    path,
    tenantConfirmed: tenantConfirmed === true,
    periodHours: isPeriod ? Math.round(hours) : undefined,
  });
}

/**
 * Answers a window whatever is sent. An unreadable anchor becomes the present, an unknown zone UTC
 * and an unknown kind the rolling window.
 */
export function windowFromSpec(spec?: unknown): AnalysisWindow {
  const { kind, anchorUtc, zone: asked, day } = fieldsOf(spec);
  const anchor = Date.parse(cleanUtc(anchorUtc) ?? nowIso());
  const zone = isZone(asked) ? asked : 'UTC';
  // A day written as '2024-5-1' does not fit the pattern and falls through to the rolling window,
  // which does without a day.
  if (kind === 'calendarDay' && isStr(day) && /^\d{4}-\d{2}-\d{2}$/.test(day)) {
    return calendarDayWindow(day, zone, anchor);
  }
  return kind === 'all' ? allTimeWindow(anchor, zone) : rollingWindow(anchor, zone);
}

/**
 * The length is checked first, so an overlong text never gets as far as the zone lookup.
 */
function isZone(value: unknown): value is string {
  return isStr(value, LONGEST_ZONE) && isValidZone(value);
}
