import { twoDigits } from '../../core/clock';
import { instantOf } from './instants';
import type { WallTime } from './wallTime';
import { offsetMinutesAt, utcToWall } from './zones';

/** YYYY-MM-DD HH:MM[:SS] in the zone; empty for an absent or unreadable time. */
export function formatInZone(value: number | string | undefined, zone: string, withSeconds = true): string {
  const instant = instantOf(value);
  if (Number.isNaN(instant)) return '';
  const wall = utcToWall(instant, zone);
  return `${dateText(wall)} ${twoDigits(wall.h)}:${twoDigits(wall.m)}${withSeconds ? `:${twoDigits(wall.s)}` : ''}`;
}

/** The offset in force at that time, such as UTC+02:00. */
export function offsetLabel(value: number | string, zone: string): string {
  return `UTC${offsetText(offsetMinutesAt(instantOf(value), zone))}`;
}

/** Such as +02:00. */
export function offsetText(minutes: number): string {
  const size = Math.abs(minutes);
  return `${minutes < 0 ? '-' : '+'}${twoDigits(Math.floor(size / 60))}:${twoDigits(size % 60)}`;
}

export function localYmd(instant: number, zone: string): string {
  return dateText(utcToWall(instant, zone));
}

function dateText({ y, M, d }: WallTime): string {
  return `${y}-${twoDigits(M)}-${twoDigits(d)}`;
}
