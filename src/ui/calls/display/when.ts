import { formatInZone } from '../../../calls/time/localText';

/** Such as "2024-07-01 08:05:30"; empty for a time that cannot be read. */
export function when(utc: string | undefined, zone: string, withSeconds = true): string {
  return utc ? formatInZone(utc, zone, withSeconds) : '—';
}
