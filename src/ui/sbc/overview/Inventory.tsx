/*
 * Shows the tables of an import by category, each as a chip with its row count that opens the
 * table by name. `tableGroups` does the grouping, and `Category` draws one group and decides how
 * known and unknown tables differ.
 */
import { useMemo } from 'react';
import { inChunks } from '../../../core/collections';
import { classes } from '../../../core/text';
import { Chip } from '../../shell/kit/controls/Chip';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { useT } from '../../shell/language/useT';
import type { TabContext } from '../page/tabViews';
import { tableTitle } from '../texts/sbc';
import { type TableGroup, tableGroups } from './contents';
import styles from './Inventory.module.css';

/** More than a device has tables. A file with far more draws only the runs that are seen. */
const CHIPS_PER_RUN = 200;

export function Inventory({ result, onTable }: Pick<TabContext, 'result' | 'onTable'>) {
  const { inventory } = useT().sbcUi.overview;
  const groups = useMemo(() => tableGroups(result), [result]);
  return (
    <Card>
      <CardHeader title={inventory} />
      {groups.map((group) => (
        <Category key={group.category} {...group} onTable={onTable} />
      ))}
    </Card>
  );
}

/**
 * Tables of the category 'other' appear under their raw name in monospace, and their heading
 * explains itself in a tip. The others get a translated title.
 */
function Category({ category, tables, onTable }: TableGroup & Pick<TabContext, 'onTable'>) {
  const { sbc } = useT();
  const known = category !== 'other';
  // Draws the chips of the tables it is given, so it can serve both as the whole list and as the
  // row renderer of the virtual list. The start line is the key because it stays distinct even if
  // two tables share a name.
  const run = (members: TableGroup['tables']) => (
    <div className={styles.chips}>
      {members.map(({ name, rowCount, startLine }) => (
        <Chip key={startLine} className={styles.chip} count={rowCount} onClick={() => onTable(name)}>
          <span className={classes('truncate', !known && 'mono')}>{known ? tableTitle(sbc, name) : name}</span>
        </Chip>
      ))}
    </div>
  );
  // Up to 200 tables are drawn directly. A group of 450 becomes runs of 200, 200 and 50 in a
  // virtual list.
  return (
    <section className={styles.category}>
      <h3 className="eyebrow" data-tip={known ? undefined : sbc.overview.unknownHint}>
        {known ? sbc.categories[category] : sbc.overview.unknown}
      </h3>
      {tables.length <= CHIPS_PER_RUN ? (
        run(tables)
      ) : (
        <VirtualList items={inChunks(tables, CHIPS_PER_RUN)} rowHeight={2000} overscan={1}>
          {run}
        </VirtualList>
      )}
    </section>
  );
}
