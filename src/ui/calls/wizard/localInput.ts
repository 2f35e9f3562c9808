import { utcText } from '../../../calls/time/instants';
import { formatInZone } from '../../../calls/time/localText';
import { parseWall } from '../../../calls/time/sourceTime';
import { wallToUtc } from '../../../calls/time/zones';

/** The value of a date-and-time input, such as 2026-03-29T14:05; empty without a time. */
export function toLocalInput(utc: string | number | undefined, zone: string): string {
  return formatInZone(utc, zone, false).replace(' ', 'T');
}

export function fromLocalInput(text: string, zone: string): string | undefined {
  const wall = parseWall(text, 'iso');
  return wall && utcText(wallToUtc(wall, zone).instant);
}
