/*
 * Shows the tables of an import one at a time, with a list to choose from beside the chosen one.
 * The choice is kept by name in the shared store: a click in the list writes it, and the view
 * reads it back to find the table. The table itself is drawn with every column, and its raw column
 * names follow below.
 */
import type { SbcImport, SbcTableSummary } from '../../../sbc/record';
import { Card } from '../../shell/kit/layout/cards/Card';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { formatNumber } from '../../shell/language/format';
import { useColon } from '../../shell/language/useLang';
import { useT } from '../../shell/language/useT';
import { clip, LONGEST_TEXT } from '../clip';
import { useRevealed } from '../objects/useRevealed';
import { useSbc } from '../useSbc';
import styles from './AllTables.module.css';
import { TableBlock } from './TableBlock';

export interface AllTablesProps {
  readonly result: SbcImport;
  readonly onOpen: (id: string) => void;
}

export function AllTables({ result, onOpen }: AllTablesProps) {
  const t = useT().sbc.table;
  const colon = useColon();
  const chosen = useSbc(({ table }) => table);
  // A stored name may be missing from this import; then the first table stands in. Nothing is left
  // just when the import has no tables.
  const current = result.tables.find(({ name }) => name === chosen) ?? result.tables[0];
  if (!current) return <p className="muted">{t.none}</p>;
  return (
    <div className={styles.tab}>
      <Chooser tables={result.tables} current={current} />
      <div className={styles.chosen}>
        <TableBlock result={result} name={current.name} onOpen={onOpen} all />
        <p className={styles.format}>
          {t.columns}
          {colon}
          <span className="mono">{clip(current.columns.map(({ raw }) => raw).join(', '), LONGEST_TEXT) || '—'}</span>
        </p>
      </div>
    </div>
  );
}

/** So many characters fit beside a count of three digits. */
const FITTING_NAME = 20;

interface ChooserProps {
  readonly tables: readonly SbcTableSummary[];
  readonly current: SbcTableSummary;
}

function Chooser({ tables, current }: ChooserProps) {
  const set = useSbc((store) => store.set);
  // The search goes by identity and works because `current` was taken from this same array. A copy
  // would give -1.
  const list = useRevealed(tables.indexOf(current));
  // The list is virtual, so each row must keep to the fixed height; names too long for it get a
  // tooltip.
  return (
    <Card pad={false} className={styles.chooser}>
      <VirtualList ref={list} items={tables} rowHeight={30} overscan={24}>
        {({ name, known, rowCount }) => (
          <button
            type="button"
            className={styles.choice}
            aria-current={name === current.name}
            data-tip={name.length > FITTING_NAME ? clip(name, LONGEST_TEXT) : undefined}
            onClick={() => set({ table: name })}
          >
            <span className={styles.dot} data-known={known || undefined} />
            <span className="mono truncate">{name}</span>
            <span className={styles.count}>{formatNumber(rowCount)}</span>
          </button>
        )}
      </VirtualList>
    </Card>
  );
}
