import { formatInZone, offsetLabel } from '../time/localText';
import type { TextArgs } from './codedText';

export const ISO = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}/;

/** Such as "2024-07-01 08:05 (UTC+02:00)". */
export function whenWithOffset(utc: string | undefined, zone: string): string {
  if (!utc) return '—';
  const local = formatInZone(utc, zone, false);
  return local && `${local} (${offsetLabel(utc, zone)})`;
}

/** The arguments of a coded text, with the UTC times among them shown in the zone. */
export function zoneArgs(args: TextArgs | undefined, zone: string): TextArgs {
  const shown = Object.entries(args ?? {}).map(([name, value]) => [
    name,
    typeof value === 'string' && ISO.test(value) ? whenWithOffset(value, zone) : value,
  ]);
  return Object.fromEntries(shown);
}
