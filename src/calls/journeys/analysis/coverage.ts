/*
 * Works out how much of a window the imported runs prove to cover, per source and overall. Runs
 * are grouped by source; each group's provable periods are merged and subtracted from the window,
 * which leaves the gaps. The stretch just before an export, where the source may lag behind, is
 * kept apart as a latency tail. Gaps, tails, row counts and issues give each source a status, and
 * these are folded into one. The same facts also yield the list of codes for what is missing.
 */
import { latestFirst } from '../../../core/clock';
import { distinct, groupBy } from '../../../core/collections';
import { definedFields } from '../../../core/values';
import type { Snapshot } from '../../../snapshot/record';
import type { CallDataset, CallRecord, ImportRun } from '../../dataset/record';
import type { SourceId } from '../../sources/profile';
import { profileOf } from '../../sources/profiles';
import { instantOf, MINUTE, utcText } from '../../time/instants';
import { mergeIntervals, subtractIntervals, type UtcInterval } from '../../time/intervals';
import type { AnalysisWindow } from '../../time/windows';
import { DR_SOURCES, VOICE_APP_SOURCES } from '../correlation/families';
import { configuredConnectivityLite } from './connectivity';
import { carriesIssue, hasRunOf, mapsField, newestTakenAt, takenAt } from './runFacts';

export type SourceStatus = 'stale' | 'confirmed-zero' | 'empty-source' | 'partial' | 'complete-for-period';
/**
 * `no-data` exists for the data set alone: a source is listed because it has a run.
 */
export type CoverageStatus = SourceStatus | 'no-data';

export type MissingCode =
  | 'period-unconfirmed'
  | 'possible-truncation'
  | 'stale'
  | 'window-gap'
  | 'latency'
  | 'no-source'
  | 'no-agent-data'
  | 'no-legs'
  | 'no-dr-technical'
  | 'no-caller-numbers'
  | 'no-call-identifier';

export interface CoverageSource {
  readonly source: SourceId;
  readonly runIds: readonly string[];
  readonly lastImport: string;
  /**
   * Absent when no run of the source has an extraction time.
   */
  readonly extractedAt?: string;
  /** The periods that the runs prove to cover, merged. */
  readonly requested: readonly UtcInterval[];
  /**
   * What is left of the window after `requested` is taken out.
   */
  readonly gaps: readonly UtcInterval[];
  /** The parts of the window of which the source may not have published everything when the exports were taken. */
  readonly latencyTails: readonly UtcInterval[];
  /** From the earliest to the latest start of the source's records, inside the window or not. */
  readonly observed?: UtcInterval;
  readonly recordsInWindow: number;
  readonly status: SourceStatus;
}

/** How complete a data set is over a window. */
export interface SourceCoverage {
  readonly window: AnalysisWindow;
  readonly sources: readonly CoverageSource[];
  readonly status: CoverageStatus;
  readonly missing: readonly MissingCode[];
}

/**
 * Each code is paired with whether it applies, so the order of the list is the order in which
 * codes are reported.
 */
type MissingChecks = readonly (readonly [code: MissingCode, applies: boolean])[];

/** The first status whose list holds the status of every source. */
const OVERALL: readonly (readonly [overall: SourceStatus, allowed: readonly SourceStatus[]])[] = [
  ['confirmed-zero', ['confirmed-zero']],
  ['empty-source', ['empty-source', 'confirmed-zero']],
  ['stale', ['stale']],
  ['complete-for-period', ['complete-for-period', 'confirmed-zero']],
];

export function computeCoverage(dataset: CallDataset, window: AnalysisWindow, snapshot?: Snapshot): SourceCoverage {
  if (dataset.runs.length === 0) return { window, sources: [], status: 'no-data', missing: ['no-source'] };
  const perSource = Array.from(
    groupBy(dataset.runs, (run) => run.source),
    ([source, runs]) => ({
      runs,
      coverage: coverageOfSource(source, runs, dataset.records, window),
    }),
  );
  const checks = [
    ...perSource.flatMap(({ coverage, runs }) => sourceChecks(coverage, runs)),
    ...datasetChecks(dataset.runs, snapshot),
  ];
  const sources = perSource
    .map(({ coverage }) => coverage)
    .sort((left, right) => (left.source < right.source ? -1 : 1));
  // The order of `OVERALL` matters: sources that are all `confirmed-zero` would also fit
  // `empty-source`. A mix that fits no list, such as one stale and one complete source, becomes
  // `partial`. A code raised by two sources is listed once.
  return {
    window,
    sources,
    status: OVERALL.find(([, allowed]) => sources.every(({ status }) => allowed.includes(status)))?.[0] ?? 'partial',
    missing: distinct(checks.filter(([, applies]) => applies).map(([code]) => code)),
  };
}

function coverageOfSource(
  source: SourceId,
  runs: readonly ImportRun[],
  records: readonly CallRecord[],
  window: AnalysisWindow,
): CoverageSource {
  const runIds = runs.map((run) => run.id);
  // A run that proves no period adds nothing here, so its source may show a gap although it has
  // records there.
  const requested = mergeIntervals(runs.flatMap((run) => coveredPeriod(run) ?? []));
  const gaps = subtractIntervals(window, requested);
  const latencyTails = latencyTailsOf(runs, profileOf(source).latency.provisionalMinutes * MINUTE, window);
  return definedFields({
    source,
    runIds,
    lastImport: latestOf(runs.map((run) => run.importedAt)) ?? '',
    extractedAt: latestOf(runs.flatMap((run) => run.extractedAt ?? [])),
    requested,
    gaps,
    latencyTails,
    ...recordSpread(records, new Set(runIds), window),
    status: statusOf(runs, window, gaps.length > 0, latencyTails.length > 0),
  });
}

