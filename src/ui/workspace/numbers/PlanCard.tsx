/*
 * Shows how the phone numbers divide over users, resource accounts, other holders and free ones,
 * as a bar with a legend below it. Both are drawn from one list of segments, so their order,
 * colours and labels agree.
 */
import { Phone } from 'lucide-react';
import { pct } from '../../../core/numbers';
import type { NumberSplit } from '../../../models/numberPlan';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { formatNumber } from '../../shell/language/format';
import { useColon } from '../../shell/language/useLang';
import { useT } from '../../shell/language/useT';
import styles from './PlanCard.module.css';

/**
 * In seconds, times the place in the list: the third segment starts after 0.3 s, even if an
 * earlier one is empty and not drawn.
 */
const SEGMENT_DELAY_S = 0.15;

export function PlanCard({ split, total }: { readonly split: NumberSplit; readonly total: number }) {
  const { customer } = useT();
  const colon = useColon();
  // The segment for other holders is there only above 0; the rest stay in the legend even when
  // they are empty. A missing count takes no width, and an empty plan divides by 1 instead of 0.
  // The percent is not rounded, so that the widths add up: 50 of 200 numbers take 25, and 1 of 200
  // takes 0.5. The legend has its own percentage from pct, which it leaves out when the count is
  // missing.
  const segments = [
    { label: customer.segUsers, count: split.users, background: 'var(--accent)' },
    { label: customer.segRa, count: split.resourceAccounts, background: 'var(--a1)' },
    ...(split.other > 0 ? [{ label: customer.segOther, count: split.other, background: 'var(--a2)' }] : []),
    { label: customer.segFree, count: split.free, background: 'var(--wash-2)' },
  ].map((segment) => ({ ...segment, percent: ((segment.count ?? 0) / (total || 1)) * 100 }));
  return (
    <Card>
      <CardHeader icon={Phone} title={customer.numberPlan} subtitle={customer.numbersCount(formatNumber(total))} />
      <div className={styles.bar} aria-hidden>
        {segments.map(
          ({ label, count, background, percent }, position) =>
            percent > 0 && (
              <span
                key={label}
                data-tip={`${label}${colon}${formatNumber(count)}`}
                style={{ background, width: `${percent}%`, animationDelay: `${position * SEGMENT_DELAY_S}s` }}
              />
            ),
        )}
      </div>
      <dl className={styles.figures}>
        {segments.map(({ label, count, background }) => (
          <div key={label}>
            <dt>
              <span className={styles.swatch} style={{ background }} />
              {label}
            </dt>
            <dd>
              <b>{formatNumber(count)}</b> {count !== undefined && `${pct(count, total)}%`}
            </dd>
          </div>
        ))}
      </dl>
    </Card>
  );
}
