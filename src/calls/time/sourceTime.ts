import { DAY, HOUR, MINUTE, utcText } from './instants';
import { mk, type WallTime, wallAsUtc } from './wallTime';
import { wallToUtc, type ZonedInstant } from './zones';

export type DateOrder = 'iso' | 'dmy' | 'mdy';

/** With neither field, the cell holds no time. */
export interface SourceTime {
  readonly utc?: string;
  readonly issue?: 'unparsable' | 'ambiguous' | 'nonexistent';
}

// In all three, groups 1 to 3 are the date as written and 4 to 7 the hour, minute, second and fraction.
export const ISO_ZONED =
  /^(\d{4})-(\d{2})-(\d{2})[Tt ](\d{2}):(\d{2})(?::(\d{2}))?(?:[.,](\d+))?\s*(?:[Zz]|([+-]\d{2}):?(\d{2}))$/;
export const ISO_LOCAL = /^(\d{4})-(\d{1,2})-(\d{1,2})(?:[T ](\d{1,2}):(\d{2})(?::(\d{2}))?(?:[.,](\d+))?)?$/;
export const SLASHED =
  /^(\d{1,2})[/.-](\d{1,2})[/.-](\d{4})(?:[ T,]+(\d{1,2}):(\d{2})(?::(\d{2}))?(?:[.,](\d+))?(?:\s*([AaPp])\.?[Mm]\.?)?)?$/;

/** Exports write "no time" as the year 1 or 1970. */
const FIRST_REAL_INSTANT = Date.UTC(1971, 0, 1);

export function hasTime(match: RegExpMatchArray): boolean {
  return match[4] !== undefined;
}

/** The instant of a text that carries its own zone. */
export function parseZonedIso(text: string): number | undefined {
  const match = ISO_ZONED.exec(text.trim());
  if (!match) return undefined;
  const [, year, month, day, hour, minute, second = 0, fraction, zoneHours = '+00', zoneMinutes = 0] = match;
  // 24:00:00 is the end of a day.
  const endsDay = hour === '24';
  const wall = mk(
    Number(year),
    Number(month),
    Number(day),
    endsDay ? 0 : Number(hour),
    Number(minute),
    Number(second),
    fraction,
  );
  const [hours, minutes] = [Math.abs(Number(zoneHours)), Number(zoneMinutes)];
  if (!wall || (endsDay && wall.m + wall.s + wall.ms > 0) || hours > 23 || minutes > 59) return undefined;
  const offset = (zoneHours.startsWith('-') ? -1 : 1) * (hours * HOUR + minutes * MINUTE);
  return wallAsUtc(wall) + (endsDay ? DAY : 0) - offset;
}

/** The reading of a text without zone. A date alone is no time. */
export function parseWall(text: string, order: DateOrder): WallTime | undefined {
  const trimmed = text.trim();
  const iso = ISO_LOCAL.exec(trimmed);
  if (iso) return wallOf(iso, Number(iso[1]), Number(iso[2]), Number(iso[3]));
  const slashed = order === 'iso' ? null : SLASHED.exec(trimmed);
  if (!slashed) return undefined;
  const [month, day] = order === 'dmy' ? [slashed[2], slashed[1]] : [slashed[1], slashed[2]];
  return wallOf(slashed, Number(slashed[3]), Number(month), Number(day));
}

function wallOf(match: RegExpMatchArray, year: number, month: number, day: number): WallTime | undefined {
  const hour = hasTime(match) ? hourOfDay(Number(match[4]), match[8]) : undefined;
  return hour === undefined ? undefined : mk(year, month, day, hour, Number(match[5]), Number(match[6] ?? 0), match[7]);
}

function hourOfDay(hour: number, marker: string | undefined): number | undefined {
  if (!marker) return hour;
  if (hour < 1 || hour > 12) return undefined;
  return (hour % 12) + (marker.toUpperCase() === 'P' ? 12 : 0);
}

export function parseSourceTime(
  text: string | undefined,
  basis: { readonly zone: string; readonly dateFormat: DateOrder },
): SourceTime {
  if (!text?.trim()) return {};
  const instant = parseZonedIso(text);
  if (instant !== undefined) return instant < FIRST_REAL_INSTANT ? {} : sourceTimeOf({ instant });
  const wall = parseWall(text, basis.dateFormat);
  return wall ? sourceTimeOf(wallToUtc(wall, basis.zone)) : { issue: 'unparsable' };
}

function sourceTimeOf({ instant, issue }: ZonedInstant): SourceTime {
  const utc = utcText(instant);
  // An offset can push a time out of the years 0 to 9999, where its text would no longer sort with the others.
  if (utc.length !== 24) return { issue: 'unparsable' };
  return issue ? { utc, issue } : { utc };
}
