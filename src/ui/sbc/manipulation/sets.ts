/*
 * Groups the message manipulations by set id and joins to each group the objects that name it.
 * Uses are grouped by the same id and then looked up for each set, so a set without users gets an
 * empty list, and a use of an id without rows is dropped.
 */
import { groupBy } from '../../../core/collections';
import { objectsOf, val } from '../../../sbc/accessors';
import type { SbcImport, SbcObject } from '../../../sbc/record';

export interface SbcSetUser {
  readonly id: string;
  readonly name: string;
  readonly dir: 'in' | 'out' | 'pre';
}

/** The message manipulations that share a set id. */
export interface SbcManipulationSet {
  readonly setId: string;
  readonly rows: readonly SbcObject[];
  readonly usedBy: readonly SbcSetUser[];
}

/**
 * The order here is the order of users within a set.
 */
const USES = [
  { table: 'IPGroup', column: 'InboundManSet', dir: 'in' },
  { table: 'IPGroup', column: 'OutboundManSet', dir: 'out' },
  { table: 'SIPInterface', column: 'PreClassificationManSet', dir: 'pre' },
] as const;

/** By the number of their id; those whose id is no number come last. */
export function manipulationSets(result: SbcImport): SbcManipulationSet[] {
  const sets = groupBy(objectsOf(result, 'MessageManipulations'), (row) => val(row, 'ManSetID') ?? '?');
  const uses = USES.flatMap(({ table, column, dir }) =>
    objectsOf(result, table).map((row) => ({ setId: val(row, column), user: { id: row.id, name: row.name, dir } })),
  );
  const usesBySet = groupBy(uses, ({ setId }) => setId);
  return [...sets]
    .map(([setId, rows]) => ({ setId, rows, usedBy: usesBySet.get(setId)?.map(({ user }) => user) ?? [] }))
    .sort((left, right) => placeOf(left) - placeOf(right));
}

/**
 * '?' becomes NaN, which can't be compared, so it takes the largest safe integer: 10, ?, 2 sorts
 * as 2, 10, ?.
 */
function placeOf({ setId }: SbcManipulationSet): number {
  const number = Number(setId);
  return Number.isFinite(number) ? number : Number.MAX_SAFE_INTEGER;
}
