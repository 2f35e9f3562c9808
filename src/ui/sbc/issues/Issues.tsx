/*
 * Lists an import's issues under a row of chips that filter them by level. The issues are grouped
 * once per result, and the chip counts and the list both go through issuesOf, so a count matches
 * what its chip shows.
 */
import { useMemo, useState } from 'react';
import { groupBy } from '../../../core/collections';
import type { SbcImport } from '../../../sbc/record';
import { Chip } from '../../shell/kit/controls/Chip';
import { useT } from '../../shell/language/useT';
import { IssueList } from '../objects/IssueList';
import styles from './Issues.module.css';

export interface IssuesProps {
  readonly result: SbcImport;
  readonly onLine: (line: number) => void;
  readonly onOpen: (id: string) => void;
}

/**
 * This order is also the order of the chips. Apart from 'all', an entry must be an issue level
 * with a label in t.levels.
 */
const FILTERS = ['all', 'error', 'warning', 'info'] as const;
type Filter = (typeof FILTERS)[number];

export function Issues({ result, onLine, onOpen }: IssuesProps) {
  const t = useT().sbc.issues;
  const [chosen, setChosen] = useState<Filter>('all');
  const byLevel = useMemo(() => groupBy(result.issues, ({ level }) => level), [result]);
  // A level without issues has no group, so it falls back to an empty list and its chip counts 0.
  const issuesOf = (filter: Filter) => (filter === 'all' ? result.issues : (byLevel.get(filter) ?? []));

  return (
    <div>
      <div className={styles.filters}>
        {FILTERS.map((filter) => (
          <Chip
            key={filter}
            active={filter === chosen}
            count={issuesOf(filter).length}
            onClick={() => setChosen(filter)}
          >
            {filter === 'all' ? t.filterAll : t.levels[filter]}
          </Chip>
        ))}
      </div>
      <IssueList issues={issuesOf(chosen)} onLine={onLine} onOpen={onOpen} result={result} />
    </div>
  );
}
