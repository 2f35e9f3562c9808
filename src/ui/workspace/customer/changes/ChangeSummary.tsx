/*
 * Lays out the result of a comparison: tiles with the counts, a notice of skipped sections, then
 * one card for each section with changes. The tiles get no onChoose here and so are figures, not
 * filters. If nothing changed, an empty state takes the place of the cards.
 */
import { GitCompareArrows } from 'lucide-react';
import type { SnapshotComparison } from '../../../../snapshot/comparison/record';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../../shell/kit/layout/EmptyState';
import { formatNumber } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { ChangeList } from '../../changes/ChangeList';
import { KindTiles } from '../../changes/KindTiles';
import { SkippedNotice } from '../../changes/SkippedNotice';
import { changesBySection, sectionName } from '../../changes/sections';
import styles from './ChangesTab.module.css';

/**
 * Limits the rendered rows, not the counts: a section with 350 changes has 350 in its heading and
 * lists the first 200.
 */
const ROWS_PER_SECTION = 200;

/**
 * Skipped sections are shown even when there are no changes, since "no differences" then holds
 * only for the sections that were compared.
 */
export function ChangeSummary({ comparison: { changes, skipped } }: { readonly comparison: SnapshotComparison }) {
  const { customer } = useT();
  return (
    <>
      <KindTiles changes={changes} />
      <SkippedNotice skipped={skipped} texts={customer} />
      {changes.length === 0 && (
        <Card>
          <EmptyState
            compact
            icon={GitCompareArrows}
            title={customer.noDifferences}
            body={customer.noDifferencesBody}
          />
        </Card>
      )}
      {changesBySection(changes).map(([section, listed]) => (
        <Card key={section} pad={false}>
          <h2 className={styles.heading}>
            {sectionName(section)} <span className="faint">· {formatNumber(listed.length)}</span>
          </h2>
          <ChangeList compact changes={listed.slice(0, ROWS_PER_SECTION)} />
        </Card>
      ))}
    </>
  );
}
