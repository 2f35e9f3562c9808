/*
 * Answers small questions about import runs, so that coverage and capability judge age, sources,
 * columns and issues in the same way. The list checks hold as soon as one run fits, except the
 * demo check, which needs them all.
 */
import type { ImportRun } from '../../dataset/record';
import type { ImportIssue } from '../../issue';
import type { CallField } from '../../sources/fields';
import type { SourceId } from '../../sources/profile';
import { instantOf } from '../../time/instants';

/** When the data left its source. A time that cannot be read counts as long ago, so that it proves nothing. */
export function takenAt(run: ImportRun): number {
  // The import time stands in when there is no extraction time. An unreadable time gives NaN,
  // which `|| 0` turns into a number that can be compared.
  return instantOf(run.extractedAt ?? run.importedAt) || 0;
}

export function newestTakenAt(runs: readonly ImportRun[]): number {
  return runs.reduce((newest, run) => Math.max(newest, takenAt(run)), 0);
}

export function onlyDemoRuns(runs: readonly ImportRun[]): boolean {
  // `every` is true for an empty list, so the length is tested to keep an empty data set from
  // passing as a demo.
  return runs.length > 0 && runs.every((run) => run.demo);
}

export function hasRunOf(runs: readonly ImportRun[], sources: readonly SourceId[]): boolean {
  return runs.some((run) => sources.includes(run.source));
}

export function mapsField(runs: readonly ImportRun[], field: CallField): boolean {
  return runs.some((run) => run.mapping[field]);
}

export function carriesIssue(runs: readonly ImportRun[], code: ImportIssue['code']): boolean {
  return runs.some((run) => run.issues.some((issue) => issue.code === code));
}
