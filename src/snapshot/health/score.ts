import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import type { HealthCheck, Severity, SeverityTally } from '../record';

export interface HealthScore {
  /** 0 to 100. */
  readonly score: number;
  /** The number of checks that were assessed. */
  readonly coverage: number;
  readonly total: number;
}

/** The rank in a list of checks, lowest first: what was not assessed stands before what passed. */
export const severityOrder: Readonly<Record<Severity, number>> = { fail: 0, warn: 1, unknown: 2, pass: 3 };

/** Of equally severe checks, the one with the most items first. */
export function worstFirst(checks: readonly HealthCheck[]): HealthCheck[] {
  return checks.toSorted((a, b) => severityOrder[a.severity] - severityOrder[b.severity] || b.count - a.count);
}

export function healthTally(checks: readonly HealthCheck[]): Required<SeverityTally> {
  const count = (severity: Severity) => checks.filter((check) => check.severity === severity).length;
  return { pass: count('pass'), warn: count('warn'), fail: count('fail'), unknown: count('unknown') };
}

/** A warning counts half and a failure nothing; a check that was not assessed only lowers the coverage. */
export function healthScore(health: readonly HealthCheck[] | SeverityTally): HealthScore {
  const { pass, warn, fail, unknown = 0 } = 'pass' in health ? health : healthTally(health);
  const coverage = pass + warn + fail;
  const score = coverage === 0 ? 0 : Math.round((100 * pass + 50 * warn) / coverage);
  return { score, coverage, total: coverage + unknown };
}

/** Decides the colour of a score, in the window and in the report. */
export function scoreSeverity(score: number): Exclude<Severity, 'unknown'> {
  if (score >= 75) return 'pass';
  return score >= 55 ? 'warn' : 'fail';
}

export function scoreWord(score: number, coverage: number, lang: Lang = 'nl'): string {
  const words = L(lang).score;
  if (coverage === 0) return words.none;
  if (score >= 90) return words.excellent;
  if (score >= 75) return words.good;
  return score >= 55 ? words.attention : words.critical;
}
