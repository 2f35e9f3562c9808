/*
 * Turns the records of a data set into sorted journeys. Each record becomes a leg and goes to the
 * family whose rules can group it, except that a Graph call record is a group by itself. The
 * groups are then assembled, and candidates are linked once all journeys exist. Runs matter
 * throughout: they tell which rows are demo data and how late a row was last seen.
 */
import { indexBy } from '../../../core/collections';
import { compareText } from '../../../core/text';
import type { CallDataset, CallRecord, ImportRun } from '../../dataset/record';
import { profileOf } from '../../sources/profiles';
import { takenAt } from '../analysis/runFacts';
import type { ConfigIndex } from '../configIndex';
import type { CallLeg } from '../legs/record';
import { sessionLegs } from '../legs/sessionLegs';
import { toLeg } from '../legs/toLeg';
import { linkCandidates } from '../routes/candidates';
import { whileSharing } from '../sharing';
import { assemble } from './assemble';
import { groupPstn } from './copies';
import { groupDirectRouting } from './directRoutingGroups';
import { PSTN_SOURCES } from './families';
import type { CallJourney, LegGroup } from './record';
import { groupVoiceApp } from './voiceAppGroups';

export interface JourneyOptions {
  readonly config?: ConfigIndex;
  /** Stands in for the moment of the export where a record's run does not tell it. */
  readonly anchorMs?: number;
}

/**
 * Both lists grow together, so a leg and its record share an index and the grouping can pair them
 * by place.
 */
interface FamilyRows {
  readonly legs: CallLeg[];
  readonly records: CallRecord[];
}

/** All journeys of a data set, by start time. */
export function buildJourneys(dataset: CallDataset, options: JourneyOptions = {}): CallJourney[] {
  const demoRuns = new Set(dataset.runs.filter(({ demo }) => demo).map(({ id }) => id));
  const journeys = whileSharing(() => groupLegs(dataset, options).map((group) => assemble(group, demoRuns)));
  linkCandidates(journeys);
  // A journey without a start compares as empty text and comes first; equal starts are settled by
  // id, which keeps the order independent of the import.
  return journeys.sort((a, b) => compareText(a.startUtc ?? '', b.startUtc ?? '') || compareText(a.id, b.id));
}

function groupLegs({ runs, records }: CallDataset, { config, anchorMs }: JourneyOptions): LegGroup[] {
  const runById = indexBy(runs, ({ id }) => id);
  const takenById = new Map(runs.map((run) => [run.id, takenAt(run)]));
  const groups: LegGroup[] = [];
  const pstn: CallLeg[] = [];
  const voiceApp: FamilyRows = { legs: [], records: [] };
  const dr: FamilyRows = { legs: [], records: [] };
  for (const record of records) {
    // Only a damaged file holds a source without a profile, and nothing says what its values mean.
    if (!profileOf(record.source)) continue;
    const run = lastSeenIn(record, runById, takenById);
    // One such record already describes a whole call, so its sessions become the legs of one group
    // and are not matched with other rows.
    if (record.source === 'graph-call-record') {
      groups.push(graphGroup(record, run));
      continue;
    }
    const leg = toLeg(record, run, config, anchorMs);
    if (PSTN_SOURCES.includes(leg.source)) {
      pstn.push(leg);
    } else {
      // Whatever is neither PSTN nor voice app lands with Direct Routing, rows mapped by hand
      // included.
      const family = isVoiceAppLeg(leg, record) ? voiceApp : dr;
      family.legs.push(leg);
      family.records.push(record);
    }
  }
  return groups.concat(
    groupPstn(pstn),
    groupVoiceApp(voiceApp.legs, voiceApp.records, takenById),
    groupDirectRouting(dr.legs, dr.records),
  );
}

/** The record's run, taken as late as the newest export that has the row: whether a row is final goes by that one. */
function lastSeenIn(
  { runId, alsoIn }: CallRecord,
  runById: ReadonlyMap<string, ImportRun>,
  takenById: ReadonlyMap<string, number>,
): ImportRun | undefined {
  const run = runById.get(runId);
  if (!run || !alsoIn) return run;
  const takenOf = ({ id }: ImportRun) => takenById.get(id) ?? 0;
  let newest = run;
  for (const id of Object.keys(alsoIn)) {
    const other = runById.get(id);
    // On a tie the record's own run stays.
    if (other && takenOf(other) > takenOf(newest)) newest = other;
  }
  // Only the export time moves: a row from a run of 11:00 that is also in one of 23:00 keeps its
  // own run's id and demo mark but is dated 23:00. The copy leaves the shared run object as it
  // was.
  return newest === run ? run : { ...run, extractedAt: newest.extractedAt ?? newest.importedAt };
}

function isVoiceAppLeg({ kind, source }: CallLeg, { values }: CallRecord): boolean {
  // A row mapped by hand that has a correlation id goes to Direct Routing whatever its kind, or it
  // could not join the trunk rows with that id.
  return kind === 'voice-app' && !(source === 'manual' && values.correlationId);
}

function graphGroup(record: CallRecord, run?: ImportRun): LegGroup {
  return {
    legs: sessionLegs(record, run),
    family: 'graph-call-record',
    basis: 'graph-call-record',
    evidence: 'observed',
    idType: 'graphCallRecordId',
    value: record.values.rowId,
  };
}
