/*
 * Hides the rows of a table that do not match the search text and, where the page has such a list,
 * the chosen location. Both conditions must hold, and the count of shown rows is updated after
 * each change.
 */
import { bodyRows, countShownRows, findTable, shownText } from './table';

const NO_LOCATION = '__none__';

export function bindTableFilters(searchId: string, tableId: string, locationId?: string): void {
  const table = findTable(tableId);
  if (!table) return;
  const search = document.querySelector<HTMLInputElement>(`#${searchId}`);
  const selection = locationId ? document.querySelector<HTMLSelectElement>(`#${locationId}`) : null;
  const rows = bodyRows(table);
  let texts: readonly string[] | undefined;

  const apply = () => {
    const query = search?.value.toLowerCase() ?? '';
    const location = selection?.value ?? '';
    // Read at the first real query and then kept. `texts` and `rows` share their index, so neither
    // may be reordered.
    if (query) texts ??= rows.map(shownText);
    rows.forEach((row, index) => {
      const shown = isAt(row, location) && (!query || texts?.[index]?.includes(query));
      row.toggleAttribute('hidden', !shown);
    });
    countShownRows(table);
  };

  search?.addEventListener('input', apply);
  selection?.addEventListener('change', apply);
  // Runs once at the start, because a browser can restore the fields' values on a reload.
  apply();
}

function isAt(row: HTMLElement, location: string): boolean {
  if (!location) return true;
  // A row without the attribute is of somebody who needs no location.
  return row.dataset.loc === (location === NO_LOCATION ? '' : location);
}
