/*
 * Turns one parsed table into an import run and its records, or into a refused run that carries
 * the reasons. A run is first described from the file and the request, then the mapping is
 * resolved to column positions, and the layout and tenant checks pass before any row is read. The
 * checks, the row reader and the notes share those positions. Merging is left to the caller, so
 * the counts of imported, updated and duplicate rows are still zero in the result.
 */
import { definedFields } from '../../core/values';
import { headerKey } from '../csv/headerKey';
import { fileTenantsOf, tenantsFit } from '../inspection/tenants';
import type { ImportIssue } from '../issue';
import { classifyCqResult } from '../journeys/results/voiceAppResults';
import { aggregateHeaders, aggregateRefusal } from '../sources/aggregates';
import { type CallField, type ColumnMapping, fieldEntries } from '../sources/fields';
import { profileOf } from '../sources/profiles';
import type { UtcInterval } from '../time/intervals';
import type { CallRecord, ImportRun } from './record';
import type { TableImportRequest } from './request';
import { counted } from './rows/countedIssues';
import { type FieldColumns, readRows } from './rows/readRows';
import type { CallFileMeta, CallTable } from './table';

export interface TableImport {
  readonly ok: boolean;
  /** Of a refused import, its issues tell why. */
  readonly run: ImportRun;
  /**
   * Empty for a refused import, and also for one that succeeded when no row had a readable start.
   */
  readonly records: readonly CallRecord[];
}

/**
 * The same four fields from which `callFlowParts` takes a row's identifier; the two lists have to
 * agree.
 */
const CALL_IDENTIFIERS: readonly CallField[] = ['conferenceId', 'documentId', 'dialogId', 'callId'];

/** Turns a table into a run with its records. Stores nothing, and never fails on bad content. */
export function importTable(table: CallTable, file: CallFileMeta, request: TableImportRequest): TableImport {
  const run = newRun(table, file, request);
  // These errors came with the table and are already in the run, so no reason is passed along; it
  // would be listed twice.
  if (run.issues.some(({ level }) => level === 'error')) return refusedImport(run);

  const columns = columnsOf(table.headers, request.mapping);
  const tenants = fileTenantsOf(table, columns.get('tenantId'));
  // The tenants are judged only when the layout passes, so a refusal from here gives one reason.
  const refusal = layoutRefusal(table, request, columns) ?? tenantRefusal(tenants, request);
  if (refusal) return refusedImport(run, refusal);

  const { records, issues } = readRows(table, file, request, columns);
  // Order matters: the result of `tenantOf` has to come after the run to replace its `unknown`
  // basis. With 10 rows and 8 records, `rejected` becomes 2.
  const imported = definedFields({
    ...run,
    ...tenantOf(tenants, request),
    counts: { ...run.counts, rejected: table.rows.length - records.length },
    issues: [...run.issues, ...notes(table, request, columns), ...issues, ...withheldAgents(records, columns)],
    observed: observedPeriod(records),
  });
  return { ok: true, run: imported, records };
}

/**
 * Counts every row as rejected, so `foundCalls` in the readings is false for the run: of 12 rows,
 * 12 are rejected. `mergeReading` uses it too, for a table that was read without trouble.
 */
export function refusedImport(run: ImportRun, ...reasons: readonly ImportIssue[]): TableImport {
  const counts = { ...run.counts, rejected: run.counts.rows };
  return { ok: false, run: { ...run, counts, issues: [...run.issues, ...reasons] }, records: [] };
}

function newRun(table: CallTable, file: CallFileMeta, request: TableImportRequest): ImportRun {
  // A basis is kept only beside the value it explains: without `extractedAt` there is no
  // `extractedBasis`, and likewise for `requested`.
  const profile = profileOf(request.source);
  return definedFields<ImportRun>({
    id: request.runId,
    profileId: request.profileId,
    source: request.source,
    profileStatus: request.demo ? 'demo' : profile.status,
    schemaVersion: profile.schemaVersion,
    fileName: file.fileName,
    entryName: file.entryName,
    fileSha256: file.sha256,
    fileSize: file.size,
    importedAt: request.now,
    extractedAt: request.extractedAt,
    extractedBasis: request.extractedAt ? request.extractedBasis : undefined,
    requested: request.requested,
    requestedBasis: request.requested ? request.requestedBasis : undefined,
    time: request.time,
    tenantBasis: 'unknown',
    mapping: { ...request.mapping },
    headers: table.headers,
    counts: { rows: table.rows.length, imported: 0, duplicates: 0, updated: 0, rejected: 0, olderIgnored: 0 },
    // The request settles the date order.
    issues: table.issues.filter(({ code }) => code !== 'ambiguous-date-format'),
    demo: request.demo || undefined,
  });
}

