/*
 * Merges an import into the stored calls, and takes one out again. A merge places each record by
 * its id, decides with compare whether it is new, a duplicate, an update or an ignored version,
 * and afterwards joins rows that only Excel made different. Joined rows note in alsoIn which other
 * runs brought them and at which row. removeRun depends on those notes to find a new owner.
 */
import { distinct } from '../../core/collections';
import { textNumbering } from '../journeys/textNumbering';
import { datedAsOriginal } from './datedAsOriginal';
import { type CallDataset, type CallRecord, type ImportRun, locatorOf, type MergeCounts } from './record';
import { counted } from './rows/countedIssues';
import { keyedByUtc, saysTheSame, withUtcTimes } from './rows/rowIdentity';
import { joined, joinSpreadsheetCopies, sameAfterExcel } from './rows/spreadsheetCopies';

/** Keeps a row seen twice once, and the newer of two versions. The run, with its counts, becomes the last one. */
export function mergeRun(
  dataset: CallDataset,
  run: ImportRun,
  records: readonly CallRecord[],
): { dataset: CallDataset; counts: MergeCounts } {
  const runTimes = new Map(dataset.runs.map((stored) => [stored.id, runTime(stored)]));
  const time = runTime(run);
  // Numbers must start at 0 and follow first appearance, because they serve as indexes in merged
  // and the stored records have to come before the new ones.
  const placeOf = textNumbering(dataset.records.length + records.length);
  const merged: CallRecord[] = [];
  for (const record of dataset.records.map(keyedByUtc)) {
    const place = placeOf(record.id);
    const twin = merged[place];
    merged[place] = twin ? joined(twin, record) : record;
  }

  const known = merged.length;
  const counts = { imported: 0, duplicates: 0, updated: 0, olderIgnored: 0 };
  for (const record of records) {
    const place = placeOf(record.id);
    const stored = merged[place];
    // An export of the same moment counts as later, so the row imported last wins a tie. A run
    // whose time is not known counts as 0.
    const outcome = stored ? compare(record, stored, time >= (runTimes.get(stored.runId) ?? 0)) : 'imported';
    counts[outcome]++;
    if (outcome === 'imported' || outcome === 'updated') merged[place] = record;
    // A duplicate that lacks the sessions of the stored record is not joined, or removing the
    // owner would credit its sessions to a run that never brought them.
    if (stored && outcome === 'duplicates' && hasSessions(record) === hasSessions(stored)) {
      merged[place] = joined(stored, record);
    }
  }
  const spare = joinSpreadsheetCopies(merged, run.source);
  // Only places from `known` on were counted as imported in this merge. With three imported and
  // two of them spare, one stays imported and two move to the duplicates.
  const copies = [...spare].filter((place) => place >= known).length;
  counts.imported -= copies;
  counts.duplicates += copies;

  const issues = [
    ...run.issues,
    ...counted('info', 'duplicates-skipped', counts.duplicates),
    ...counted('info', 'records-updated', counts.updated),
    ...counted('warning', 'older-version-ignored', counts.olderIgnored),
  ];
  const runs = [
    ...dataset.runs.filter(({ id }) => id !== run.id),
    { ...run, counts: { ...run.counts, ...counts }, issues },
  ];
  const dated = runs.map((each) => datedAsOriginal(each, runs));
  // The filter has to come last, since spare holds indexes into merged.
  const kept = spare.size > 0 ? merged.filter((_, place) => !spare.has(place)) : merged;
  return { dataset: { ...dataset, runs: dated, records: kept }, counts };
}

/** Its records pass to the first other run that brought them too. What the run had changed goes with it. */
export function removeRun(dataset: CallDataset, runId: string): CallDataset {
  const runs = dataset.runs.filter(({ id }) => id !== runId);
  // Looked up in the full list, as the removed run is no longer in runs.
  const zone = dataset.runs.find(({ id }) => id === runId)?.time.zone;
  const records = dataset.records.flatMap((record) =>
    record.runId === runId ? inherited(record, runs, zone) : record,
  );
  return { ...dataset, runs, records };
}

/** `zone` is that of the times in the record's values. */
function inherited(record: CallRecord, runs: readonly ImportRun[], zone?: string): CallRecord | [] {
  // The order of the runs decides who inherits, not the order of the keys in alsoIn.
  for (const run of runs) {
    const row = record.alsoIn?.[run.id];
    if (!row) continue;
    const values = run.time.zone === zone ? record.values : withUtcTimes(record.values, record.times);
    return { ...record, runId: run.id, locator: locatorOf(run, row), values };
  }
  return [];
}

export function describeRunForLog({ source, counts, issues }: ImportRun): string {
  const { rows, imported, updated, duplicates, rejected } = counts;
  const codes = issues.length > 0 ? ` [${distinct(issues.map(({ code }) => code)).join(',')}]` : '';
  return `${source}: ${rows} rijen, ${imported} nieuw, ${updated} bijgewerkt, ${duplicates} dubbel, ${rejected} overgeslagen${codes}`;
}

function runTime({ extractedAt, importedAt }: ImportRun): number {
  // A date that cannot be parsed gives NaN, with which each comparison would be false; 0 makes
  // such a run the oldest.
  return Date.parse(extractedAt ?? importedAt) || 0;
}

function compare(record: CallRecord, stored: CallRecord, fromLaterExport: boolean): keyof MergeCounts {
  // A Graph call record that was fetched without its sessions tells of no call, whatever its version.
  if (hasSessions(record) !== hasSessions(stored)) return hasSessions(record) ? 'updated' : 'duplicates';
  const ahead = (record.version ?? 0) - (stored.version ?? 0);
  if (ahead === 0 && (saysTheSame(record, stored) || sameAfterExcel(record, stored))) return 'duplicates';
  const isVersioned = record.version !== undefined || stored.version !== undefined;
  // As soon as either row has a version, export times no longer count, and a missing version is
  // taken as 0. An equal version with other content is therefore ignored, even from a later
  // export.
  return (isVersioned ? ahead > 0 : fromLaterExport) ? 'updated' : 'olderIgnored';
}

function hasSessions({ graph }: CallRecord): boolean {
  return graph !== undefined && graph.sessions.length > 0;
}
