/*
 * Links the rows of all tables to each other and reports the links that fail or match only without
 * case. Rows are grouped by table, then each reference that the catalogue gives for a row's table
 * is looked up and written on both the row and its target. The proxy addresses come after that
 * loop, because they are read from the finished references. The rows are changed in place and
 * links are only ever appended, so a second run over the same objects would double them.
 */
import { groupBy } from '../../core/collections';
import { lc } from '../../core/text';
import type { Draft } from '../../core/values';
import { field } from '../accessors';
import type { ReferenceSpec } from '../catalog/entry';
import { specFor } from '../catalog/lookup';
import type { SbcField, SbcImport, SbcIssue, SbcObject, SbcReferenceStatus } from '../record';
import { gatherProxyAddresses, hostOf } from './proxyAddresses';
import { type FindTarget, targetFinder } from './targetIndex';

type Row = Draft<SbcObject>;

export interface SbcResolution extends Pick<SbcImport, 'proxyAddresses' | 'routing'> {
  readonly issues: readonly SbcIssue[];
}

interface Outcome {
  readonly status: SbcReferenceStatus;
  readonly target?: Row;
}

/** Fills the `refs` and `usedBy` of every object, in place, and derives what follows from them. */
export function resolveReferences(objects: Readonly<Record<string, Row>>): SbcResolution {
  const rows = Object.values(objects);
  // A table without rows makes no group, and so counts as absent when a reference to it fails.
  const tables = groupBy(rows, (row) => lc(row.table));
  const rowsOf = (table: string) => tables.get(lc(table)) ?? [];
  // Sorts a copy, so the groups that `find` reads keep their order.
  const inRowOrder = (table: string) => rowsOf(table).toSorted((a, b) => a.position - b.position);
  const find = targetFinder(rowsOf);

  const issues: SbcIssue[] = [];
  for (const row of rows) {
    for (const reference of specFor(row.table)?.spec.refs ?? []) {
      const source = field(row, reference.field);
      if (!source || !canFollow(source)) continue;
      const status = follow(row, source, reference, find);
      if (status === 'case-insensitive') issues.push(caseOnlyIssue(row, source, reference));
      if (status === 'unresolved')
        issues.push(unresolvedIssue(row, source, reference, tables.has(lc(reference.table))));
    }
  }

  const rules = inRowOrder('IP2IPRouting');
  return {
    issues: [...issues, ...routingOrderIssues(rules)],
    proxyAddresses: gatherProxyAddresses(inRowOrder('ProxyIp'), objects),
    routing: rules.map((rule) => rule.id),
  };
}

function canFollow({ state, masked }: SbcField): boolean {
  // An empty field passes, to be recorded with the status "none". A masked text would be looked up
  // in vain.
  return !masked && (state === 'value' || state === 'empty');
}

/** Records one reference on both of its ends. Answers its status, or nothing when it is dropped. */
function follow(
  row: Row,
  source: SbcField,
  reference: ReferenceSpec,
  find: FindTarget<Row>,
): SbcReferenceStatus | undefined {
  // The reference keeps the cut value, `TEAMS.local` for `TEAMS.local:5061`, while findings quote
  // the whole text.
  const value = reference.hostOnly ? hostOf(source.text) : source.text;
  const { status, target } = outcomeOf(source, value, reference, find);
  // Has to come before both pushes, or a dropped reference would leave a link back on its target.
  // An address that is a plain IP and names no SRV row ends here.
  if (reference.optional && status !== 'resolved') return undefined;
  target?.usedBy.push({ id: row.id, field: source.key });
  row.refs.push({
    field: source.key,
    value,
    targetTable: reference.table,
    by: reference.target === 'index' ? 'index' : 'name',
    status,
    ...(target && { targetId: target.id }),
  });
  return status;
}

function outcomeOf(source: SbcField, value: string, reference: ReferenceSpec, find: FindTarget<Row>): Outcome {
  // The special words go before the lookup, so where `Any` is allowed, a row with that name is
  // never found.
  if (source.state === 'empty' || reference.noneValues?.includes(source.text)) return { status: 'none' };
  if (reference.allowAny && source.text === 'Any') return { status: 'any' };
  const found = find(reference, value);
  if (!found) return { status: 'unresolved' };
  // Case means nothing in a host name, so such a match counts as resolved. Otherwise an optional
  // one would be dropped for its case.
  return { status: found.exact || reference.hostOnly ? 'resolved' : 'case-insensitive', target: found.row };
}

function caseOnlyIssue(row: Row, source: SbcField, reference: ReferenceSpec): SbcIssue {
  const args = referenceArgs(row, source, reference);
  return { level: 'info', code: 'case-only-ref', table: row.table, line: row.line, args };
}

/** A file may well leave a whole table out, so only a miss in a table that is there is a warning. */
function unresolvedIssue(row: Row, source: SbcField, reference: ReferenceSpec, targetPresent: boolean): SbcIssue {
  // As 0 or 1, because the arguments of an issue hold only texts and numbers.
  const args = { ...referenceArgs(row, source, reference), targetPresent: Number(targetPresent) };
  return { level: targetPresent ? 'warning' : 'info', code: 'unresolved-ref', table: row.table, line: row.line, args };
}

function referenceArgs(row: Row, source: SbcField, reference: ReferenceSpec) {
  return { index: row.index, field: source.column, value: source.text, target: reference.table };
}

function routingOrderIssues(rules: readonly Row[]): SbcIssue[] {
  const numbers = rules.map(({ index }) => (/^-?\d+$/.test(index) ? Number(index) : Number.NaN));
  // Every comparison with `NaN` is false, so an index such as `1.5` counts as out of order. The
  // first rule is not compared: `x` alone passes, while 3, 2, 1 gives one finding, on the line of
  // the first rule.
  const ascending = numbers.every((number, at) => at === 0 || number > (numbers[at - 1] ?? Number.NaN));
  const [first] = rules;
  if (!first || ascending) return [];
  return [{ level: 'info', code: 'routing-order-differs', table: first.table, line: first.line }];
}
