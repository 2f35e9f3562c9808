/*
 * Gives each severity its icon and tone in one table, shared by the icons and badges of the health
 * rows. A new severity does not compile until it has an entry.
 */
import { CircleCheck, CircleQuestionMark, CircleX, type LucideIcon, TriangleAlert } from 'lucide-react';
import type { Severity } from '../../../snapshot/record';
import type { Tone } from '../../shell/kit/tone';

export const META: Readonly<Record<Severity, { readonly icon: LucideIcon; readonly tone: Tone }>> = {
  fail: { icon: CircleX, tone: 'fail' },
  warn: { icon: TriangleAlert, tone: 'warn' },
  unknown: { icon: CircleQuestionMark, tone: 'neutral' },
  pass: { icon: CircleCheck, tone: 'ok' },
};

/** @public */
export { severityOrder as ORDER } from '../../../snapshot/health/score';
