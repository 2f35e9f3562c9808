import { assertNever } from '../../../core/values';
import { hash53, hashOfJoined } from '../../journeys/hash53';
import type { CallField } from '../../sources/fields';
import type { SourceId } from '../../sources/profile';
import type { RecordTimes, RecordValues } from '../record';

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

function keyParts(source: SourceId, values: RecordValues, { start, invite }: RecordTimes): KeyParts {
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
      return values.rowId ? ['id', values.rowId] : ['row', start, JSON.stringify(values)];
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
      return callFlowParts(values, start);
    case 'manual': {
      const id = values.rowId || values.usageId;
      return id ? ['id', id] : ['row', pairsText(values, fieldsOf(values).sort())];
    }
    default:
      return assertNever(source);
  }
}

function callFlowParts(values: RecordValues, start: string): KeyParts {
  const id = values.conferenceId || values.documentId || values.dialogId || values.callId;
  if (!id) return ['vaac-row', pairsText(values, caselessOrder(fieldsOf(values)))];
  return [
    'vaac',
    id,
    start,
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
