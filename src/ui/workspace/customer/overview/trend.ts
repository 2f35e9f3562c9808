import type { HistoryEntry } from '../../../../core/history/record';
import type { TrendPoint } from '../../../shell/kit/figures/chartGeometry';
import { formatShortDate } from '../../../shell/language/format';

/** The counts of an export that the trend chart can show. */
export const METRICS = ['users', 'assignedNumbers', 'callQueues', 'autoAttendants', 'resourceAccounts'] as const;

export type Metric = (typeof METRICS)[number];

/** From exports that stand newest first, a series that starts with the oldest. */
export function trendPoints(exports: readonly HistoryEntry[], metric: Metric): TrendPoint[] {
  return exports
    .map(({ createdAt, counts }) => ({ date: createdAt, label: formatShortDate(createdAt), value: counts[metric] }))
    .reverse();
}
