/*
 * Gathers what can be told about a table before it is imported. The headers, or the kind already
 * known for a Graph table, lead to a suggested source; that leads to a column mapping, from which
 * the start column and its date orders follow. The issues found on the way are added to a copy of
 * those that the table brought along, so the table itself stays unchanged.
 */
import { definedFields } from '../../core/values';
import type { CallFileMeta, CallTable } from '../dataset/table';
import { aggregateHeaders, aggregateRefusal } from '../sources/aggregates';
import type { ColumnMapping } from '../sources/fields';
import {
  detectProfiles,
  guessManualMapping,
  matchProfile,
  suggestMapping,
  withoutRowNumbers,
} from '../sources/mapping';
import type { ProfileMatch } from '../sources/profile';
import { PROFILES } from '../sources/profiles';
import { samplesAreZoned } from '../time/dateOrders';
import type { DateOrder } from '../time/sourceTime';
import type { RawRange, TableInspection, TimeColumn } from './record';
import { rowNumberHeadersOf } from './rowNumbers';
import { fileTenantsOf } from './tenants';
import { dateOrdersOf, rangeOf, samplesOf, timeColumnsOf } from './timeColumns';

export const SAMPLE_ROWS = 6;

/**
 * Matches `2024-05-01` and `05-01`, but nothing that goes on with a time.
 */
const BARE_DATE = /^\d{1,4}[-/.]\d{1,2}(?:[-/.]\d{2,4})?$/;

export function inspect(table: CallTable, file: CallFileMeta): TableInspection {
  const { headers, rows } = table;
  const matches = matchesOf(table);
  // Only the first match is considered, and a single missing signature header is enough to fall
  // back to `manual`.
  const suggested = matches[0]?.missingSignature.length === 0 ? matches[0].source : 'manual';
  const profile = PROFILES[suggested];
  const rowNumberHeaders = rowNumberHeadersOf(table);
  const byHeaders = suggested === 'manual' ? guessManualMapping(headers) : suggestMapping(headers, profile);
  // Columns that merely number the rows must leave the mapping, or their numbers would pass for
  // ids.
  const mapping = withoutRowNumbers(byHeaders, rowNumberHeaders);
  const aggregate = aggregateHeaders(headers);
  const startColumn = startColumnOf(table, mapping);
  // The zone is judged by the first rows only, but the date orders below by all of them.
  const starts = samplesOf(table, startColumn);
  const dateFormats = dateOrdersOf(table, startColumn);
  const zoned = samplesAreZoned(starts);
  const timeColumns = timeColumnsOf(table);

  const issues = [...table.issues];
  if (aggregate.length > 0) issues.push(aggregateRefusal(aggregate));
  if (dateFormats.length > 1) issues.push({ level: 'warning', code: 'ambiguous-date-format' });
  // `every` also holds for an empty list, so rows whose sampled starts are all blank are refused
  // too. The row count keeps a table without rows out of this.
  if (mapping.startTime && rows.length > 0 && starts.every((start) => BARE_DATE.test(start))) {
    issues.push(aggregateRefusal([mapping.startTime]));
  }

  return definedFields({
    startRange: startRangeOf(table, mapping, timeColumns, dateFormats),
    timeColumns: Object.fromEntries(
      headers.flatMap((header, at) => (timeColumns[at] ? [[header, timeColumns[at]]] : [])),
    ),
    file,
    format: table.format,
    encoding: table.encoding,
    delimiter: table.delimiter,
    headers,
    rowCount: rows.length,
    sample: rows.slice(0, SAMPLE_ROWS),
    matches,
    suggested,
    suggestedStatus: profile.status,
    mapping,
    rowNumberHeaders,
    aggregate,
    dateFormats,
    zoned,
    needsZone: !zoned && profile.timeBasis !== 'utc',
    fileTenants: fileTenantsOf(table),
    issues,
  });
}

/**
 * The kind of a Graph table was settled when it was read, so its match is given no missing
 * signature and passes the check in `inspect` whatever the headers say.
 */
function matchesOf({ headers, graphKind }: CallTable): ProfileMatch[] {
  return graphKind
    ? [{ ...matchProfile(headers, graphKind), missingSignature: [], score: 1 }]
    : detectProfiles(headers);
}

/** A failed call never starts; the import then takes its invite time. */
function startColumnOf(table: CallTable, { startTime, inviteTime }: ColumnMapping): number {
  if (!startTime) return -1;
  const column = table.headers.indexOf(startTime);
  // Only the sampled rows decide this, so a first start time further down does not bring the start
  // column back.
  return inviteTime && samplesOf(table, column).length === 0 ? table.headers.indexOf(inviteTime) : column;
}

function startRangeOf(
  table: CallTable,
  { startTime }: ColumnMapping,
  timeColumns: readonly (TimeColumn | undefined)[],
  dateFormats: readonly DateOrder[],
): RawRange | undefined {
  if (!startTime) return undefined;
  const column = table.headers.indexOf(startTime);
  // A column of bare dates has no entry in `timeColumns`, so its range is worked out here. The
  // invite time never stands in for the start time in this range.
  return timeColumns[column]?.range ?? rangeOf(table, column, dateFormats[0] ?? 'iso');
}
