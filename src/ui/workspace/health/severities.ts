import { CircleCheck, CircleQuestionMark, CircleX, type LucideIcon, TriangleAlert } from 'lucide-react';
import type { HealthCheck, Severity } from '../../../snapshot/record';
import type { Tone } from '../../shell/kit/tone';

export const META: Readonly<Record<Severity, { readonly icon: LucideIcon; readonly tone: Tone }>> = {
  fail: { icon: CircleX, tone: 'fail' },
  warn: { icon: TriangleAlert, tone: 'warn' },
  unknown: { icon: CircleQuestionMark, tone: 'neutral' },
  pass: { icon: CircleCheck, tone: 'ok' },
};

/** The rank in a list of checks, lowest first: what was not assessed stands before what passed. */
export const ORDER: Readonly<Record<Severity, number>> = { fail: 0, warn: 1, unknown: 2, pass: 3 };

export function worstFirst(checks: readonly HealthCheck[]): HealthCheck[] {
  return checks.toSorted((left, right) => ORDER[left.severity] - ORDER[right.severity] || right.count - left.count);
}
