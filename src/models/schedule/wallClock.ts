import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import { norm } from '../../core/text';
import { entryOf } from '../../core/values';
import { zoneClock } from '../../core/zoneClock';
import { WINDOWS_TZ } from './windowsZones';

/** What a clock on the wall reads somewhere. It carries no zone, like the holidays and hours it is compared with. */
export interface WallClock {
  readonly year: number;
  /** From 1. */
  readonly month: number;
  readonly day: number;
  readonly hour: number;
  readonly minute: number;
}

export interface ClockReading {
  readonly clock: WallClock;
  readonly zoneText: string;
  /** False when the clock is this computer's, for want of a known zone. */
  readonly resolved: boolean;
}

const IANA_NAME = /^[a-z]+\/[a-z_]/i;

export function ianaZone(timeZoneId = ''): string | undefined {
  return entryOf(WINDOWS_TZ, norm(timeZoneId)) ?? (IANA_NAME.test(timeZoneId) ? timeZoneId : undefined);
}

export function wallClock(instant: Date, zone: string | undefined, lang: Lang = 'nl'): ClockReading {
  const clock = zone && zonedClock(instant, zone);
  return clock
    ? { clock, zoneText: zone, resolved: true }
    : { clock: localClock(instant), zoneText: L(lang).localComputerTime, resolved: false };
}

export function localClock(instant: Date): WallClock {
  return {
    year: instant.getFullYear(),
    month: instant.getMonth() + 1,
    day: instant.getDate(),
    hour: instant.getHours(),
    minute: instant.getMinutes(),
  };
}

/** Nothing for a zone that the platform does not know. */
function zonedClock(instant: Date, timeZone: string): WallClock | undefined {
  try {
    const { year, month, day, hour, minute } = zoneClock(instant, timeZone);
    return { year, month, day, hour, minute };
  } catch {
    return undefined;
  }
}

/** The reading in the UTC fields of a date, where no change of summer time can shift it. */
export function asUtcDate({ year, month, day, hour, minute }: WallClock): Date {
  return new Date(Date.UTC(year, month - 1, day, hour, minute));
}

/** Monday is 0. */
export function weekdayOf(clock: WallClock): number {
  return (asUtcDate(clock).getUTCDay() + 6) % 7;
}

export function minuteOfDay({ hour, minute }: WallClock): number {
  return hour * 60 + minute;
}
