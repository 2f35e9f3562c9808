/*
 * Builds the list of time zones to choose from; the current zone is added, so one outside the
 * common list stays selectable.
 */
import { defaultZone } from '../../../calls/time/zones';
import { distinct } from '../../../core/collections';

export const COMMON_ZONES: readonly string[] = [
  'Europe/Brussels',
  'Europe/Amsterdam',
  'Europe/Paris',
  'Europe/Luxembourg',
  'Europe/London',
  'Europe/Berlin',
  'UTC',
];

export function zoneChoices(current: string): string[] {
  return distinct([current, ...COMMON_ZONES, defaultZone()]);
}
