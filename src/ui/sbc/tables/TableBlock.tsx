/*
 * Draws one table of the import under a heading with its title, raw name, size and place in the
 * file. The rows are left to ObjectTable, which gets the same name and the same onOpen.
 */
import { tableOf } from '../../../sbc/accessors';
import type { SbcImport } from '../../../sbc/record';
import { Badge } from '../../shell/kit/figures/Badge';
import { useT } from '../../shell/language/useT';
import { ObjectTable } from '../objects/ObjectTable';
import { tableTitle } from '../texts/sbc';
import styles from './TableBlock.module.css';

export interface TableBlockProps {
  readonly result: SbcImport;
  readonly name: string;
  readonly onOpen: (id: string) => void;
  /** Every column, not only those of the summary. */
  readonly all?: boolean;
}

export function TableBlock({ result, name, onOpen, all = false }: TableBlockProps) {
  const { sbc } = useT();
  const table = tableOf(result, name);
  // A name that the import lacks draws nothing, not even a heading.
  if (!table) return null;
  // Counts and line numbers come from the table's summary, so no rows are read for them.
  const facts = [
    sbc.overview.rows(table.rowCount),
    sbc.overview.cols(table.columnCount),
    sbc.table.lines(table.startLine, table.endLine),
  ];
  return (
    <div>
      <div className={styles.head}>
        <h2 className="section-title">{tableTitle(sbc, table.name)}</h2>
        <span className="mono faint">{`[ ${table.name} ]`}</span>
        <span className="faint">{facts.join(' · ')}</span>
        {!table.known && <Badge tone="warn">{sbc.table.unknownTable}</Badge>}
      </div>
      <ObjectTable result={result} table={table.name} onOpen={onOpen} allColumns={all} />
    </div>
  );
}
