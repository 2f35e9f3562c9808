import { takenAt } from '../journeys/analysis/runFacts';
import type { ImportRun } from './record';

/** Excel gives a file that it saves a later time, but no later calls: such a copy was taken when its original was. */
export function datedAsOriginal(run: ImportRun, runs: readonly ImportRun[]): ImportRun {
  const original = runs.find((other) => isCopyOf(run, other) && takenAt(other) < takenAt(run));
  return original ? { ...run, extractedAt: original.extractedAt ?? original.importedAt } : run;
}

/** The same source and rows, whose times have lost their seconds. */
function isCopyOf({ source, observed, counts }: ImportRun, other: ImportRun): boolean {
  if (!observed || !other.observed || source !== other.source || counts.rows !== other.counts.rows) return false;
  const span = [observed.fromUtc, observed.toUtc].join();
  const original = [other.observed.fromUtc, other.observed.toUtc].join();
  return span !== original && span === original.replace(/:\d\d\.\d{3}Z/g, ':00.000Z');
}
