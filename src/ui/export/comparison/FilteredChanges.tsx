/*
 * Filters the changes, groups what is left by section and draws a card for each group, or an empty
 * state when nothing is left. Sections fade in and out as the filter changes.
 */
import { Search } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import { memo } from 'react';
import type { SnapshotChange } from '../../../snapshot/comparison/record';
import { Card } from '../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { formatNumber } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { ChangeList } from '../../workspace/changes/ChangeList';
import { changesBySection, sectionName } from '../../workspace/changes/sections';
import { type ChangeFilter, filterChanges } from './changeFilter';
import styles from './DiffViewer.module.css';

/** The stand-alone comparison page lists the rest. */
const ROWS_PER_SECTION = 400;

interface FilteredChangesProps {
  readonly changes: readonly SnapshotChange[];
  readonly filter: ChangeFilter;
}

/**
 * The memo lets the deferred filter do its work: while a letter is typed, the parent renders with
 * the old filter object, and this list is skipped until the new one arrives.
 */
export const FilteredChanges = memo(function FilteredChanges({ changes, filter }: FilteredChangesProps) {
  const texts = useT().reports.diff;
  // Filtering comes first, so a section without a match has no heading and the counts are those of
  // the filtered list.
  const sections = changesBySection(filterChanges(changes, filter));
  if (sections.length === 0) return <EmptyState compact icon={Search} title={texts.noneForFilter} />;
  // The heading counts the whole section, also when it is cut. With 450 changes it says 450, the
  // list shows 400 and the line below speaks of the other 50.
  return (
    <AnimatePresence presenceAffectsLayout={false}>
      {sections.map(([section, listed]) => (
        <motion.section
          key={section}
          className={styles.block}
          initial={{ opacity: 0 }}
          animate={{ opacity: 1 }}
          exit={{ opacity: 0 }}
          transition={{ duration: 0.14 }}
        >
          <h2 className="section-title">
            {sectionName(section)} <span className={styles.count}>{formatNumber(listed.length)}</span>
          </h2>
          <Card pad={false}>
            <ChangeList changes={listed.slice(0, ROWS_PER_SECTION)} />
            {listed.length > ROWS_PER_SECTION && (
              <p className={styles.more}>{texts.more(formatNumber(listed.length - ROWS_PER_SECTION))}</p>
            )}
          </Card>
        </motion.section>
      ))}
    </AnimatePresence>
  );
});
