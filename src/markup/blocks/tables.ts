/*
 * Draws data tables and the select that filters their rows by location. `dataTable` writes the
 * head, `bodies` divides the rows over one or more `tbody` elements, and `tableRow` writes each
 * row with its attributes. The options for the select come from `locationFilterOptions`, which
 * cleans and sorts the labels. Headers, attribute values and option texts are escaped here; cells
 * are not.
 */
import { distinct } from '../../core/collections';
import { localeOf } from '../../core/languages';
import { classes } from '../../core/text';
import { displayStr } from '../../snapshot/parsing/readers';
import { h } from '../escape';
import { R, reportLang } from '../language';

export type RowAttributes = Readonly<Record<string, string>>;

/** A table with more rows is drawn in groups, of which the browser lays out only those in sight. */
const MOST_ROWS_AT_ONCE = 200;
const GROUP_ROWS = 100;

/** The cells are HTML already: the caller has masked and escaped them. */
export function dataTable(
  id: string,
  headers: readonly string[],
  rows: readonly (readonly string[])[],
  extraClass = '',
  rowAttrs?: readonly RowAttributes[],
): string {
  if (rows.length === 0) return `<div class="empty">${h(R().noData)}</div>`;
  const head = headers.map((header) => `<th>${h(header)}</th>`).join('');
  // Exactly 200 rows still make one body; 250 make three, of 100, 100 and 50. The class `long`
  // marks the divided table for the stylesheet.
  const isLong = rows.length > MOST_ROWS_AT_ONCE;
  const className = classes('data', isLong && 'long', extraClass);
  // An empty id leaves the attribute out, since `id && …` then yields an empty string.
  const table = `<table class="${h(className)}"${id && ` id="${h(id)}"`}><thead><tr>${head}</tr></thead>${bodies(rows, isLong ? GROUP_ROWS : rows.length, rowAttrs)}</table>`;
  return `<div class="table-wrap">${table}</div>`;
}

function bodies(rows: readonly (readonly string[])[], groupRows: number, rowAttrs?: readonly RowAttributes[]): string {
  let html = '';
  for (let first = 0; first < rows.length; first += groupRows) {
    // `place` restarts in each group, so `first` is added to find the attributes: the first row of
    // the second group is row 100 of the table.
    const written = rows
      .slice(first, first + groupRows)
      .map((cells, place) => tableRow(cells, rowAttrs?.[first + place]));
    html += `<tbody>${written.join('')}</tbody>`;
  }
  return html;
}

function tableRow(cells: readonly string[], attributes: RowAttributes = {}): string {
  // Only the values are escaped; attribute names are written as given.
  const written = Object.entries(attributes).map(([name, value]) => ` ${name}="${h(value)}"`);
  return `<tr${written.join('')}>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr>`;
}

/** The page script compares the chosen value with the `data-loc` of each row. */
export function locationFilterSelect(id: string, options: readonly string[], includeNone = true): string {
  const texts = R();
  // The empty value stands for all locations and `__none__` for rows without one, so neither can
  // serve as the name of a location.
  const choices = [
    option('', texts.allLocations),
    includeNone ? option('__none__', texts.noLocationOption) : '',
    ...options.map((location) => option(location, location)),
  ];
  return `<select class="filter" id="${h(id)}" aria-label="${h(texts.filterByLocation)}">${choices.join('')}</select>`;
}

function option(value: string, text: string): string {
  return `<option value="${h(value)}">${h(text)}</option>`;
}

export function locationFilterOptions(labels: readonly unknown[]): string[] {
  // With base sensitivity "Gent" and "gent" compare as equal. Both stay in the list, in the order
  // in which they came.
  const collator = new Intl.Collator(localeOf(reportLang()), { sensitivity: 'base' });
  return distinct(labels.map(displayStr).filter(Boolean)).sort(collator.compare);
}
