import { parseSuccess } from '../../journeys/results/telephony';
import { textNumbering } from '../../journeys/textNumbering';
import { CALL_FIELDS, type CallField } from '../../sources/fields';
import type { SourceId } from '../../sources/profile';
import { type CallRecord, TIME_FIELDS } from '../record';

/** The exports that people open in Excel, with their columns of phone numbers. */
const NUMBER_FIELDS: { readonly [Source in SourceId]?: readonly CallField[] } = {
  'vaac-call-flow': [],
  'tac-direct-routing': ['callerNumber', 'calleeNumber'],
  'tac-pstn': ['pstnCallerId', 'pstnDestinationNumber'],
};

const TIME_KEYS = new Map<CallField, keyof CallRecord['times']>(TIME_FIELDS);
/** A row that passed to another import has its times in UTC, also where no seconds were left. */
const HAS_SECONDS = /:\d\d:(?!00\.000Z)\d\d/;
/** Excel shows no more than eleven digits of a number, and saves what it shows. */
const SHOWN_DIGITS = 11;
const ROUNDED = /^\d(?:[.,]\d+)?E\+\d+$/;

/** Such as 3,52621E+11: the number that stood there is lost. */
export function isRounded(cell: string): boolean {
  return ROUNDED.test(cell);
}

/** Whether the rows are one after Excel, which drops the seconds of times, the plus of numbers and the end of long ones. */
export function sameAfterExcel(row: CallRecord, other: CallRecord): boolean {
  return afterExcel(row) === afterExcel(other);
}

/** One row that two files hold, as it stands in the one that Excel did not touch. */
export function joined(first: CallRecord, second: CallRecord): CallRecord {
  const isWorn = first.contentHash !== second.contentHash && isCopyOf(first, second) && !isCopyOf(second, first);
  const [kept, { runId, locator, alsoIn }] = isWorn ? [second, first] : [first, second];
  return { ...kept, alsoIn: { ...kept.alsoIn, [runId]: locator.row, ...alsoIn } };
}

/** Joins each copy with its original, in the place of the first. Answers the places that are then spare. */
export function joinSpreadsheetCopies(records: CallRecord[], source: SourceId): ReadonlySet<number> {
  const spare = new Set<number>();
  const numbers = NUMBER_FIELDS[source];
  if (!numbers || !records.some((record) => record.source === source && mayBeCopy(record, numbers))) return spare;

  const numberOf = textNumbering(records.length);
  const alike: number[][] = [];
  records.forEach((record, place) => {
    if (record.source !== source) return;
    const { correlationId, usageId } = record.values;
    // An id nearly always stands alone, and spares the work of writing out the row.
    const call = numberOf(minuteOf(record.times.start) + (correlationId ?? usageId ?? afterExcel(record)));
    const places = alike[call] ?? [];
    alike[call] = places;
    const twin = places.find((other) => areTwins(records[other], record));
    if (twin === undefined) {
      places.push(place);
    } else {
      records[twin] = joined(records[twin] ?? record, record);
      spare.add(place);
    }
  });
  return spare;
}

/** Whether Excel may have saved the row: its time has no seconds, or a number no plus. */
function mayBeCopy({ values }: CallRecord, numbers: readonly CallField[]): boolean {
  return (
    !HAS_SECONDS.test(values.startTime ?? values.inviteTime ?? '') ||
    numbers.some((field) => !values[field]?.startsWith('+'))
  );
}

/** Two like rows of one file are two calls. */
function areTwins(earlier: CallRecord | undefined, record: CallRecord): boolean {
  return (
    earlier !== undefined &&
    !runsOf(earlier).some((runId) => runsOf(record).includes(runId)) &&
    (isCopyOf(earlier, record) || isCopyOf(record, earlier)) &&
    sameAfterExcel(earlier, record)
  );
}

function runsOf({ runId, alsoIn }: CallRecord): string[] {
  return [runId, ...Object.keys(alsoIn ?? {})];
}

/** Of two rows that are the same after Excel, whether the first can be what it made of the second. */
function isCopyOf({ values, times }: CallRecord, original: CallRecord): boolean {
  return (
    TIME_FIELDS.every(([, key]) => times[key] === original.times[key] || times[key]?.endsWith(':00.000Z')) &&
    CALL_FIELDS.every((field) => !values[field]?.startsWith('+') || values[field] === original.values[field])
  );
}

/** What Excel leaves of a row, whatever its language. */
function afterExcel({ values, times }: CallRecord): string {
  return CALL_FIELDS.map((field) => {
    const text = values[field] ?? '';
    const time = times[TIME_KEYS.get(field) ?? 'start'];
    if (TIME_KEYS.has(field) && text && time) return minuteOf(time);
    if (field === 'success' || field === 'mediaBypass') return parseSuccess(text) ?? text;
    const digits = /^\+?0*(\d+)$/.exec(text)?.[1];
    return isRounded(text) || (digits && digits.length > SHOWN_DIGITS) ? '' : (digits ?? text);
  }).join('\n');
}

function minuteOf(utc: string): string {
  return utc.slice(0, 'YYYY-MM-DDTHH:MM'.length);
}
