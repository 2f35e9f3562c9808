/*
 * Translates a score's severity into a UI tone; only 'pass' gets another name.
 */
import { scoreSeverity } from '../../../snapshot/health/score';

export type Tone = 'ok' | 'warn' | 'fail' | 'info' | 'neutral';

export function scoreTone(score: number): 'ok' | 'warn' | 'fail' {
  const severity = scoreSeverity(score);
  return severity === 'pass' ? 'ok' : severity;
}
