import type { CallDataset } from '../../calls/dataset/record';
import { loadDataset } from '../../calls/dataset/store';
import { analyze } from '../../calls/journeys/analysis/analyze';
import { callbackCandidates } from '../../calls/journeys/analysis/callbacks';
import { instantOf } from '../../calls/time/instants';
import { rollingWindow } from '../../calls/time/windows';
import { zoneFor } from '../../calls/time/zones';
import { logger } from '../../core/log';
import type { CustomerProfile } from '../../core/profiles/record';
import { errorKind } from '../../core/text';
import type { CallsChapterInput } from '../../report/calls/input';
import type { Snapshot } from '../../snapshot/record';

/** The 24 hours before the snapshot was taken. */
export function callsChapterInput(dataset: CallDataset, snapshot: Snapshot, zone: string): CallsChapterInput {
  const analysis = analyze(dataset, { window: rollingWindow(instantOf(snapshot.createdAt), zone), snapshot });
  return { analysis, dataset, callbacks: callbackCandidates(analysis.journeys) };
}

/** What the calls chapter of a customer's report is made of. Never fails: the report can do without the chapter. */
export function callsReportOption(
  profile: CustomerProfile | undefined,
  snapshot: Snapshot,
): CallsChapterInput | undefined {
  if (!profile) return undefined;
  try {
    const dataset = loadDataset(profile.id);
    return dataset.runs.length > 0 ? callsChapterInput(dataset, snapshot, zoneFor(profile)) : undefined;
  } catch (error) {
    logger.warn('[calls] oproepsectie overgeslagen', errorKind(error));
    return undefined;
  }
}