/**
 * Both sides are compared by `headerKey`. With the keys a, b, a, a field mapped to a gets position
 * 0, as the first match wins; one mapped to an absent header gets no entry, which is how
 * `missingOf` finds it.
 */
function columnsOf(headers: readonly string[], mapping: ColumnMapping): FieldColumns {
  const keys = headers.map(headerKey);
  const columns = new Map<CallField, number>();
  for (const [field, header] of fieldEntries(mapping)) {
    const column = header ? keys.indexOf(headerKey(header)) : -1;
    if (column >= 0) columns.set(field, column);
  }
  return columns;
}

/** The names of the fields without a column, as an issue lists them. */
function missingOf(fields: readonly CallField[], columns: FieldColumns): string {
  return fields.filter((field) => !columns.has(field)).join(', ');
}

function layoutRefusal(
  table: CallTable,
  { source }: TableImportRequest,
  columns: FieldColumns,
): ImportIssue | undefined {
  // Comes first, so a table with aggregate headers is refused for these and not for the required
  // columns it may lack as well.
  const aggregate = aggregateHeaders(table.headers);
  if (aggregate.length > 0) return aggregateRefusal(aggregate);
  const fields = missingOf(profileOf(source).required, columns);
  return fields ? { level: 'error', code: 'missing-required', args: { fields } } : undefined;
}

function tenantRefusal(
  tenants: readonly string[],
  { source, tenant, demo }: TableImportRequest,
): ImportIssue | undefined {
  // The user's confirmation counts only when the file names no tenant; otherwise the tenants found
  // must fit, whatever was confirmed.
  if (tenants.length === 0) return tenant.confirmed || demo ? undefined : { level: 'error', code: 'tenant-unknown' };
  const fits = tenantsFit(tenants, source, tenant.profileTenantId);
  return fits ? undefined : { level: 'error', code: 'tenant-mismatch', args: { count: tenants.length } };
}

/**
 * Relies on `tenantRefusal` having passed: a file without tenants that is no demo was then
 * confirmed by the user. With two tenants in the file the basis is still `file`, but the id is the
 * profile's.
 */
function tenantOf(
  tenants: readonly string[],
  { tenant, demo }: TableImportRequest,
): Pick<ImportRun, 'tenantBasis' | 'tenantId'> {
  const tenantId = tenants.length === 1 ? tenants[0] : tenant.profileTenantId?.toLowerCase() || undefined;
  if (tenants.length > 0) return { tenantBasis: 'file', tenantId };
  return { tenantBasis: demo ? 'unknown' : 'user-confirmed', tenantId };
}

function notes(table: CallTable, { source, demo }: TableImportRequest, columns: FieldColumns): ImportIssue[] {
  const { essential, rowLimits } = profileOf(source);
  const fields = missingOf(essential, columns);
  const rows = table.rows.length;
  const issues: ImportIssue[] = [];
  if (fields) issues.push({ level: 'warning', code: 'missing-essential', args: { fields } });
  // Without any of these columns, `callFlowParts` has to build the row's key from all its values.
  if ((source === 'vaac-call-flow' || source === 'demo') && !CALL_IDENTIFIERS.some((field) => columns.has(field))) {
    issues.push({ level: 'info', code: 'no-call-identifier' });
  }
  if (source === 'tac-pstn' || source === 'graph-pstn')
    issues.push({ level: 'info', code: 'pstn-number-roles-ambiguous' });
  if (demo) issues.push({ level: 'info', code: 'demo-data' });
  // Only an exact hit counts: at a limit of 100, a table of 100 rows is noted, one of 99 or 101 is
  // not.
  if (rowLimits.includes(rows)) issues.push({ level: 'warning', code: 'possible-truncation', args: { rows } });
  return issues;
}

/** Answered calls without any agent name: whoever ran the report was not allowed to see them. */
function withheldAgents(records: readonly CallRecord[], columns: FieldColumns): ImportIssue[] {
  // One record with an agent name is enough to show that names were not withheld.
  if (!columns.has('agentUsername') || records.some(({ values }) => values.agentUsername)) return [];
  const answered = records.filter(({ values }) => classifyCqResult(values.cqResult) === 'agent-answered');
  return counted('warning', 'agent-data-withheld', answered.length);
}

/**
 * Compares the starts as text, which needs them all in one UTC notation. Starts at 09:00, 08:00
 * and 10:00 give 08:00 to 10:00; a single record gives the same moment twice, and none gives no
 * period.
 */
function observedPeriod(records: readonly CallRecord[]): UtcInterval | undefined {
  let fromUtc: string | undefined;
  let toUtc = '';
  for (const { times } of records) {
    if (!fromUtc || times.start < fromUtc) fromUtc = times.start;
    if (times.start > toUtc) toUtc = times.start;
  }
  return fromUtc ? { fromUtc, toUtc } : undefined;
}
