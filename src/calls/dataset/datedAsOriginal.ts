import { takenAt } from '../journeys/analysis/runFacts';
import { utcText } from '../time/instants';
import type { CallDataset, CallRecord, ImportRun } from './record';
import { mayBeCopy, runsOf } from './rows/spreadsheetCopies';

interface Merged {
  readonly dataset: CallDataset;
  /** The last of the data set. */
  readonly run: ImportRun;
}

/** Excel gives a file that it saves a later time, but no later calls: such a copy was taken when its original was. */
export function datedAsOriginal(merged: Merged, records: readonly CallRecord[]): Merged {
  const { dataset, run } = merged;
  const { imported, updated, duplicates } = run.counts;
  if (duplicates === 0 || imported + updated > 0 || !records.every(mayBeCopy)) return merged;
  let last: CallRecord | undefined;
  for (const record of dataset.records) {
    if (record.alsoIn?.[run.id] && record.times.start > (last?.times.start ?? '')) last = record;
  }
  const holders = last ? runsOf(last) : [];
  const taken = Math.min(...dataset.runs.filter(({ id }) => holders.includes(id)).map(takenAt));
  const dated = { ...run, extractedAt: utcText(taken) };
  return { run: dated, dataset: { ...dataset, runs: dataset.runs.with(-1, dated) } };
}
