import { DAY_MS } from '../../core/clock';
import { indexBy } from '../../core/collections';
import type { CallFilePart } from '../files/callFile';
import { fieldEntries } from '../sources/fields';
import { importTable, refusedImport, type TableImport } from './importTable';
import type { CallDataset, CallRecord, ImportRun } from './record';
import { mergeKept, RETENTION_DAYS } from './retention';
import { keyedByUtc } from './rows/rowIdentity';
import { removeRun } from './runs';

/** A corrected offset moves calls by hours, and so over either edge of the time that counts. */
const ALLOWANCE_MS = DAY_MS;

export interface MergedReading {
  readonly ok: boolean;
  readonly run: ImportRun;
  readonly dataset: CallDataset;
}

/**
 * Merges an import that succeeded. When its file was read otherwise before, such as in another zone, it takes the place
 * of that: the user corrects a reading by importing the file again. It is refused, and changes nothing, when fewer of
 * the file's recent calls would be left than are stored, as after a wrong date order.
 */
export function mergeReading(
  before: CallDataset,
  part: CallFilePart,
  { run, records }: TableImport,
  nowMs: number,
): MergedReading {
  const earlier = readingsOf(before, run.fileSha256);
  const differs = earlier.some((other) => readingText(other) !== readingText(run));
  const allowanceMs = earlier.every((other) => sameButForOffset(other, run)) ? ALLOWANCE_MS : 0;
  if (differs && recentOf(records, nowMs, allowanceMs).length < storedRows(before, part, earlier, nowMs)) {
    const refused = refusedImport({ ...run, issues: [] }, { level: 'error', code: 'earlier-import-stays' });
    return { ...refused, dataset: before };
  }
  // A reading that found no calls corrects nothing.
  const replaced = differs && foundCalls(run) ? earlier : [];
  const rest = replaced.reduce((dataset, { id }) => removeRun(dataset, id), before);
  return { ok: true, ...mergeKept(rest, run, records, nowMs) };
}

/** The stored imports of a file that found calls in it, the newest last. Exports without rows are all alike. */
export function readingsOf({ runs }: CallDataset, fileSha256: string): ImportRun[] {
  return runs.filter((run) => run.fileSha256 === fileSha256 && foundCalls(run));
}

function foundCalls({ counts }: ImportRun): boolean {
  return counts.rows > counts.rejected;
}

function readingText({ source, time, mapping }: ImportRun, zone = time.zone): string {
  return JSON.stringify([source, zone, time.dateFormat, fieldEntries(mapping).sort()]);
}

function sameButForOffset(run: ImportRun, other: ImportRun): boolean {
  return readingText(run, '') === readingText(other, '');
}

/** How many rows of the file are stored as recent calls, also those that a later export brought anew. */
function storedRows(dataset: CallDataset, part: CallFilePart, earlier: readonly ImportRun[], nowMs: number): number {
  const recent = recentOf(dataset.records, nowMs);
  const ids = new Set(recent.map((record) => keyedByUtc(record).id));
  // A call that another file has in more detail is stored as that one has it.
  const rows = new Set(earlier.flatMap(({ id }) => recent.map(({ alsoIn }) => alsoIn?.[id] ?? 0)).filter(Boolean));
  for (const run of indexBy(earlier, (other) => readingText(other)).values()) {
    const request = { ...run, runId: run.id, tenant: { confirmed: true }, now: run.importedAt };
    for (const { id, locator } of importTable(part.table, part.meta, request).records) {
      if (ids.has(id)) rows.add(locator.row);
    }
  }
  return rows.size;
}

/** The calls of the days that are kept, until now. */
function recentOf(records: readonly CallRecord[], nowMs: number, allowanceMs = 0): CallRecord[] {
  return records.filter(({ times }) => {
    const age = nowMs - Date.parse(times.start);
    return age >= -allowanceMs && age <= RETENTION_DAYS * DAY_MS + allowanceMs;
  });
}
