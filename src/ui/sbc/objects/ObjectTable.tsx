/*
 * Draws one table of the import as searchable rows that open their object on a click.
 * `ObjectTable` finds the objects and column keys, `SearchableRows` holds the search text, filters
 * and sets the widths, and `Cells` fills each row that `VirtualRows` draws. Head and cells share
 * one cut list of keys, which is why they can be matched by place.
 */
import { useDeferredValue, useMemo, useState } from 'react';
import { lc } from '../../../core/text';
import { objectsOf, tableOf } from '../../../sbc/accessors';
import type { SbcImport, SbcObject } from '../../../sbc/record';
import { SearchField } from '../../shell/kit/fields/SearchField';
import { Table } from '../../shell/kit/lists/Table';
import { VirtualRows } from '../../shell/kit/lists/VirtualRows';
import { useT } from '../../shell/language/useT';
import { ShownOf } from '../FirstOf';
import { FieldValue } from './FieldValue';
import styles from './ObjectTable.module.css';
import { RefDot } from './RefDot';
import { TableFrame } from './TableFrame';
import { cellsOf, columnKeys, columnWidths, DRAWN_COLUMNS, searchObjects } from './tableRows';

export interface ObjectTableProps {
  readonly result: SbcImport;
  readonly table: string;
  readonly onOpen: (id: string) => void;
  /**
   * Passed on to `columnKeys`; the limit of `DRAWN_COLUMNS` holds all the same.
   */
  readonly allColumns?: boolean;
}

/**
 * A table of six rows has no search field; the seventh brings it.
 */
const ROWS_WITHOUT_SEARCH = 6;
const INDEX_WIDTH = 76;

export function ObjectTable({ result, table, onOpen, allColumns = false }: ObjectTableProps) {
  const { sbc } = useT();
  const summary = tableOf(result, table);
  // Kept between renders because the memos in `SearchableRows` depend on this very array; a new
  // one each time would redo the search and the widths.
  const objects = useMemo(() => objectsOf(result, table), [result, table]);
  const keys = useMemo(() => (summary ? columnKeys(summary, allColumns) : []), [summary, allColumns]);
  if (!summary) return <p className="muted">{sbc.overview.empty}</p>;
  // Keyed, so that a search does not go on to filter another table, which may have no field to clear it in.
  return <SearchableRows key={summary.name} name={summary.name} objects={objects} columns={keys} onOpen={onOpen} />;
}

interface SearchableRowsProps {
  readonly name: string;
  readonly objects: readonly SbcObject[];
  readonly columns: readonly string[];
  readonly onOpen: (id: string) => void;
}

function SearchableRows({ name, objects, columns, onOpen }: SearchableRowsProps) {
  const t = useT().sbc.table;
  const keys = useMemo(() => columns.slice(0, DRAWN_COLUMNS), [columns]);
  const [search, setSearch] = useState('');
  // Lags behind `search` while the rows are being filtered, so typing isn't held up. Until the two
  // agree, the block is marked as busy.
  const applied = useDeferredValue(search);
  const shown = useMemo(() => searchObjects(objects, applied), [objects, applied]);
  // Measured on all objects and not on those shown, so the columns keep their widths while a
  // search narrows the rows.
  const widths = useMemo(() => columnWidths(objects, keys), [objects, keys]);

  // Whether there is a search field depends on the number of all objects; by the number of
  // matches, it would vanish as soon as a search left few rows.
  return (
    <div className={styles.block} aria-busy={search !== applied}>
      {objects.length > ROWS_WITHOUT_SEARCH && (
        <div className={styles.search}>
          <SearchField value={search} onChange={setSearch} placeholder={t.search} />
        </div>
      )}
      <TableFrame label={name}>
        <Table className={styles.table} aria-label={name}>
          <thead>
            <tr>
              <th style={{ width: INDEX_WIDTH }}>
                <span className="eyebrow">{t.index}</span>
              </th>
              {keys.map((key, column) => (
                <th key={key} className={styles.key} style={{ width: widths[column] }}>
                  {key}
                </th>
              ))}
              {/* Takes the room that is left, so that the columns stay together. */}
              <td className={styles.rest} />
            </tr>
          </thead>
          <VirtualRows
            items={shown}
            rowHeight={38}
            keyOf={({ id }) => id}
            rowProps={({ id }) => ({ 'data-clickable': true, onClick: () => onOpen(id) })}
          >
            {(object) => <Cells object={object} keys={keys} />}
          </VirtualRows>
        </Table>
        {shown.length === 0 && <p className={styles.none}>{t.none}</p>}
      </TableFrame>
      <ShownOf label={t.columns} shown={keys.length} total={columns.length} />
    </div>
  );
}

function Cells({ object, keys }: { readonly object: SbcObject; readonly keys: readonly string[] }) {
  // One cell for each key in the same order, so the column number finds it. References are matched
  // by field name without regard to case, and a column without one passes undefined to `RefDot`,
  // which then draws nothing.
  const cells = cellsOf(object, keys);
  return (
    <>
      <td>
        {/* The keyboard's way in: its click is the row's. */}
        <button type="button" className={styles.index} aria-label={`${object.index} ${object.name}`}>
          {object.index}
        </button>
      </td>
      {keys.map((key, column) => (
        <td key={key}>
          <FieldValue f={cells[column]} compact />
          <RefDot r={object.refs.find(({ field }) => lc(field) === lc(key))} />
        </td>
      ))}
      <td className={styles.rest} />
    </>
  );
}
