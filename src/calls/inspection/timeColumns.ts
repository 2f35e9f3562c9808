import { definedFields } from '../../core/values';
import { type CallTable, cellOf } from '../dataset/table';
import { detectDateFormats, samplesAreZoned } from '../time/dateOrders';
import { type DateOrder, parseSourceTime } from '../time/sourceTime';
import type { RawRange, TimeColumn } from './record';

const SAMPLED_ROWS = 500;
const HOLDS_DATE_TIME = /\d{1,4}[-/.]\d{1,2}[-/.]\d{1,4}[ T,]+\d{1,2}:\d{2}/;

/** The cells of a column's first rows that are not blank. */
export function samplesOf(table: CallTable, column: number): string[] {
  return filledCells(table.rows.slice(0, SAMPLED_ROWS), column);
}

/** By all rows: the one date that tells day from month can stand anywhere. */
export function dateOrdersOf({ rows }: CallTable, column: number): DateOrder[] {
  return detectDateFormats(filledCells(rows, column));
}

export function filledCells(rows: CallTable['rows'], column: number): string[] {
  return rows.map((row) => cellOf(row, column)).filter(Boolean);
}

/** By position; nothing for a column that holds no dates with a time. */
export function timeColumnsOf(table: CallTable): (TimeColumn | undefined)[] {
  return table.headers.map((_, column) => {
    const samples = samplesOf(table, column);
    if (!samples.some((sample) => HOLDS_DATE_TIME.test(sample))) return undefined;
    const formats = dateOrdersOf(table, column);
    return definedFields({
      formats,
      zoned: samplesAreZoned(samples),
      range: rangeOf(table, column, formats[0] ?? 'iso'),
    });
  });
}

export function rangeOf(table: CallTable, column: number, dateFormat: DateOrder): RawRange | undefined {
  const basis = { zone: 'UTC', dateFormat };
  let earliest: { utc: string; text: string } | undefined;
  let latest = earliest;
  for (const row of table.rows) {
    const text = cellOf(row, column);
    const { utc } = parseSourceTime(text, basis);
    if (!utc) continue;
    if (!earliest || utc < earliest.utc) earliest = { utc, text };
    if (!latest || utc > latest.utc) latest = { utc, text };
  }
  return earliest && latest && { min: earliest.text, max: latest.text };
}
