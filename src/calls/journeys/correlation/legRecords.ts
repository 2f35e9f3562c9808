import { indexBy } from '../../../core/collections';
import type { CallRecord } from '../../dataset/record';
import type { CallLeg } from '../legs/record';

/** The record of each leg, at the leg's place. Lists that already stand side by side need no index. */
export function recordsOf(
  legs: readonly CallLeg[],
  records: readonly CallRecord[],
): readonly (CallRecord | undefined)[] {
  if (legs.every(({ recordId }, at) => recordId === records[at]?.id)) return records;
  const recordById = indexBy(records, ({ id }) => id);
  return legs.map(({ recordId }) => recordById.get(recordId));
}
