/*
 * Charts how one count develops over a customer's exports and lets the user choose which count.
 * The choice is held by the caller: it goes out through onMetric and comes back as metric, from
 * which the points are computed at each draw.
 */
import { ChartLine } from 'lucide-react';
import type { HistoryEntry } from '../../../../core/history/record';
import { Segmented } from '../../../shell/kit/controls/Segmented';
import { TrendChart } from '../../../shell/kit/figures/TrendChart';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { formatDate } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import styles from './TrendCard.module.css';
import { METRICS, type Metric, trendPoints } from './trend';

export interface TrendCardProps {
  /** Newest first. */
  readonly exports: readonly HistoryEntry[];
  readonly metric: Metric;
  readonly onMetric: (metric: Metric) => void;
}

export function TrendCard({ exports, metric, onMetric }: TrendCardProps) {
  const { customer } = useT();
  // This counts exports and not points. Two exports of which one has an unknown count still give a
  // chart with a single point; if neither count is known, the hint replaces the chart although the
  // subtitle speaks of a trend.
  const hasTrend = exports.length > 1;
  const points = trendPoints(exports, metric);
  // The last entry is the oldest. For an empty list it is undefined, but the date is used only
  // when there is a trend.
  const since = formatDate(exports.at(-1)?.createdAt);
  return (
    <Card className={styles.card}>
      <CardHeader
        icon={ChartLine}
        title={customer.trend}
        subtitle={hasTrend ? customer.trendSub(exports.length, since) : customer.trendAfterSecond}
      />
      <Segmented
        label={customer.trend}
        value={metric}
        onChange={onMetric}
        options={METRICS.map((value) => ({ value, label: customer.metrics[value].label }))}
      />
      {hasTrend && points.length > 0 ? (
        <div className={styles.chart}>
          <TrendChart points={points} unit={customer.metrics[metric].unit} height={250} />
        </div>
      ) : (
        <p className={styles.hint}>{customer.trendHint}</p>
      )}
    </Card>
  );
}
