/*
 * Turns an analysis into a CSV with one row per journey. Each journey goes through `maskJourney`
 * before a column reads it, and one table of columns supplies both the headers and the cells. The
 * whole-text and piecewise functions build the same rows and differ in the writer they hand them
 * to.
 */
import { csvPieces, toCsv } from '../../csv/write';
import { formatInZone } from '../../time/localText';
import type { CallAnalysis } from '../analysis/analyze';
import type { CallJourney } from '../correlation/record';
import { maskJourney } from '../masking/maskJourney';
import { agentList, appList, type Cell, type Columns, cellsOf, LIST_SEPARATOR } from './columns';

/**
 * The keys are the header texts and their order is the header order, so renaming or moving an
 * entry changes the file format and the snapshot.
 */
const COLUMNS: Columns<{ readonly journey: CallJourney; readonly zone: string }> = {
  journey_id: ({ journey }) => journey.id,
  start_utc: ({ journey }) => journey.startUtc,
  start_local: ({ journey, zone }) => formatInZone(journey.startUtc, zone),
  time_zone: ({ zone }) => zone,
  caller: ({ journey }) => journey.caller?.value,
  caller_masked_by_source: ({ journey }) => journey.caller?.sourceMasked,
  dialed: ({ journey }) => journey.dialed?.value,
  auto_attendants: ({ journey }) => appList(journey.voiceApps, 'aa'),
  call_queues: ({ journey }) => appList(journey.voiceApps, 'cq'),
  answered_by_agent: ({ journey }) => agentList(journey.answers),
  outcome: ({ journey }) => journey.outcome.cls,
  outcome_evidence: ({ journey }) => journey.outcome.evidence,
  outcome_source_value: ({ journey }) => journey.outcome.raw,
  grouping: ({ journey }) => journey.grouping.basis,
  grouping_evidence: ({ journey }) => journey.grouping.evidence,
  sources: ({ journey }) => journey.sources.join(LIST_SEPARATOR),
  legs: ({ journey }) => journey.legs.length,
  flags: ({ journey }) => journey.flags.join(LIST_SEPARATOR),
  provisional: ({ journey }) => journey.provisional,
  demo: ({ journey }) => journey.demo,
};

export const JOURNEY_HEADERS: readonly string[] = Object.keys(COLUMNS);

/**
 * The flag is passed on for each journey, masked or not, so `maskJourney` decides what it means.
 * The zone comes from the analysis window, not from the journey.
 */
export function journeyRows({ journeys, window }: CallAnalysis, mask: boolean): Cell[][] {
  return journeys.map((journey) => cellsOf(COLUMNS, { journey: maskJourney(journey, mask), zone: window.zone }));
}

export function journeysCsv(analysis: CallAnalysis, mask: boolean): string {
  return toCsv(JOURNEY_HEADERS, journeyRows(analysis, mask));
}

/** The text of `journeysCsv`, for writing a file of any length. */
export function journeysCsvPieces(analysis: CallAnalysis, mask: boolean): Iterable<string> {
  // The rows are built in full before the writer is called; what comes in pieces is the text.
  return csvPieces(JOURNEY_HEADERS, journeyRows(analysis, mask));
}
