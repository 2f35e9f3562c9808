import { indexBy } from '../../../core/collections';
import { lc, norm } from '../../../core/text';
import type { SbcField, SbcObject, SbcTableSummary } from '../../../sbc/record';

/** More than any table of a device has. The drawer lists the fields beyond it. */
export const DRAWN_COLUMNS = 300;

const CHARACTER_WIDTH = 7.3;
/** A cell's padding, and the dot of a reference. */
const CELL_MARGIN = 38;
const WIDEST_CELL = 280;
/** The room of a word that stands for a value, such as "masked". */
const WORD_LENGTH = { masked: 12, empty: 5, 'missing-in-row': 20, 'not-in-file': 1 } as const;
const MEASURED_ROWS = 100;

export function columnKeys({ columns, summaryColumns }: SbcTableSummary, allColumns: boolean): readonly string[] {
  return allColumns || summaryColumns.length === 0 ? columns.map(({ key }) => key) : summaryColumns;
}

/** A row's field under each key. The catalogue and the file may write a key in different letter case. */
export function cellsOf(object: SbcObject, keys: readonly string[]): (SbcField | undefined)[] {
  const fields = indexBy(object.fields, ({ key }) => lc(key));
  return keys.map((key) => fields.get(lc(key)));
}

/** Columns that are not shown count too, masked values never. */
export function searchObjects(objects: readonly SbcObject[], search: string): readonly SbcObject[] {
  const wanted = norm(search);
  if (!wanted) return objects;
  return objects.filter((object) => lc(object.index).includes(wanted) || holdsText(object, wanted));
}

/** `wanted` is in lower case. */
export function holdsText({ fields }: SbcObject, wanted: string): boolean {
  return fields.some(({ masked, text }) => !masked && lc(text).includes(wanted));
}

/** In pixels, judged by the first rows: widths that followed the rows in view would shift while scrolling. */
export function columnWidths(objects: readonly SbcObject[], keys: readonly string[]): number[] {
  const rows = objects.slice(0, MEASURED_ROWS).map((object) => cellsOf(object, keys));
  return keys.map((key, column) => {
    const length = Math.max(key.length, ...rows.map((cells) => shownLength(cells[column])));
    return Math.min(WIDEST_CELL, Math.ceil(length * CHARACTER_WIDTH) + CELL_MARGIN);
  });
}

function shownLength(cell: SbcField | undefined): number {
  if (!cell) return 0;
  if (cell.masked) return WORD_LENGTH.masked;
  if (cell.state !== 'value') return WORD_LENGTH[cell.state];
  return cell.text.length + (cell.enumLabel ? cell.enumLabel.length + 1 : 0);
}
