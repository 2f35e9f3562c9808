/*
 * Finds the row that a reference points to, by its index or by the value of a column. The lookup
 * for a column is built on first use and then kept, so later changes to the indexed values go
 * unseen. Resolving only adds links to the rows, which leaves the lookups valid.
 */
import { indexBy } from '../../core/collections';
import { lc } from '../../core/text';
import { val } from '../accessors';
import type { ReferenceSpec } from '../catalog/entry';
import type { SbcObject } from '../record';

export interface FoundTarget<Row> {
  readonly row: Row;
  /** False when it was found only by ignoring case. */
  readonly exact: boolean;
}

export type FindTarget<Row> = (reference: ReferenceSpec, value: string) => FoundTarget<Row> | undefined;

type Lookup<Row> = (value: string) => FoundTarget<Row> | undefined;

/** Finds the first row that a value names. A column is indexed once, when the first reference asks for it. */
export function targetFinder<Row extends SbcObject>(rowsOf: (table: string) => readonly Row[]): FindTarget<Row> {
  const lookups = new Map<string, Lookup<Row>>();
  return ({ table, target }, value) => {
    const column = `${table}.${target}`;
    const lookup = lookups.get(column) ?? (target === 'index' ? byIndex(rowsOf(table)) : byName(rowsOf(table), target));
    lookups.set(column, lookup);
    return lookup(value);
  };
}

function byIndex<Row extends SbcObject>(rows: readonly Row[]): Lookup<Row> {
  // Indexes are compared as text: `01` does not find row `1`.
  const indexed = indexBy(rows, (row) => row.index);
  return (value) => found(indexed.get(value), true);
}

function byName<Row extends SbcObject>(rows: readonly Row[], key: string): Lookup<Row> {
  const exact = indexBy(rows, (row) => val(row, key));
  const folded = indexBy(rows, (row) => val(row, key)?.toLowerCase());
  // Exact goes first, so `TEAMS` finds its own row even below a row `Teams`, while `teams` finds
  // whichever comes first.
  return (value) => found(exact.get(value), true) ?? found(folded.get(lc(value)), false);
}

function found<Row>(row: Row | undefined, exact: boolean): FoundTarget<Row> | undefined {
  return row && { row, exact };
}
