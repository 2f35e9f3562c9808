/*
 * Builds call records of several sources, timed from one fixed noon, and feeds them to
 * `buildJourneys`. The row helpers tie each row to a run named after its source and give the rows
 * of one call a shared identifier. The journey helpers wrap such rows in a dataset and correlate
 * them, optionally against a snapshot.
 */
import type { CallRecord, ImportRun, RecordValues } from '../../../src/calls/dataset/record';
import type { GraphIdentity } from '../../../src/calls/dataset/rows/graphCall';
import { configIndex } from '../../../src/calls/journeys/configIndex';
import { buildJourneys } from '../../../src/calls/journeys/correlation/buildJourneys';
import type { CallJourney } from '../../../src/calls/journeys/correlation/record';
import type { SourceId } from '../../../src/calls/sources/profile';
import { utcText } from '../../../src/calls/time/instants';
import type { Snapshot } from '../../../src/snapshot/record';
import { callDataset, callRecord, importRun } from './callRecords';

/** The moment from which the rows below count their seconds. */
export const NOON = Date.parse('2026-03-10T12:00:00Z');

/** A run of one row, whose id is its source. */
export function runOf(source: SourceId, fields: Partial<ImportRun> = {}): ImportRun {
  return importRun({ id: source, source, ...fields });
}

/**
 * With `seconds` 90 the row starts at 12:01:30. These `times` replace the default ones of
 * `callRecord` as a whole.
 */
export function rowOf(source: SourceId, values: RecordValues, seconds = 0): CallRecord {
  return callRecord(source, values, { runId: source, times: { start: utcText(NOON + seconds * 1000) } });
}

/**
 * One record holds all pairs: the first becomes session `s0`, the second `s1`. A side left out of
 * a pair stays undefined.
 */
export function graphRowOf(...pairs: [caller?: GraphIdentity, callee?: GraphIdentity][]): CallRecord {
  const sessions = pairs.map(([caller, callee], at) => ({ id: `s${at}`, caller, callee, segmentCount: 1 }));
  return { ...rowOf('graph-call-record', { rowId: 'call' }), graph: { participants: [], sessions } };
}

/**
 * The empty list is passed on purpose, because leaving it out would add the default run of
 * `callDataset`.
 */
export function journeysOf(records: readonly CallRecord[], snapshot?: Snapshot): CallJourney[] {
  return buildJourneys(callDataset(records, []), { config: configIndex(snapshot) });
}

/** The one journey that the rows make. */
export function journeyOf(records: readonly CallRecord[], snapshot?: Snapshot): CallJourney {
  // No journey at all fails just like two or more.
  const [journey, ...others] = journeysOf(records, snapshot);
  if (!journey || others.length > 0) throw new Error('The rows do not make one journey');
  return journey;
}

/** Call-flow rows of one call. */
export function flowRows(...legs: RecordValues[]): CallRecord[] {
  return legs.map((values) => rowOf('vaac-call-flow', { conferenceId: 'call', ...values }));
}

/** Direct Routing rows of one call, a second apart. */
export function trunkRows(...legs: RecordValues[]): CallRecord[] {
  // The third leg starts at 12:00:02. A leg's own `correlationId` wins over the shared one.
  return legs.map((values, at) => rowOf('tac-direct-routing', { correlationId: 'call', ...values }, at));
}
