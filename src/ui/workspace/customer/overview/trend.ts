import type { HistoryEntry } from '../../../../core/history/record';
import { knownCounts } from '../../../../snapshot/counts';
import type { TrendPoint } from '../../../shell/kit/figures/chartGeometry';
import { formatShortDate } from '../../../shell/language/format';

/** The counts of an export that the trend chart can show. */
export const METRICS = ['users', 'assignedNumbers', 'callQueues', 'autoAttendants', 'resourceAccounts'] as const;

export type Metric = (typeof METRICS)[number];

/** From exports that stand newest first, a series that starts with the oldest. An unknown count is no point of it. */
export function trendPoints(exports: readonly HistoryEntry[], metric: Metric): TrendPoint[] {
  return exports
    .flatMap((entry) => {
      const value = knownCounts(entry)[metric];
      return value === undefined ? [] : { date: entry.createdAt, label: formatShortDate(entry.createdAt), value };
    })
    .reverse();
}
