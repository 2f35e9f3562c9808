/*
 * Offers the search field, the choices and the flag chip that narrow the table of journeys. The
 * filter belongs to the parent: each control reports a whole new filter with its one field
 * changed. The outcomes, apps and agents on offer come from the overview, the sources from the
 * import runs. The choices share one component, which adds the entry for no restriction and keeps
 * a selected value on offer.
 */
import { Flag } from 'lucide-react';
import type { ImportRun } from '../../../../calls/dataset/record';
import { EVIDENCE_LEVELS, OUTCOME_CLASSES } from '../../../../calls/journeys/vocabulary';
import { distinct } from '../../../../core/collections';
import { Chip } from '../../../shell/kit/controls/Chip';
import { SearchField } from '../../../shell/kit/fields/SearchField';
import { Select } from '../../../shell/kit/fields/Select';
import { useColon } from '../../../shell/language/useLang';
import { useCallText } from '../../display/useCallText';
import type { JourneyFilter } from '../../worker/journeyFilter';
import type { WindowOverview } from '../../worker/protocol';
import styles from './table.module.css';

interface FilterBarProps {
  readonly filter: JourneyFilter;
  readonly onChange: (filter: JourneyFilter) => void;
  readonly runs: readonly ImportRun[];
  readonly overview: WindowOverview;
  /**
   * Shortens the agents' names in the list. The filter still works with the full name.
   */
  readonly mask: boolean;
}

export function FilterBar({ filter, onChange, runs, overview: { stats, apps, agents }, mask }: FilterBarProps) {
  const texts = useCallText();
  const { filters, columns } = texts;
  // Copies the current filter and replaces only the given fields, so choosing an outcome leaves
  // the search text as it was.
  const set = (change: Partial<JourneyFilter>) => onChange({ ...filter, ...change });
  // Outcomes with no journeys are not offered, but one already chosen stays in the list and then
  // reads "(0)". The choices for apps and agents vanish when the window has none, unless a filter
  // on them is still set: hidden, it would go on narrowing the table with no way to clear it. A
  // masked agent keeps the first character, so "Miller" reads "M***".
  return (
    <div className={styles.filters}>
      <div className={styles.search}>
        <SearchField value={filter.query} onChange={(query) => set({ query })} placeholder={texts.search} />
      </div>
      <Choice
        name={filters.outcome}
        value={filter.outcome}
        values={OUTCOME_CLASSES.filter((cls) => stats.byOutcome[cls])}
        label={(cls) => `${texts.outcome[cls]} (${stats.byOutcome[cls] ?? 0})`}
        onChange={(outcome) => set({ outcome })}
      />
      <Choice
        name={filters.evidence}
        value={filter.evidence}
        values={EVIDENCE_LEVELS}
        label={(level) => texts.evidence[level]}
        onChange={(evidence) => set({ evidence })}
      />
      <Choice
        name={filters.source}
        value={filter.source}
        values={distinct(runs.map(({ source }) => source))}
        label={(source) => texts.sourceShort[source]}
        onChange={(source) => set({ source })}
      />
      {(apps.length > 0 || filter.app) && (
        <Choice
          name={`${filters.aa} / ${filters.cq}`}
          shortName={`${columns.aa}/${columns.cq}`}
          value={filter.app}
          values={apps}
          label={(app) => app}
          onChange={(app) => set({ app })}
        />
      )}
      {(agents.length > 0 || filter.agent) && (
        <Choice
          name={filters.agent}
          className={styles.agents}
          value={filter.agent}
          values={agents}
          label={(agent) => (mask ? `${agent.slice(0, 1)}***` : agent)}
          onChange={(agent) => set({ agent })}
        />
      )}
      <Chip icon={Flag} active={filter.flagged} onClick={() => set({ flagged: !filter.flagged })}>
        {filters.flagged}
      </Chip>
    </div>
  );
}

/**
 * Empty text stands for no restriction, which is why it is allowed beside the values and must not
 * be one of them.
 */
interface ChoiceProps<Value> {
  readonly name: string;
  /**
   * Used in the visible "all" entry where the full name is too long. The accessible name is always
   * the full one.
   */
  readonly shortName?: string;
  readonly className?: string;
  readonly value: Value | '';
  readonly values: readonly Value[];
  readonly label: (value: Value) => string;
  readonly onChange: (value: Value | '') => void;
}

/**
 * The rest carries the value, the change handler and an optional class on to the select. The class
 * is set again after the spread, so that a missing one falls back to the common style.
 */
function Choice<Value extends string>({ name, shortName = name, values, label, ...select }: ChoiceProps<Value>) {
  const { filters } = useCallText();
  const colon = useColon();
  // A choice that the window no longer holds still filters: without its entry the list would say "All" and not let go.
  const offered = select.value === '' ? values : distinct([...values, select.value]);
  // With "a" and "b" in the window and "c" still selected, the list offers all, a, b and c. A
  // selected "b" is not doubled, since distinct drops the repeat.
  return (
    <Select<Value | ''>
      {...select}
      className={select.className ?? styles.choice}
      aria-label={name}
      options={[
        { value: '', label: `${shortName}${colon}${filters.all}` },
        ...offered.map((value) => ({ value, label: label(value) })),
      ]}
    />
  );
}
