/*
 * Turns an analysis into a CSV with one row per leg, in journey order and then leg order. Legs do
 * not hold their position in the source file, so the data set is needed to find each leg's record
 * and its locator. Each leg goes through `maskLeg` before the columns read it, and the column
 * table also supplies the headers.
 */
import { indexBy } from '../../../core/collections';
import { csvPieces, toCsv } from '../../csv/write';
import type { CallDataset, RecordLocator } from '../../dataset/record';
import type { CallAnalysis } from '../analysis/analyze';
import type { CallLeg, LegDuration } from '../legs/record';
import { maskLeg } from '../masking/maskJourney';
import { agentList, appList, type Cell, type Columns, cellsOf, LIST_SEPARATOR, list } from './columns';

/**
 * Joins what a row needs from three places: the journey's id, the leg itself and the locator of
 * the record it was read from.
 */
interface LegRow {
  readonly journeyId: string;
  readonly leg: CallLeg;
  /** Absent when the leg's record is no longer in the data set. */
  readonly locator?: RecordLocator;
}

const COLUMNS: Columns<LegRow> = {
  journey_id: ({ journeyId }) => journeyId,
  leg_id: ({ leg }) => leg.id,
  leg_index: ({ leg }) => leg.index,
  source: ({ leg }) => leg.source,
  start_utc: ({ leg }) => leg.startUtc,
  end_utc: ({ leg }) => leg.endUtc,
  invite_utc: ({ leg }) => leg.inviteUtc,
  failure_utc: ({ leg }) => leg.failureUtc,
  original_start_text: ({ leg }) => leg.originalStart,
  original_zone: ({ leg }) => leg.zone,
  direction: ({ leg }) => leg.direction,
  call_type: ({ leg }) => leg.callType,
  from: ({ leg }) => leg.from?.value,
  to: ({ leg }) => leg.to?.value,
  // The display name wins over the value, so the Direct Routing row in the tests shows Bob Maes
  // and not the user's sign-in name.
  party: ({ leg }) => leg.party?.display ?? leg.party?.value,
  pstn_caller_id_field: ({ leg }) => leg.pstnNumbers?.callerId?.value,
  pstn_destination_number_field: ({ leg }) => leg.pstnNumbers?.destination?.value,
  auto_attendant: ({ leg }) => appList(leg.voiceApps, 'aa'),
  call_queue: ({ leg }) => appList(leg.voiceApps, 'cq'),
  agent_username: ({ leg }) => agentList(leg.answers),
  aa_portion_sec: ({ leg }) => secondsOf(leg, 'aa-portion'),
  cq_portion_sec: ({ leg }) => secondsOf(leg, 'cq-portion'),
  talk_time_sec: ({ leg }) => secondsOf(leg, 'talk-time'),
  invite_to_end_sec: ({ leg }) => secondsOf(leg, 'invite-to-end'),
  connected_sec: ({ leg }) => secondsOf(leg, 'connected'),
  duration_supplied_by: ({ leg }) => list(leg.durations.map(({ suppliedBy }) => suppliedBy)),
  // An answered queue reads `cq:agent-answered(Agent Answered)`: the scope, the class given to it,
  // and the source's own words in brackets.
  outcomes: ({ leg }) => leg.outcomes.map(({ scope, cls, raw }) => `${scope}:${cls}(${raw})`).join(LIST_SEPARATOR),
  sbc_fqdn: ({ leg }) => leg.technical?.sbcFqdn,
  final_sip_code: ({ leg }) => leg.technical?.finalSipCode,
  final_microsoft_subcode: ({ leg }) => leg.technical?.finalSubcode,
  final_sip_phrase: ({ leg }) => leg.technical?.phrase,
  success: ({ leg }) => leg.technical?.success,
  operator: ({ leg }) => leg.operator,
  connectivity: ({ leg }) => leg.connectivity?.value,
  source_ids: ({ leg }) => sourceIds(leg),
  // For a file inside an archive the entry names it more closely: `usage.zip` with entry `dr.csv`
  // gives `dr.csv`.
  source_file: ({ locator }) => locator?.entry ?? locator?.file,
  source_row: ({ locator }) => locator?.row,
  missing_fields: ({ leg }) => leg.missing.join(LIST_SEPARATOR),
  provisional: ({ leg }) => leg.provisional,
};

export const LEG_HEADERS: readonly string[] = Object.keys(COLUMNS);

export function legRows({ journeys }: CallAnalysis, dataset: CallDataset, mask: boolean): Cell[][] {
  // Indexed once, so finding a record does not mean scanning the whole data set for each leg.
  const records = indexBy(dataset.records, ({ id }) => id);
  // A journey without legs adds no row. A leg whose record is not found keeps its row, with the
  // file and row cells left empty.
  return journeys.flatMap(({ id, legs }) =>
    legs.map((leg) =>
      cellsOf(COLUMNS, { journeyId: id, leg: maskLeg(leg, mask), locator: records.get(leg.recordId)?.locator }),
    ),
  );
}

export function legsCsv(analysis: CallAnalysis, dataset: CallDataset, mask: boolean): string {
  return toCsv(LEG_HEADERS, legRows(analysis, dataset, mask));
}

/** The text of `legsCsv`, for writing a file of any length. */
export function legsCsvPieces(analysis: CallAnalysis, dataset: CallDataset, mask: boolean): Iterable<string> {
  return csvPieces(LEG_HEADERS, legRows(analysis, dataset, mask));
}

/**
 * Takes the first duration of the kind. Zero seconds is returned as 0, while a kind the leg lacks
 * gives undefined, so the two stay distinct.
 */
function secondsOf({ durations }: CallLeg, kind: LegDuration['kind']): number | undefined {
  return durations.find((duration) => duration.kind === kind)?.seconds;
}

/** Without the source row, which has columns of its own. */
function sourceIds({ ids }: CallLeg): string {
  // A leg with `conferenceId` c1 and a `sourceRow` of `calls.csv#2` gives just `conferenceId=c1`.
  return ids
    .filter(({ type }) => type !== 'sourceRow')
    .map(({ type, value }) => `${type}=${value}`)
    .join(LIST_SEPARATOR);
}
