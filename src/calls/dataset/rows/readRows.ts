/*
 * Reads the rows of a table into records: cells become values, values become times, and both
 * together give each record its key, id and content hash. One tally is passed through these steps
 * and becomes counted issues after the last row. Rows are taken in table order, on which the
 * numbering of equal keys depends.
 */
import { type Draft, definedFields } from '../../../core/values';
import { unescapePowerBi } from '../../csv/powerBi';
import type { ImportIssue } from '../../issue';
import { textNumbering } from '../../journeys/textNumbering';
import type { CallField } from '../../sources/fields';
import { profileOf } from '../../sources/profiles';
import { parseSourceTime } from '../../time/sourceTime';
import {
  type CallRecord,
  locatorOf,
  type RecordTimes,
  type RecordValues,
  TIME_FIELDS,
  type TimeBasis,
} from '../record';
import type { TableImportRequest } from '../request';
import { type CallFileMeta, type CallTable, cellOf } from '../table';
import { counted } from './countedIssues';
import { caselessOrder, contentHashOf, naturalKeyOf, recordIdOf } from './rowIdentity';
import { isRounded } from './spreadsheetCopies';

/** The position of each mapped field that the table has, in mapping order. */
export type FieldColumns = ReadonlyMap<CallField, number>;

/**
 * `readTimes` uses the issue names of `parseSourceTime` as keys here, so `nonexistent` and
 * `ambiguous` must match them.
 */
interface Tally {
  escapes: number;
  nonexistent: number;
  ambiguous: number;
}

/** A record for each row that has a start, and what was noticed on the way. */
export function readRows(
  table: CallTable,
  file: CallFileMeta,
  { runId, source, time }: TableImportRequest,
  columns: FieldColumns,
): { records: CallRecord[]; issues: ImportIssue[] } {
  const { powerBiEscapes } = profileOf(source);
  // Sorted once for the whole table; the order of the columns in a file thus does not change the
  // content hash.
  const hashedFields = caselessOrder([...columns.keys()]);
  const tally: Tally = { escapes: 0, nonexistent: 0, ambiguous: 0 };
  const numbered = keyNumbering(table.rows.length);
  const records: CallRecord[] = [];

  table.rows.forEach((row, at) => {
    const values = readValues(row, columns, powerBiEscapes, tally);
    const times = readTimes(values, time, tally);
    // A row dropped here takes no occurrence number and shows up only in the difference counted
    // below.
    if (!times) return;
    // The number has to be in the key before the id is made from it, or equal rows would share an
    // id.
    const naturalKey = numbered(naturalKeyOf(source, values, times));
    const id = recordIdOf(source, naturalKey);
    const locator = locatorOf(file, table.rowNumbers[at] ?? at + 1);
    const contentHash = contentHashOf(values, hashedFields);
    // Only Graph items pay for the fields that only they can have.
    records.push(
      table.versions || table.graphExtra
        ? definedFields({
            id,
            runId,
            source,
            locator,
            naturalKey,
            contentHash,
            version: table.versions?.[at],
            values,
            times,
            graph: table.graphExtra?.[at],
          })
        : { id, runId, source, locator, naturalKey, contentHash, values, times },
    );
  });

  const issues = [
    ...counted('warning', 'unparsable-time', table.rows.length - records.length),
    ...counted('warning', 'nonexistent-local-time', tally.nonexistent),
    ...counted('warning', 'ambiguous-local-time', tally.ambiguous),
    ...counted('info', 'powerbi-escape-removed', tally.escapes),
  ];
  return { records, issues };
}

function readValues(row: readonly string[], columns: FieldColumns, hasEscapes: boolean, tally: Tally): RecordValues {
  const values: Draft<RecordValues> = {};
  for (const [field, column] of columns) {
    const cell = cellOf(row, column);
    // Such a cell leaves its field out altogether, so later code sees it as missing, not as empty.
    if (!cell || isRounded(cell)) continue;
    const text = hasEscapes ? unescapePowerBi(cell).text : cell;
    // Counts cells, not rows: two changed cells in one row add 2.
    if (text !== cell) tally.escapes++;
    values[field] = text;
  }
  return values;
}

/** Nothing when the start is unreadable, or missing without an invite time to stand in. */
function readTimes(values: RecordValues, basis: TimeBasis, tally: Tally): RecordTimes | undefined {
  const times: Partial<Draft<RecordTimes>> = {};
  let startIsUnreadable = false;
  for (const [field, key] of TIME_FIELDS) {
    const text = values[field];
    if (!text) continue;
    const { utc, issue } = parseSourceTime(text, basis);
    if (utc) times[key] = utc;
    // An unreadable end, invite or failure time is just left out; only an unreadable start costs
    // the row its record.
    if (issue === 'unparsable') startIsUnreadable ||= key === 'start';
    else if (issue) tally[issue]++;
  }
  // A blank start with an invite at 09:00 gives a start of 09:00. A start that is written but
  // unreadable is not replaced that way.
  const start = times.start ?? times.invite;
  return start && !startIsUnreadable ? { start, ...times } : undefined;
}

/** Tells equal rows of one table apart, the same way each time that the table is imported. */
function keyNumbering(rows: number): (key: string) => string {
  // The counters live as long as the returned function, so each table needs its own. Three rows
  // with the key k become k, k#2 and k#3; `keyedByUtc` looks for this ending to carry it over to a
  // new key.
  const numberOf = textNumbering(rows);
  const seen: number[] = [];
  return (key) => {
    const number = numberOf(key);
    const occurrence = (seen[number] ?? 0) + 1;
    seen[number] = occurrence;
    return occurrence === 1 ? key : `${key}#${occurrence}`;
  };
}
