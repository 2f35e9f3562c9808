/*
 * Shows phone numbers in a table with a search field above it. The query goes to the search
 * function that the caller passes in, and the result goes through VirtualRows, which has
 * NumberCells fill each row. The matching itself is left to the caller.
 */
import { useMemo, useRef, useState } from 'react';
import { phoneText } from '../../../core/text';
import { holderOf, locationOf, typeOf } from '../../../models/numberPlan';
import { codeText } from '../../../snapshot/codeText';
import { isAssigned } from '../../../snapshot/counts';
import type { PhoneNumber } from '../../../snapshot/record';
import { useTopOnChange } from '../../explorer/circuit/useTopOnChange';
import { SearchField } from '../../shell/kit/fields/SearchField';
import { Badge } from '../../shell/kit/figures/Badge';
import { Card } from '../../shell/kit/layout/cards/Card';
import { Table } from '../../shell/kit/lists/Table';
import { VirtualRows } from '../../shell/kit/lists/VirtualRows';
import { useT } from '../../shell/language/useT';
import styles from './NumberTable.module.css';

/**
 * VirtualRows gets this one height for all rows, so a change to the cells or their styles must
 * keep to it.
 */
const ROW_HEIGHT = 39;

export function NumberTable({ search }: { readonly search: (query: string) => readonly PhoneNumber[] }) {
  const { customer } = useT();
  const [query, setQuery] = useState('');
  // The caller should pass the same search function from render to render. A new one each time
  // would repeat the search and give useTopOnChange a new array, though the query had not changed.
  const rows = useMemo(() => search(query), [search, query]);
  const table = useRef<HTMLTableElement>(null);
  useTopOnChange(table, rows);
  return (
    <Card pad={false} className={styles.card}>
      <div className={styles.search}>
        <SearchField value={query} onChange={setQuery} placeholder={customer.searchNumbers} />
      </div>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard must be able to scroll it */}
      <section className={styles.scroller} tabIndex={0} aria-label={customer.tabs.numbers}>
        <Table ref={table}>
          <thead>
            <tr>
              <th className={styles.narrow}>{customer.colNumber}</th>
              <th>{customer.colAssigned}</th>
              <th className={styles.narrow}>{customer.colType}</th>
              <th>{customer.colLocation}</th>
            </tr>
          </thead>
          <VirtualRows items={rows} rowHeight={ROW_HEIGHT}>
            {(number) => <NumberCells number={number} />}
          </VirtualRows>
        </Table>
      </section>
      {rows.length === 0 && <output className={styles.none}>{customer.noNumbers}</output>}
    </Card>
  );
}

/**
 * Returns only the cells, which must keep the order of the column headings. The holder's name
 * comes first; without one, an assigned number gets a dash and a free one a badge. A missing type
 * gives a dash too, but a missing location stands out as a warning.
 */
function NumberCells({ number }: { readonly number: PhoneNumber }) {
  const { customer, logic } = useT();
  // A number whose holder is known only by id has no name to show, but is not free.
  const nameless = isAssigned(number) ? '—' : <Badge>{customer.segFree}</Badge>;
  return (
    <>
      <td>
        <b>{phoneText(number.telephoneNumber)}</b>
      </td>
      <td>{holderOf(number) || nameless}</td>
      <td className="muted">{codeText(typeOf(number), logic) || '—'}</td>
      <td className="muted">{locationOf(number) || <Badge tone="warn">{customer.noLocation}</Badge>}</td>
    </>
  );
}
