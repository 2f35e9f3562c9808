import { definedFields } from '../../../core/values';
import type { Snapshot } from '../../../snapshot/record';
import type { CallDataset } from '../../dataset/record';
import { instantOf } from '../../time/instants';
import type { AnalysisWindow } from '../../time/windows';
import { configIndex } from '../configIndex';
import { buildJourneys } from '../correlation/buildJourneys';
import type { CallJourney } from '../correlation/record';
import type { CallLeg } from '../legs/record';
import { type CapabilityRow, capabilityOf } from './capability';
import { computeCoverage, type SourceCoverage } from './coverage';
import { onlyDemoRuns } from './runFacts';
import { type JourneyStats, statsOf } from './stats';

export interface CallAnalysis {
  readonly window: AnalysisWindow;
  /** Those that started in the window. Their candidates may name journeys outside it. */
  readonly journeys: readonly CallJourney[];
  readonly stats: JourneyStats;
  readonly coverage: SourceCoverage;
  readonly capability: readonly CapabilityRow[];
  readonly snapshotAt?: string;
  /** Every run is a demo run. For a mix with real calls, see `showsDemoData`. */
  readonly demo: boolean;
}

export interface AnalysisOptions {
  readonly window: AnalysisWindow;
  readonly snapshot?: Snapshot;
}

export function analyze(dataset: CallDataset, options: AnalysisOptions): CallAnalysis {
  return analyzeJourneys(allJourneys(dataset, options), dataset, options);
}

/** Those of the window and all others. */
export function allJourneys(dataset: CallDataset, { window, snapshot }: AnalysisOptions): CallJourney[] {
  return buildJourneys(dataset, { config: configIndex(snapshot), anchorMs: instantOf(window.anchorUtc) });
}

/** The cheap half of `analyze`: journeys that were built once serve every window with the same anchor. */
export function analyzeJourneys(
  all: readonly CallJourney[],
  dataset: CallDataset,
  { window, snapshot }: AnalysisOptions,
): CallAnalysis {
  // Stored times have one fixed form, so they are compared without being parsed.
  const journeys = all.filter(({ startUtc = '' }) => startUtc >= window.fromUtc && startUtc < window.toUtc);
  const coverage = computeCoverage(dataset, window, snapshot);
  return definedFields({
    window,
    journeys,
    stats: statsOf(journeys),
    coverage,
    capability: capabilityOf(dataset, snapshot, coverage),
    snapshotAt: snapshot?.createdAt,
    demo: onlyDemoRuns(dataset.runs),
  });
}

/** Whether a reader must be told that some of what is shown is made up. */
export function showsDemoData({ demo, journeys }: CallAnalysis): boolean {
  return demo || journeys.some((journey) => journey.demo);
}

/** Voice app, line and telemetry each record a call, and no id links them. */
const RECORDED_BY = {
  'voice-app': 'app',
  'direct-routing': 'line',
  pstn: 'line',
  'media-session': 'telemetry',
} as const satisfies Record<CallLeg['kind'], string>;

/** Whether one call can be several journeys. */
export function countsTwice({ journeys }: CallAnalysis): boolean {
  return new Set(journeys.map(({ legs }) => legs[0] && RECORDED_BY[legs[0].kind])).size > 1;
}
