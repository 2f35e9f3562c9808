/*
 * Shapes the analysis into JSON documents: the whole of it, or one journey as a case with the
 * source records and runs it rests on. Journeys pass through the masking step with the caller's
 * `mask` flag, and runs and records are copied field by field. The whole document can also be
 * written in pieces, which depends on the field order of the object form, so the two must change
 * together.
 */
import { definedFields } from '../../../core/values';
import type { Snapshot } from '../../../snapshot/record';
import type { CallDataset, CallRecord, ImportRun } from '../../dataset/record';
import type { CallAnalysis } from '../analysis/analyze';
import type { CallJourney } from '../correlation/record';
import { compareWithConfig } from '../explanation/crossCheck';
import { explainJourney } from '../explanation/explainJourney';
import { maskCrossCheck } from '../masking/maskCrossCheck';
import { maskJourney } from '../masking/maskJourney';
import { maskValues } from '../masking/maskValues';

export interface DocumentMeta {
  readonly generatedAt: string;
  readonly customer: string;
}

/**
 * A case carries this text with `/case` appended, so a change here renames both formats.
 */
export const JSON_SCHEMA = 'quorvane/call-journeys/1';

/** In English whatever the language: they belong to the file format. */
const DEFINITIONS = {
  evidence: {
    observed: 'read directly from a source field',
    correlated: 'linked through a documented identifier within its documented scope',
    inferred: 'hypothesis, not proven',
    unknown: 'cannot be established',
  },
  durations: {
    'aa-portion': 'time in the auto attendant portion',
    'cq-portion': 'time in the call queue portion',
    'talk-time': 'time the agent spoke with the caller',
    'invite-to-end': 'Direct Routing: from INVITE to call end or failure',
    connected: 'PSTN: how long the call was connected',
    session: 'Graph session duration',
  },
} as const;

const CONFIGURATION_NOTE = 'research signals; configuration does not prove the route a call took';

/** The runs as they may leave the system; all of them when no ids are given. */
export function runSummary(dataset: CallDataset, ids?: ReadonlySet<string>) {
  // Without `ids` the optional call gives undefined and `?? true` keeps the run; an empty set
  // keeps none.
  return dataset.runs.filter(({ id }) => ids?.has(id) ?? true).map(summaryOf);
}

/** The whole analysis as one document. Write it with `normalizedJsonPieces`. */
export function normalizedJson(analysis: CallAnalysis, dataset: CallDataset, mask: boolean, meta: DocumentMeta) {
  // `journeys` must stay the last field, because `normalizedJsonPieces` cuts the text at the last
  // closing bracket.
  return {
    schema: JSON_SCHEMA,
    generatedAt: meta.generatedAt,
    customer: meta.customer,
    masked: mask,
    demo: analysis.demo,
    window: analysis.window,
    coverage: analysis.coverage,
    capability: analysis.capability,
    stats: analysis.stats,
    definitions: DEFINITIONS,
    runs: runSummary(dataset),
    journeys: analysis.journeys.map((journey) => maskJourney(journey, mask)),
  };
}

/** The indented text of `normalizedJson`, a journey at a time: as one string it can outgrow what a string holds. */
export function* normalizedJsonPieces(
  analysis: CallAnalysis,
  dataset: CallDataset,
  mask: boolean,
  meta: DocumentMeta,
): Generator<string> {
  // With its journeys taken out, the list is written as `[]`, and the frame holds everything else
  // at its usual size.
  const frame = JSON.stringify(normalizedJson({ ...analysis, journeys: [] }, dataset, mask, meta), null, 2);
  // The journeys are the last field, so the last bracket closes their list.
  const listEnd = frame.lastIndexOf(']');
  yield frame.slice(0, listEnd);
  for (const [at, journey] of analysis.journeys.entries()) {
    // A journey lies two levels deep, hence the 4 extra spaces after each line break. Line breaks
    // inside values are escaped by `JSON.stringify`, so only the layout shifts.
    const text = `\n${JSON.stringify(maskJourney(journey, mask), null, 2)}`;
    yield (at > 0 ? ',' : '') + text.replaceAll('\n', '\n    ');
  }
  // Two journeys give `[`, the first, a comma, the second, then a line break, 2 spaces and `]`.
  // With none, the two slices join to `[]` again.
  yield (analysis.journeys.length > 0 ? '\n  ' : '') + frame.slice(listEnd);
}

/** One journey with all that it rests on, for a colleague or a support engineer. */
export function caseJson(
  journey: CallJourney,
  analysis: CallAnalysis,
  dataset: CallDataset,
  snapshot: Snapshot | undefined,
  mask: boolean,
  meta: DocumentMeta,
) {
  const recordIds = new Set(journey.legs.map(({ recordId }) => recordId));
  const records = dataset.records.filter(({ id }) => recordIds.has(id));
  // Also feeds the explanation, so its lines quote the journey as masked.
  const shown = maskJourney(journey, mask);
  // Compared before masking, since masked names could no longer be matched with the configuration;
  // the result is masked afterwards.
  const { signals } = maskCrossCheck(compareWithConfig(journey, snapshot), snapshot, mask);
  return {
    schema: `${JSON_SCHEMA}/case`,
    generatedAt: meta.generatedAt,
    customer: meta.customer,
    masked: mask,
    window: analysis.window,
    journey: shown,
    explanation: explainJourney(shown),
    configuration: { signals, note: CONFIGURATION_NOTE },
    candidates: journey.candidates,
    sourceRecords: records.map((record) => sourceRecord(record, mask)),
    runs: runSummary(dataset, new Set(records.map(({ runId }) => runId))),
  };
}

function summaryOf(run: ImportRun) {
  // Named one by one, so a field added to `ImportRun` stays out of the documents until it is
  // listed here.
  return definedFields({
    id: run.id,
    source: run.source,
    profileStatus: run.profileStatus,
    schemaVersion: run.schemaVersion,
    fileName: run.fileName,
    entryName: run.entryName,
    fileSha256: run.fileSha256,
    importedAt: run.importedAt,
    extractedAt: run.extractedAt,
    requested: run.requested,
    requestedBasis: run.requestedBasis,
    observed: run.observed,
    time: run.time,
    tenantId: run.tenantId,
    tenantBasis: run.tenantBasis,
    counts: run.counts,
    issues: run.issues,
    zeroConfirmed: run.zeroConfirmed,
    demo: run.demo,
  });
}

function sourceRecord({ id, source, locator, version, times, values }: CallRecord, mask: boolean) {
  // `runId` is not copied; a case uses it only to pick the runs it lists.
  return definedFields({ id, source, locator, version, times, values: maskValues(values, mask) });
}
