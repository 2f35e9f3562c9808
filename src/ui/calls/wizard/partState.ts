import type { CallFileInspection } from '../../../calls/files/callFile';
import type { TableInspection, TimeColumn } from '../../../calls/inspection/record';
import type { ColumnMapping } from '../../../calls/sources/fields';
import type { FileSourceId } from '../../../calls/sources/profile';
import { PROFILES } from '../../../calls/sources/profiles';
import { instantOf, MINUTE } from '../../../calls/time/instants';
import type { UtcInterval } from '../../../calls/time/intervals';
import { type DateOrder, parseSourceTime } from '../../../calls/time/sourceTime';
import { entryOf } from '../../../core/values';
import { fromLocalInput, toLocalInput } from './localInput';

/** What the user has confirmed so far about one table of a file. Its three moments are wall times in the tab's zone. */
export interface PartState {
  readonly include: boolean;
  readonly source: FileSourceId;
  readonly mapping: ColumnMapping;
  /** The zone of the file's own times, when the source does not state it; empty until chosen. */
  readonly zone: string;
  readonly dateFormat: DateOrder | '';
  readonly tenantConfirmed: boolean;
  readonly from: string;
  readonly to: string;
  readonly basis: 'parameters.json' | 'user';
  readonly extracted: string;
}

export function isRefused({ issues }: TableInspection): boolean {
  return issues.some(({ level }) => level === 'error');
}

export function partName({ entryName, fileName }: { readonly entryName?: string; readonly fileName: string }): string {
  return entryName ?? fileName;
}

/** What is known of the column that is mapped as the start time. */
export function colInfo(part: TableInspection, { mapping }: PartState): TimeColumn {
  const own = { formats: part.dateFormats, zoned: part.zoned, range: part.startRange };
  return entryOf(part.timeColumns, mapping.startTime) ?? own;
}

export function isUtcBased(part: TableInspection, state: PartState): boolean {
  return PROFILES[state.source].timeBasis === 'utc' || colInfo(part, state).zoned;
}

/** How the file's times are read; nothing while the zone or the date order is open. */
export function timeOf(part: TableInspection, state: PartState): { zone: string; dateFormat: DateOrder } | undefined {
  const { formats } = colInfo(part, state);
  const zone = isUtcBased(part, state) ? 'UTC' : state.zone;
  const dateFormat = formats.length === 1 ? formats[0] : formats.find((format) => format === state.dateFormat);
  return zone && dateFormat ? { zone, dateFormat } : undefined;
}

/** Nothing unless both ends read and the end comes after the start. */
export function periodOf({ from, to }: PartState, zone: string): UtcInterval | undefined {
  const fromUtc = fromLocalInput(from, zone);
  const toUtc = fromLocalInput(to, zone);
  return fromUtc && toUtc && toUtc > fromUtc ? { fromUtc, toUtc } : undefined;
}

export function initialState(
  part: TableInspection,
  { params }: CallFileInspection,
  fileTime: string,
  zone: string,
): PartState {
  const state: PartState = {
    include: !isRefused(part),
    source: part.suggested,
    mapping: part.mapping,
    zone: '',
    dateFormat: '',
    tenantConfirmed: false,
    from: toLocalInput(params?.from, zone),
    to: toLocalInput(params?.to, zone),
    basis: params?.from && params.to ? 'parameters.json' : 'user',
    extracted: toLocalInput(fileTime, zone),
  };
  return suggestPeriod(part, state, zone);
}

/** Fills an incomplete period from the start times in the file, as soon as these can be read. */
export function suggestPeriod(part: TableInspection, state: PartState, zone: string): PartState {
  const time = timeOf(part, state);
  const { range } = colInfo(part, state);
  if ((state.from && state.to) || !time || !range) return state;
  const earliest = parseSourceTime(range.min, time).utc;
  const latest = parseSourceTime(range.max, time).utc;
  if (!earliest || !latest) return state;
  // The input drops the seconds, and the last call must stay inside.
  const end = instantOf(latest) + MINUTE;
  return { ...state, from: toLocalInput(earliest, zone), to: toLocalInput(end, zone), basis: 'user' };
}
