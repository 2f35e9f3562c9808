/*
 * Draws the controls that narrow a list of changes: a search field, a choice of kind and a chip
 * for each section. It keeps no state of its own. The filter comes in from the parent, and each
 * control reports just the part it changes, which the parent merges.
 */
import { useMemo } from 'react';
import type { SnapshotChange } from '../../../snapshot/comparison/record';
import { Chip } from '../../shell/kit/controls/Chip';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { SearchField } from '../../shell/kit/fields/SearchField';
import { formatNumber } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { KIND_ORDER } from '../../workspace/changes/kinds';
import { changesBySection, sectionName } from '../../workspace/changes/sections';
import type { ChangeFilter } from './changeFilter';
import styles from './DiffViewer.module.css';

interface FilterBarProps {
  /** All of them: the counts do not follow the filter. */
  readonly changes: readonly SnapshotChange[];
  readonly filter: ChangeFilter;
  /**
   * Gets a partial filter, such as a section alone; the parts left out are to stay as they were.
   */
  readonly onChange: (patch: Partial<ChangeFilter>) => void;
}

export function FilterBar({ changes, filter, onChange }: FilterBarProps) {
  const texts = useT().reports.diff;
  // Grouped again only when the changes do, not for each letter typed in the search field.
  const sections = useMemo(() => changesBySection(changes), [changes]);
  // Sections come from the unfiltered changes, so a chip does not vanish when the search leaves
  // its section empty.
  return (
    <div className={styles.filters}>
      <SearchField
        className={styles.search}
        placeholder={texts.search}
        value={filter.search}
        onChange={(search) => onChange({ search })}
      />
      <Segmented<ChangeFilter['kind']>
        value={filter.kind}
        onChange={(kind) => onChange({ kind })}
        options={[
          { value: 'all', label: texts.allCount(formatNumber(changes.length)) },
          ...KIND_ORDER.map((kind) => ({ value: kind, label: texts.kinds[kind] })),
        ]}
      />
      <div className={styles.chips}>
        <Chip active={filter.section === 'all'} onClick={() => onChange({ section: 'all' })}>
          {texts.allSections}
        </Chip>
        {sections.map(([section, { length }]) => (
          <Chip key={section} active={filter.section === section} count={length} onClick={() => onChange({ section })}>
            {sectionName(section)}
          </Chip>
        ))}
      </div>
    </div>
  );
}
