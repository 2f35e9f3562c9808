import type { CallTable } from '../dataset/table';
import { guessManualMapping } from '../sources/mapping';
import { filledCells } from './timeColumns';

/** The headers that promise ids, above cells that only number the rows of this file. */
export function rowNumberHeadersOf({ headers, rows }: CallTable): string[] {
  const { rowId, usageId } = guessManualMapping(headers);
  return headers.filter(
    (header, column) => (header === rowId || header === usageId) && isCount(filledCells(rows, column)),
  );
}

/** Up from 0 or 1, or down to it. */
function isCount(cells: readonly string[]): boolean {
  const first = Number(cells[0] ?? -1);
  const last = Number(cells.at(-1) ?? -1);
  const step = first < last ? 1 : -1;
  return [0, 1].includes(Math.min(first, last)) && cells.every((cell, at) => Number(cell) === first + at * step);
}
