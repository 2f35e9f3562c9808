import type { CustomerProfile } from '../../core/profiles/record';
import { partsFormatter, zoneClock } from '../../core/zoneClock';
import { HOUR, MINUTE } from './instants';
import { utcAsWall, type WallTime, wallAsUtc } from './wallTime';

export interface ZonedInstant {
  readonly instant: number;
  /** The wall time occurs twice, or falls in the hour that the clocks skip. */
  readonly issue?: 'ambiguous' | 'nonexistent';
}

const FIXED_OFFSET = /^([+-])(\d{2}):(\d{2})$/;
const MAX_OFFSET_MINUTES = 14 * 60;
const FALLBACK_ZONE = 'Europe/Brussels';

/** No zone changes its clocks twice within this time, so a block whose two edges agree has one offset. */
const BLOCK = 6 * HOUR;
const MAX_REMEMBERED_EDGES = 20_000;
const edgeOffsets = new Map<string, Map<number, number>>();

/** By its spelling alone: the offset may still be out of range. */
export function isFixedZone(zone: string): boolean {
  return zone === 'UTC' || FIXED_OFFSET.test(zone);
}

/** Minutes east of UTC; nothing for a zone name or an offset out of range. */
export function fixedOffset(zone: string): number | undefined {
  if (zone === 'UTC') return 0;
  const match = FIXED_OFFSET.exec(zone);
  if (!match) return undefined;
  const minutes = Number(match[3]);
  const total = Number(match[2]) * 60 + minutes;
  if (minutes > 59 || total > MAX_OFFSET_MINUTES) return undefined;
  return match[1] === '-' ? 0 - total : total;
}

export function isValidZone(zone: string): boolean {
  // A browser also takes "+0530" for a zone where Node 20 does not, and both halves must agree.
  if (isFixedZone(zone) || /^[+-]/.test(zone)) return fixedOffset(zone) !== undefined;
  try {
    partsFormatter(zone);
    return true;
  } catch {
    return false;
  }
}

export function defaultZone(): string {
  try {
    const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
    return timeZone && isValidZone(timeZone) ? timeZone : FALLBACK_ZONE;
  } catch {
    return FALLBACK_ZONE;
  }
}

/** The zone in which a customer's calls are shown. */
export function zoneFor(profile?: Pick<CustomerProfile, 'timeZone'>): string {
  return profile?.timeZone && isValidZone(profile.timeZone) ? profile.timeZone : defaultZone();
}

/** Whole minutes east of UTC. */
export function offsetMinutesAt(instant: number, zone: string): number {
  const fixed = fixedOffset(zone);
  if (fixed !== undefined) return fixed;
  const block = Math.floor(instant / BLOCK);
  const atStart = offsetAtEdge(block, zone);
  return atStart === offsetAtEdge(block + 1, zone) ? atStart : offsetByRules(instant, zone);
}

function offsetAtEdge(block: number, zone: string): number {
  const known = edgeOffsets.get(zone)?.get(block);
  if (known !== undefined) return known;
  const offset = offsetByRules(block * BLOCK, zone);
  const edges = edgeOffsets.get(zone) ?? new Map<number, number>();
  if (edges.size >= MAX_REMEMBERED_EDGES) edges.clear();
  edgeOffsets.set(zone, edges.set(block, offset));
  return offset;
}

function offsetByRules(instant: number, zone: string): number {
  const { year, month, day, hour, minute, second } = zoneClock(instant, zone);
  const local = wallAsUtc({ y: year, M: month, d: day, h: hour, m: minute, s: second, ms: 0 });
  return Math.round((local - Math.floor(instant / 1000) * 1000) / MINUTE);
}

export function utcToWall(instant: number, zone: string): WallTime {
  return utcAsWall(instant + offsetMinutesAt(instant, zone) * MINUTE);
}

/** A time that occurs twice is its first occurrence; a skipped one is read with the offset from before the change. */
export function wallToUtc(wall: WallTime, zone: string): ZonedInstant {
  const local = wallAsUtc(wall);
  const before = offsetMinutesAt(local - MAX_OFFSET_MINUTES * MINUTE, zone);
  const after = offsetMinutesAt(local + MAX_OFFSET_MINUTES * MINUTE, zone);
  const byBefore = local - before * MINUTE;
  if (before === after) return { instant: byBefore };

  const byAfter = local - after * MINUTE;
  const beforeHolds = offsetMinutesAt(byBefore, zone) === before;
  const afterHolds = offsetMinutesAt(byAfter, zone) === after;
  if (beforeHolds && afterHolds) return { instant: Math.min(byBefore, byAfter), issue: 'ambiguous' };
  if (beforeHolds || afterHolds) return { instant: beforeHolds ? byBefore : byAfter };
  return { instant: byBefore, issue: 'nonexistent' };
}
