import { RETENTION_DAYS } from '../../calls/dataset/retention';
import { loadDataset } from '../../calls/dataset/store';
import { pendingInFolder } from '../../calls/folder/newFiles';
import { previewScan, scanForProfile } from '../../calls/folder/scan';
import type { CallImportFolder, CustomerProfile } from '../../core/profiles/record';
import type { Snapshot } from '../../snapshot/record';
import { caseText, exportJourneysCsv, exportJourneysJson } from '../calls/callFiles';
import { confirmZero, deleteRun, loadDemoCalls } from '../calls/changeRuns';
import { withoutLargeDataset } from '../calls/datasetAnswers';
import { importCallFile, inspectCallFile } from '../calls/importFile';
import { type PackedChapter, packChapter } from '../calls/parcels';
import { callsReportOption } from '../calls/reportOption';
import { writeSbcResult } from '../sbc/readConfig';

/** All work on a call file, a data set or an SBC's file. What a job answers is copied, so none answers one whole. */
export const JOBS = {
  inspectCallFile,
  importCallFile: lightened(importCallFile),
  loadDataset: lightened(loadDataset),
  deleteRun: lightened(deleteRun),
  confirmZero: lightened(confirmZero),
  loadDemoCalls: lightened(loadDemoCalls),
  scanFolder: lightened((profile: CustomerProfile) => scanForProfile(profile) ?? null),
  scanSummary: (profile: CustomerProfile) => scanForProfile(profile)?.summary,
  previewScan,
  folderStatus: (profileId: string, folder: CallImportFolder) =>
    pendingInFolder(folder, loadDataset(profileId), RETENTION_DAYS),
  chapterInput,
  exportJourneysCsv,
  exportJourneysJson,
  caseText,
  writeSbcResult,
};

export type Jobs = typeof JOBS;

export interface JobOrder {
  readonly name: keyof Jobs;
  readonly args: readonly unknown[];
  readonly logLevel: string;
}

export interface JobResult {
  readonly answer: unknown;
  /** The thread's own marks end with it. */
  readonly unreadStores: readonly string[];
}

function lightened<Args extends unknown[], Answer>(job: (...args: Args) => Answer) {
  return (...args: Args) => withoutLargeDataset(job(...args));
}

/** With only the records of the window's journeys, which are all that chapter and call files look up. */
function chapterInput(profile: CustomerProfile, snapshot: Snapshot): PackedChapter | undefined {
  const input = callsReportOption(profile, snapshot);
  if (!input) return undefined;
  const used = new Set(input.analysis.journeys.flatMap(({ legs }) => legs.map(({ recordId }) => recordId)));
  const records = input.dataset.records.filter(({ id }) => used.has(id));
  return packChapter({ ...input, dataset: { ...input.dataset, records } });
}
