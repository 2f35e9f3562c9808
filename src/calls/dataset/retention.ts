import { DAY_MS } from '../../core/clock';
import type { CallDataset, CallRecord, ImportRun } from './record';
import { counted } from './rows/countedIssues';

export const RETENTION_DAYS = 45;

/** A run without records stays while its period is recent: it still shows that there were no calls. */
export function pruneDataset(
  dataset: CallDataset,
  nowMs: number,
  keepDays: number,
): { dataset: CallDataset; removed: number } {
  const records = dataset.records.filter(({ times }) => isKept(times.start, nowMs, keepDays));
  const owners = new Set(records.map(({ runId }) => runId));
  const runs = dataset.runs.filter(
    (run) => owners.has(run.id) || isKept(run.requested?.toUtc ?? run.importedAt, nowMs, keepDays),
  );
  return { dataset: { ...dataset, runs, records }, removed: dataset.records.length - records.length };
}

/**
 * For right after `mergeRun`, with the same run and records: warns of the rows that the next save drops.
 * Also answers the run as it is now stored, since that save may drop it too.
 */
export function warnOutsideRetention(
  dataset: CallDataset,
  run: ImportRun,
  records: readonly CallRecord[],
  nowMs: number,
): { dataset: CallDataset; run: ImportRun } {
  const merged = dataset.runs.find(({ id }) => id === run.id) ?? run;
  const outside = records.filter(({ times }) => !isKept(times.start, nowMs, RETENTION_DAYS));
  const warned = {
    ...merged,
    issues: [...merged.issues, ...counted('warning', 'rows-outside-retention', outside.length)],
  };
  return {
    dataset: { ...dataset, runs: dataset.runs.map((other) => (other === merged ? warned : other)) },
    run: warned,
  };
}

function isKept(utc: string, nowMs: number, keepDays: number): boolean {
  return Date.parse(utc) >= nowMs - keepDays * DAY_MS;
}
