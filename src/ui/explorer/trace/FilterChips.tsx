/*
 * Draws the filter chips above the trace results. It keeps no state: a click hands a complete new
 * Filters object to onChange, and the parent passes it back as the filters to show. The chips from
 * totals exclude one another, while the two toggles switch on and off independently.
 */
import { TriangleAlert, Unplug } from 'lucide-react';
import type { TraceTotals } from '../../../models/trace/browsing';
import type { TraceTexts } from '../../../models/trace/texts';
import { Chip } from '../../shell/kit/controls/Chip';
import styles from './TraceExplorer.module.css';
import type { Filters } from './useTraceSearch';

interface FilterChipsProps {
  readonly totals: TraceTotals;
  readonly filters: Filters;
  readonly onChange: (filters: Filters) => void;
  readonly t: TraceTexts;
}

export function FilterChips({ totals, filters, onChange, t }: FilterChipsProps) {
  // Builds the props that both toggles share, to be spread onto a Chip.
  const toggle = (flag: 'warnOnly' | 'unusedOnly') => ({
    className: styles.toggle,
    'data-tone': 'warn',
    active: filters[flag],
    // Copies the other filters, so switching one flag keeps the chosen chip and the other flag.
    onClick: () => onChange({ ...filters, [flag]: !filters[flag] }),
  });
  return (
    <div className={styles.chips}>
      {totals.chips.map(({ key, n }) => (
        <Chip key={key} active={filters.chip === key} count={n} onClick={() => onChange({ ...filters, chip: key })}>
          {t.chips[key]}
        </Chip>
      ))}
      <div className={styles.toggles}>
        <Chip icon={TriangleAlert} count={totals.attention} {...toggle('warnOnly')}>
          {t.attention}
        </Chip>
        {totals.unreachable > 0 && (
          <Chip icon={Unplug} count={totals.unreachable} {...toggle('unusedOnly')}>
            {t.unreachable}
          </Chip>
        )}
      </div>
    </div>
  );
}
