/*
 * Checks that a Windows or IANA zone id leads to the right clock, and that an unknown one falls
 * back to the computer's own.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { ianaZone, wallClock } from './wallClock';

afterEach(() => vi.unstubAllEnvs());

const HERE = 'local time of this computer';

it.each([
  [' ROMANCE Standard Time ', 'Europe/Brussels', [2026, 7, 1, 0]],
  ['Pacific Standard Time', 'America/Los_Angeles', [2026, 6, 30, 15]],
  ['Europe/Paris', 'Europe/Paris', [2026, 7, 1, 0]],
  ['Mars/Olympus', HERE, [2026, 7, 1, 7]],
  ['Singapore Standard Time', 'Asia/Singapore', [2026, 7, 1, 6]],
  ['Mars Standard Time', HERE, [2026, 7, 1, 7]],
  [undefined, HERE, [2026, 7, 1, 7]],
])('reads the clock of the zone %j in %s', (id, zoneText, [year, month, day, hour]) => {
  // Tokyo is nine hours ahead of UTC, so the fallback reads 07:05 on 1 July, unlike the other
  // zones tested.
  vi.stubEnv('TZ', 'Asia/Tokyo');
  expect(wallClock(new Date('2026-06-30T22:05Z'), ianaZone(id), 'en')).toEqual({
    clock: { year, month, day, hour, minute: 5 },
    zoneText,
    resolved: zoneText !== HERE,
  });
});