/**
 * Gives undefined for an empty list. Sorting a copy leaves the caller's array as it was.
 */
function latestOf(times: readonly string[]): string | undefined {
  return times.toSorted(latestFirst)[0];
}

/**
 * An export holds no calls from after it was taken, and only those from before the delay are sure to be in it. One of
 * which no row could be read proves nothing.
 */
function coveredPeriod(run: ImportRun, delayMs = 0): UtcInterval | undefined {
  const { requested, counts } = run;
  // An export with 0 rows passes, since an empty result still says something about its period.
  // With 5 rows of which 5 were rejected, it does not.
  if (!requested || (counts.rows > 0 && counts.rejected === counts.rows)) return undefined;
  const end = takenAt(run) - delayMs;
  // A period requested until 18:00 but exported at 12:00 ends at 12:00, or at 11:30 with a delay
  // of 30 minutes.
  return end < instantOf(requested.toUtc) ? { ...requested, toUtc: utcText(end) } : requested;
}

/** The delay before each export, but for what a later one holds for sure. */
function latencyTailsOf(runs: readonly ImportRun[], delayMs: number, window: AnalysisWindow): UtcInterval[] {
  // With a delay of 60 minutes, exports taken at 12:00 and 14:00 leave 11:00 to 12:00 and 13:00 to
  // 14:00 in doubt.
  const delays = runs.map(takenAt).map((taken) => ({ fromUtc: utcText(taken - delayMs), toUtc: utcText(taken) }));
  // If the export of 14:00 was requested for 10:00 to 14:00, it is sure from 10:00 to 13:00, which
  // settles the first of those two stretches.
  const sure = runs.flatMap((run) => coveredPeriod(run, delayMs) ?? []);
  // The inner subtraction gives the window outside the delays. Taking that and the sure periods
  // from the window leaves the delays that lie inside it and are still in doubt, here 13:00 to
  // 14:00.
  return subtractIntervals(window, [...subtractIntervals(window, delays), ...sure]);
}

function recordSpread(
  records: readonly CallRecord[],
  runIds: ReadonlySet<string>,
  window: AnalysisWindow,
): Pick<CoverageSource, 'observed' | 'recordsInWindow'> {
  // Empty text stands for no record yet. It sorts before any other text, so `latest` needs no
  // special case but `earliest` does.
  let earliest = '';
  let latest = '';
  let recordsInWindow = 0;
  for (const record of records) {
    if (!runIds.has(record.runId)) continue;
    // Stored times have one fixed form, so they are compared without being parsed.
    const { start } = record.times;
    if (!earliest || start < earliest) earliest = start;
    if (start > latest) latest = start;
    // The start of the window belongs to it and the end does not, so a call on the border of two
    // adjoining windows is counted once.
    if (start >= window.fromUtc && start < window.toUtc) recordsInWindow++;
  }
  return { observed: earliest ? { fromUtc: earliest, toUtc: latest } : undefined, recordsInWindow };
}

/**
 * The first test that applies decides. Age comes first, because exports taken before the window
 * began say nothing about it, whether they have rows or not.
 */
function statusOf(
  runs: readonly ImportRun[],
  window: AnalysisWindow,
  hasGaps: boolean,
  hasTail: boolean,
): SourceStatus {
  if (newestTakenAt(runs) < instantOf(window.fromUtc)) return 'stale';
  if (runs.every((run) => run.counts.rows === 0)) {
    // One confirmed run is enough, but the runs together must leave no gap in the window.
    return !hasGaps && runs.some((run) => run.zeroConfirmed) ? 'confirmed-zero' : 'empty-source';
  }
  // Reached when at least one run has rows. Any single doubt makes the source partial.
  return hasGaps || hasTail || carriesIssue(runs, 'possible-truncation') ? 'partial' : 'complete-for-period';
}

function sourceChecks({ status, gaps, latencyTails }: CoverageSource, runs: readonly ImportRun[]): MissingChecks {
  // One run without a requested period raises the first code, even if other runs cover the whole
  // window.
  return [
    ['period-unconfirmed', runs.some((run) => !run.requested)],
    ['possible-truncation', carriesIssue(runs, 'possible-truncation')],
    ['stale', status === 'stale'],
    ['window-gap', gaps.length > 0],
    ['latency', latencyTails.length > 0],
  ];
}

function datasetChecks(runs: readonly ImportRun[], snapshot: Snapshot | undefined): MissingChecks {
  // Trunk data rules out three of the checks below: legs, technical details and caller numbers.
  const noTrunkData = !hasRunOf(runs, DR_SOURCES);
  const hasCallFlows = hasRunOf(runs, VOICE_APP_SOURCES);
  // Without a snapshot, Direct Routing cannot be ruled out, so its missing data is reported. With
  // one, it is reported only if numbers or gateways are configured. Caller numbers are reported
  // only where call flows were imported.
  return [
    ['no-agent-data', !mapsField(runs, 'agentUsername')],
    ['no-legs', noTrunkData && !hasCallFlows && !mapsField(runs, 'leg')],
    ['no-dr-technical', noTrunkData && (!snapshot || configuredConnectivityLite(snapshot).dr)],
    ['no-caller-numbers', noTrunkData && hasCallFlows && !mapsField(runs, 'callerNumber')],
    ['no-call-identifier', carriesIssue(runs, 'no-call-identifier')],
  ];
}
