import { groupBy } from '../../../../core/collections';
import { entryOf } from '../../../../core/values';
import { objectsOf, val } from '../../../../sbc/accessors';
import type { SbcImport, SbcObject } from '../../../../sbc/record';

export interface Referrer {
  readonly object: SbcObject;
  readonly fields: readonly string[];
}

/** The objects that refer to this one, each once. */
export function referrersOf(result: SbcImport, row: SbcObject): Referrer[] {
  const backLinks = setRows(result, row).flatMap(({ usedBy }) => usedBy);
  return [...groupBy(backLinks, ({ id }) => id)].flatMap(([id, links]) => {
    const object = entryOf(result.objects, id);
    return object ? { object, fields: links.map(({ field }) => field) } : [];
  });
}

/** Message manipulations work in sets. Whoever uses one refers to all its rows, though the link leads to the first. */
function setRows(result: SbcImport, row: SbcObject): SbcObject[] {
  const set = val(row, 'ManSetID');
  if (set === undefined) return [row];
  return objectsOf(result, row.table).filter((other) => val(other, 'ManSetID') === set);
}
