/*
 * Sorts a table when a header cell is clicked, or when Enter or the space bar is pressed on it.
 * The direction is kept in the header's `data-asc` attribute, so no state lives outside the page.
 * A sort derives one key per row, orders the rows in memory, refills the table bodies and then has
 * the shown rows recounted.
 */
import { bodyRows, countShownRows, findTable, shownText } from './table';

interface SortKey {
  readonly text: string;
  /** Not a number when the text is none. */
  readonly number: number;
}

export function bindSort(tableId: string): void {
  const table = findTable(tableId);
  if (!table) return;
  const heads = [...(table.tHead?.rows[0]?.cells ?? [])];
  heads.forEach((head, column) => {
    head.tabIndex = 0;
    head.addEventListener('click', () => {
      // Must be read before `markSorted` clears it. An unsorted column has no attribute and so
      // starts ascending.
      const ascending = head.dataset.asc !== '1';
      markSorted(heads, head, ascending);
      sortRows(table, column, ascending);
    });
    head.addEventListener('keydown', (event) => {
      if (event.key !== 'Enter' && event.key !== ' ') return;
      // Otherwise the space bar would also scroll the page.
      event.preventDefault();
      head.click();
    });
  });
}

function markSorted(heads: readonly HTMLElement[], sorted: HTMLElement, ascending: boolean): void {
  for (const head of heads) {
    head.removeAttribute('data-asc');
    head.removeAttribute('aria-sort');
  }
  sorted.setAttribute('data-asc', ascending ? '1' : '0');
  sorted.setAttribute('aria-sort', ascending ? 'ascending' : 'descending');
}

function sortRows(table: HTMLTableElement, column: number, ascending: boolean): void {
  const keyed = bodyRows(table).map((row) => ({ row, key: sortKey(row.cells[column]) }));
  // Swapping the arguments, instead of reversing the result, leaves rows with equal keys in their
  // present order in both directions.
  keyed.sort((a, b) => (ascending ? compare(a.key, b.key) : compare(b.key, a.key)));
  // Taken before the bodies are emptied. With sizes 50, 50 and 20 the bodies get rows 0–49, 50–99
  // and 100–119 back.
  const sizes = [...table.tBodies].map((body) => body.rows.length);
  // Taking thousands of rows out one by one is far slower than emptying the bodies first.
  for (const body of table.tBodies) body.replaceChildren();
  let first = 0;
  for (const [index, body] of [...table.tBodies].entries()) {
    const end = first + (sizes[index] ?? 0);
    body.append(...keyed.slice(first, end).map(({ row }) => row));
    first = end;
  }
  // Hidden rows are sorted along, so the number shown in a body can change.
  countShownRows(table);
}

/** A count in the thousands, in any of the report's languages. */
const GROUPED_COUNT = /^\d{1,3}(?:[.,\s]\d{3})+$/;

function sortKey(cell: Element | undefined): SortKey {
  const shown = cell ? shownText(cell) : '';
  // "1.212", "1,212" and "1 212" all become "1212"; "12.5" has no group of three digits and stays
  // as it is.
  const text = GROUPED_COUNT.test(shown) ? shown.replace(/\D/g, '') : shown;
  return { text, number: /^[\d.\s+-]+$/.test(text) ? Number.parseFloat(text.replace(/[^\d.-]/g, '')) : Number.NaN };
}

function compare(a: SortKey, b: SortKey): number {
  // If either key has no number the difference is NaN, and the texts decide.
  const difference = a.number - b.number;
  if (!Number.isNaN(difference)) return difference;
  return Number(a.text > b.text) - Number(a.text < b.text);
}
