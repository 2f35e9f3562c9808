/*
 * Builds the part of a leg that can be read the same way for each source: times, identifiers,
 * missing fields and the provisional flag. The profile of the source says which fields are
 * identifiers, which are essential and how long its data may lag. The run adds the column mapping,
 * the zone and the moment the data was taken.
 */
import type { Draft } from '../../../core/values';
import type { CallRecord, ImportRun, RecordValues } from '../../dataset/record';
import { type CallField, fieldEntries } from '../../sources/fields';
import { profileOf } from '../../sources/profiles';
import { MINUTE } from '../../time/instants';
import { VOICE_APP_SOURCES } from '../correlation/families';
import { fitted, NO_ITEMS } from '../fitted';
import { remembered } from '../remembered';
import { classifyCqResult } from '../results/voiceAppResults';
import { num } from '../sourceText';
import type { CallLeg, LegIdentifier } from './record';

const idFieldsOf = remembered((source) => fieldEntries(profileOf(source)?.ids ?? {}));
const instantOfRun = remembered(Date.parse);

/** What the legs of all sources have in common; the reader of the record's source fills in the rest. */
export function bareLeg(record: CallRecord, run?: ImportRun, anchorMs?: number): Draft<CallLeg> {
  const { id, runId, source, values, times } = record;
  return {
    id,
    recordId: id,
    runId,
    source,
    kind: 'voice-app',
    index: num(values.leg),
    startUtc: times.start,
    endUtc: times.end,
    inviteUtc: times.invite,
    failureUtc: times.failure,
    originalStart: values.startTime,
    zone: run?.time.zone ?? 'UTC',
    voiceApps: NO_ITEMS,
    durations: NO_ITEMS,
    outcomes: NO_ITEMS,
    answers: NO_ITEMS,
    ids: idsOf(record),
    missing: missingFields(record, run),
    provisional: isProvisional(record, run, anchorMs),
  };
}

export function idsOf({ source, values, locator }: CallRecord): LegIdentifier[] {
  const ids: LegIdentifier[] = [];
  for (const [field, type] of idFieldsOf(source)) {
    const value = values[field];
    // Absent and empty values are skipped, so an identifier from these fields has a text to match
    // on.
    if (value) ids.push({ type, value });
  }
  // Row 7 of entry `dr.csv` gives `dr.csv#7`. As this is added for each record, the list is not
  // empty even when the source gave no ids.
  ids.push({ type: 'sourceRow', value: `${locator.entry ?? locator.file}#${locator.row}` });
  return fitted(ids);
}

/** A field without a column is the run's shortcoming, not the row's. */
export function missingFields({ source, values }: CallRecord, run?: ImportRun): CallField[] {
  // Without a run there is no mapping to tell an empty cell from an absent column, so nothing is
  // reported.
  if (!run) return [];
  const expected = VOICE_APP_SOURCES.includes(source) ? callFlowEssentials(values) : profileOf(source).essential;
  return fitted(expected.filter((field) => !values[field] && run.mapping[field]));
}

/** A call-flow row rightly leaves empty the columns of what the call did not reach. */
function callFlowEssentials(values: RecordValues): CallField[] {
  // A row with an attendant but no queue is expected to have `leg` and `aaResult`; an empty
  // `cqResult` is then not counted as missing.
  const fields: CallField[] = ['leg'];
  if (values.aaName || values.aaResourceAccount) fields.push('aaResult');
  if (values.cqName || values.cqResourceAccount) fields.push('cqResult');
  if (classifyCqResult(values.cqResult) === 'agent-answered') fields.push('agentUsername');
  return fields;
}

function isProvisional({ source, times }: CallRecord, run?: ImportRun, anchorMs?: number): boolean {
  const delayMs = profileOf(source).latency.provisionalMinutes * MINUTE;
  const runMs = instantOfRun(run?.extractedAt ?? run?.importedAt);
  // When the run's time cannot be parsed, the caller's anchor stands in; without either, the leg
  // is not provisional.
  const takenMs = Number.isNaN(runMs) ? anchorMs : runMs;
  // With a delay of 30 minutes and data taken at 12:00, a leg that started at 11:30 is provisional
  // and one from 11:29 is not. A delay of zero rules it out, as does a start that cannot be
  // parsed, since comparing with NaN is false.
  return takenMs !== undefined && delayMs > 0 && Date.parse(times.start) >= takenMs - delayMs;
}
