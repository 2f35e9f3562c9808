import { CircleCheck, CircleQuestionMark, CircleX, type LucideIcon, TriangleAlert } from 'lucide-react';
import { severityOrder } from '../../../snapshot/health/score';
import type { HealthCheck, Severity } from '../../../snapshot/record';
import type { Tone } from '../../shell/kit/tone';

export const META: Readonly<Record<Severity, { readonly icon: LucideIcon; readonly tone: Tone }>> = {
  fail: { icon: CircleX, tone: 'fail' },
  warn: { icon: TriangleAlert, tone: 'warn' },
  unknown: { icon: CircleQuestionMark, tone: 'neutral' },
  pass: { icon: CircleCheck, tone: 'ok' },
};

export const ORDER = severityOrder;

export function worstFirst(checks: readonly HealthCheck[]): HealthCheck[] {
  return checks.toSorted((left, right) => ORDER[left.severity] - ORDER[right.severity] || right.count - left.count);
}
