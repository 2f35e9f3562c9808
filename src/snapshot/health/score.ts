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

export function scoreWord(score: number, coverage: number, lang: Lang = 'nl'): string {
  const words = L(lang).score;
  if (coverage === 0) return words.none;
  if (score >= 90) return words.excellent;
  if (score >= 75) return words.good;
  return score >= 55 ? words.attention : words.critical;
}
