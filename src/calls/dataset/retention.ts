import { DAY_MS } from '../../core/clock';
import { utcText } from '../time/instants';
import type { CallDataset, CallRecord, ImportRun } from './record';
import { counted } from './rows/countedIssues';
import { mergeRun } from './runs';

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
  const removed = dataset.records.length - records.length;
  const cleared = removed > 0 && { clearedAt: utcText(nowMs) };
  return { dataset: { ...dataset, runs, records, ...cleared }, removed };
}

/** Whether no call from that time on has been cleared away, or been too old for an import that brought it. */
export function holdsAllSince(utc: string, { clearedAt, runs }: CallDataset): boolean {
  const clearings = runs.map(({ importedAt }) => importedAt).concat(clearedAt ?? []);
  return clearings.every((at) => isKept(utc, Date.parse(at), RETENTION_DAYS));
}

/** Merges the rows that the next save keeps, and counts the others apart. The run is answered as it is now stored. */
export function mergeKept(
  dataset: CallDataset,
  run: ImportRun,
  records: readonly CallRecord[],
  nowMs: number,
): { dataset: CallDataset; run: ImportRun } {
  const kept = records.filter(({ times }) => isKept(times.start, nowMs, RETENTION_DAYS));
  const tooOld = records.length - kept.length;
  const told = {
    ...run,
    counts: tooOld > 0 ? { ...run.counts, tooOld } : run.counts,
    issues: [...run.issues, ...counted('warning', 'rows-outside-retention', tooOld)],
  };
  const merged = mergeRun(dataset, told, kept).dataset;
  return { dataset: merged, run: merged.runs.at(-1) ?? told };
}

/** An import that succeeded without a row to show for it: none was recent enough, or none had a readable time. */
export function keptNothing({ counts }: ImportRun): boolean {
  return counts.rows > 0 && counts.imported + counts.updated + counts.duplicates + counts.olderIgnored === 0;
}

function isKept(utc: string, nowMs: number, keepDays: number): boolean {
  return Date.parse(utc) >= nowMs - keepDays * DAY_MS;
}
