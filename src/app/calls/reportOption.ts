import type { CallDataset } from '../../calls/dataset/record';
import { holdsAllSince } from '../../calls/dataset/retention';
import { loadDataset } from '../../calls/dataset/store';
import { allJourneys, analyzeJourneys } from '../../calls/journeys/analysis/analyze';
import { callbackCandidates } from '../../calls/journeys/analysis/callbacks';
import { instantOf } from '../../calls/time/instants';
import { type AnalysisWindow, rollingWindow } from '../../calls/time/windows';
import { zoneFor } from '../../calls/time/zones';
import { logger } from '../../core/log';
import type { CustomerProfile } from '../../core/profiles/record';
import { errorKind } from '../../core/text';
import type { CallsChapterInput } from '../../report/calls/input';
import type { Snapshot } from '../../snapshot/record';

export function callsChapterInput(dataset: CallDataset, snapshot: Snapshot, zone: string): CallsChapterInput {
  const options = { window: windowOf(snapshot, zone), snapshot };
  const all = allJourneys(dataset, options);
  const analysis = analyzeJourneys(all, dataset, options);
  // A report can be made long after its export: whoever was called back since is no candidate any more.
  return { analysis, dataset, callbacks: callbackCandidates(analysis.journeys, all) };
}

/** The 24 hours before the snapshot was taken. */
function windowOf({ createdAt }: Snapshot, zone: string): AnalysisWindow {
  return rollingWindow(instantOf(createdAt), zone);
}

/** What the calls chapter of a customer's report is made of. Never fails: the report can do without the chapter. */
export function callsReportOption(
  profile: CustomerProfile | undefined,
  snapshot: Snapshot,
): CallsChapterInput | undefined {
  if (!profile) return undefined;
  try {
    const dataset = loadDataset(profile.id);
    const zone = zoneFor(profile);
    // An export outlives its calls, and without them its chapter would say that there were none.
    const isWhole = dataset.runs.length > 0 && holdsAllSince(windowOf(snapshot, zone).fromUtc, dataset);
    return isWhole ? callsChapterInput(dataset, snapshot, zone) : undefined;
  } catch (error) {
    logger.warn('[calls] oproepsectie overgeslagen', errorKind(error));
    return undefined;
  }
}
