// Each answers the data set as it was saved.
import type { CallDataset } from '../../calls/dataset/record';
import { mergeRun, removeRun } from '../../calls/dataset/runs';
import { loadDataset, saveDataset } from '../../calls/dataset/store';
import { demoDataset } from '../../calls/demo/demoDataset';
import { logger } from '../../core/log';
import { definedFields } from '../../core/values';

export function deleteRun(profileId: string, runId: string): CallDataset {
  const saved = saveDataset(removeRun(loadDataset(profileId), runId));
  logger.info('[calls] import verwijderd');
  return saved;
}

/**
 * An unknown `runId` changes no run, yet the data set is still saved. Withdrawing a confirmation
 * passes on undefined instead of false, as for a run that was never confirmed.
 */
export function confirmZero(profileId: string, runId: string, confirmed: boolean): CallDataset {
  const dataset = loadDataset(profileId);
  const runs = dataset.runs.map((run) =>
    run.id === runId ? definedFields({ ...run, zeroConfirmed: confirmed || undefined }) : run,
  );
  return saveDataset({ ...dataset, runs });
}

/** Replaces the earlier demo runs; those from files stay. */
export function loadDemoCalls(profileId: string): CallDataset {
  const stored = loadDataset(profileId);
  const demo = demoDataset(profileId, Date.now());
  let dataset = stored.runs.filter((run) => run.demo).reduce((rest, { id }) => removeRun(rest, id), stored);
  // `mergeRun` takes one run with its own records, so the demo records are split by `runId` first.
  // Each merge builds on the result of the one before, and nothing is stored until all are in.
  for (const run of demo.runs) {
    const records = demo.records.filter(({ runId }) => runId === run.id);
    dataset = mergeRun(dataset, run, records).dataset;
  }
  // Counts the generated rows, whatever the merging made of them.
  logger.info(`[calls] demo-oproepen geladen: ${demo.records.length} rijen`);
  return saveDataset(dataset);
}
