import { groupBy } from '../../../../core/collections';
import { entryOf } from '../../../../core/values';
import type { SbcImport, SbcObject } from '../../../../sbc/record';

export interface Referrer {
  readonly object: SbcObject;
  readonly fields: readonly string[];
}

/** The objects that refer to this one, each once. */
export function referrersOf(result: SbcImport, { usedBy }: SbcObject): Referrer[] {
  return [...groupBy(usedBy, ({ id }) => id)].flatMap(([id, links]) => {
    const object = entryOf(result.objects, id);
    return object ? { object, fields: links.map(({ field }) => field) } : [];
  });
}
