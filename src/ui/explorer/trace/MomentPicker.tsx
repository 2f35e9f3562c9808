/*
 * Lets the user choose the period for which routes are shown: all, or one of open, closed and
 * holiday. The parent holds the choice.
 */
import type { PeriodFilter } from '../../../models/circuit/model';
import type { TraceTexts } from '../../../models/trace/texts';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { PERIOD } from './looks';

interface MomentPickerProps {
  readonly period: PeriodFilter;
  readonly onChange: (period: PeriodFilter) => void;
  readonly t: TraceTexts;
}

export function MomentPicker({ period, onChange, t }: MomentPickerProps) {
  // The const assertion keeps the literal types, which the lookups in PERIOD and the PeriodFilter
  // options rely on.
  const moments = (['open', 'closed', 'holiday'] as const).map((value) => {
    const { icon: Icon, color } = PERIOD[value];
    const label = (
      <>
        <Icon size={15} color={`var(${color})`} />
        {t.periods[value]}
      </>
    );
    return { value, label };
  });
  // The choice for all periods goes first and has a plain text label, without an icon.
  const options = [{ value: 'all' as const, label: t.periods.all }, ...moments];
  return <Segmented<PeriodFilter> label={t.periodLabel} value={period} onChange={onChange} options={options} />;
}
