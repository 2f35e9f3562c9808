import { assertNever, type Draft } from '../../../core/values';
import { hash53, hashOfJoined } from '../../journeys/hash53';
import type { CallField } from '../../sources/fields';
import type { SourceId } from '../../sources/profile';
import { type CallRecord, type RecordTimes, type RecordValues, TIME_FIELDS } from '../record';

type KeyParts = readonly (string | undefined)[];

/** No quote, backslash, control character or surrogate. */
const PLAIN_IN_JSON = /^[ !#-[\]-\ud7ff]*$/;

/** What identifies a row across the files of one source. */
export function naturalKeyOf(source: SourceId, values: RecordValues, times: RecordTimes): string {
  return keyParts(source, values, times).join('|').toLowerCase();
}

export function recordIdOf(source: SourceId, naturalKey: string): string {
  return `r${hashOfJoined([source, '|', naturalKey])}`;
}

/** The values with their times in UTC: each export writes a moment in the offset and notation of whoever took it. */
export function withUtcTimes(values: RecordValues, times: RecordTimes): RecordValues {
  const inUtc: Draft<RecordValues> = { ...values };
  for (const [field, key] of TIME_FIELDS) {
    if (values[field] && times[key]) inUtc[field] = times[key];
  }
  return inUtc;
}

/** Rows without an identifier were once keyed by their times as written, and are stored so. */
export function keyedByUtc(record: CallRecord): CallRecord {
  const { source, naturalKey, values, times } = record;
  if (!/^(?:vaac-)?row\|/.test(naturalKey) || !holdsWrittenTime(record)) return record;
  const occurrence = /#\d+$/.exec(naturalKey)?.[0] ?? '';
  const key = naturalKeyOf(source, values, times) + occurrence;
  return { ...record, id: recordIdOf(source, key), naturalKey: key };
}

function holdsWrittenTime({ naturalKey, values, times }: CallRecord): boolean {
  return TIME_FIELDS.some(([field, key]) => {
    const text = values[field];
    return text && times[key] && text !== times[key] && naturalKey.includes(`"${text.toLowerCase()}"`);
  });
}

/** Whether two rows say the same, however they write their times. */
export function saysTheSame(left: CallRecord, right: CallRecord): boolean {
  if (left.contentHash === right.contentHash) return true;
  const values = withUtcTimes(left.values, left.times);
  const others = withUtcTimes(right.values, right.times);
  const fields = fieldsOf(values);
  return fields.length === fieldsOf(others).length && fields.every((field) => values[field] === others[field]);
}

/** The same for a row in any file. `fields` is in `caselessOrder`, which a table needs to work out only once. */
export function contentHashOf(values: RecordValues, fields: readonly CallField[]): string {
  // The pieces of `pairsText`, which is slow to write out for every row.
  const pieces = ['['];
  for (const field of fields) {
    const value = values[field];
    if (value === undefined) continue;
    if (!PLAIN_IN_JSON.test(value)) return hash53(pairsText(values, fields));
    pieces.push(pieces.length > 1 ? ',["' : '["', field, '","', value, '"]');
  }
  pieces.push(']');
  return hashOfJoined(pieces);
}

export function caselessOrder(fields: readonly CallField[]): CallField[] {
  return fields.toSorted((left, right) => (left.toLowerCase() < right.toLowerCase() ? -1 : 1));
}

function keyParts(source: SourceId, values: RecordValues, times: RecordTimes): KeyParts {
  const { start, invite } = times;
  switch (source) {
    case 'tac-pstn':
      return values.usageId
        ? ['usage', values.usageId]
        : [
            'pstn',
            start,
            values.pstnCallId,
            values.userUpn,
            values.pstnCallerId,
            values.pstnDestinationNumber,
            values.callType,
          ];
    case 'graph-pstn':
    case 'graph-direct-routing':
    case 'graph-call-record':
      return values.rowId ? ['id', values.rowId] : ['row', start, JSON.stringify(withUtcTimes(values, times))];
    case 'tac-direct-routing':
      return [
        'dr',
        values.correlationId,
        invite ?? start,
        values.callType,
        values.userUpn,
        values.callerNumber,
        values.calleeNumber,
      ];
    case 'vaac-call-flow':
    case 'demo':
      return callFlowParts(values, times);
    case 'manual': {
      const id = values.rowId || values.usageId;
      return id ? ['id', id] : ['row', pairsText(withUtcTimes(values, times), fieldsOf(values).sort())];
    }
    default:
      return assertNever(source);
  }
}

function callFlowParts(values: RecordValues, times: RecordTimes): KeyParts {
  const id = values.conferenceId || values.documentId || values.dialogId || values.callId;
  if (!id) return ['vaac-row', pairsText(withUtcTimes(values, times), caselessOrder(fieldsOf(values)))];
  return [
    'vaac',
    id,
    times.start,
    values.leg,
    values.aaResourceAccount || values.aaName,
    values.cqResourceAccount || values.cqName,
  ];
}

function fieldsOf(values: RecordValues): CallField[] {
  return Object.keys(values) as CallField[];
}

function pairsText(values: RecordValues, fields: readonly CallField[]): string {
  const pairs: [CallField, string][] = [];
  for (const field of fields) {
    const value = values[field];
    if (value !== undefined) pairs.push([field, value]);
  }
  return JSON.stringify(pairs);
}
