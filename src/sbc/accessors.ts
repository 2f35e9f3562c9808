// Readers of an import's rows. Table names and column keys are compared ignoring case.
import { indexBy, oncePer } from '../core/collections';
import { eachInSteps, type Steps } from '../core/steps';
import { lc } from '../core/text';
import { entryOf } from '../core/values';
import type { SbcField, SbcImport, SbcObject, SbcTableSummary } from './record';

type Rows = Pick<SbcImport, 'objects'>;

const WILDCARD_TEXTS = new Set(['*', 'Any', '-1', '']);

/** In these two columns, code 0 stands for every request and every trigger. */
export const NEUTRAL: Readonly<Record<string, string>> = { RequestType: '0', Trigger: '0' };

/** Wider than any table of a device. A file can hold such a row and point at it from thousands of others. */
const WIDE_ROW = 250;
const fieldsByKey = oncePer((object: SbcObject) => indexBy(object.fields, ({ key }) => lc(key)));

export function field(object: SbcObject | undefined, key: string): SbcField | undefined {
  const wanted = lc(key);
  if (object && object.fields.length > WIDE_ROW) return fieldsByKey(object).get(wanted);
  return object?.fields.find((candidate) => candidate.key.length === key.length && lc(candidate.key) === wanted);
}

/** The text of a field that holds a value and is not masked: the only kind to follow or compare. */
export function plainValue(source: SbcField | undefined): string | undefined {
  return source?.state === 'value' && !source.masked ? source.text : undefined;
}

export function val(object: SbcObject | undefined, key: string): string | undefined {
  return plainValue(field(object, key));
}

/** The manipulation set in a column; the device writes "-1" for none. */
export function setOf(object: SbcObject | undefined, key: string): string | undefined {
  const set = val(object, key);
  return set === '-1' ? undefined : set;
}

/** The row that a column points at. */
export function target(result: Rows, object: SbcObject | undefined, key: string): SbcObject | undefined {
  const wanted = lc(key);
  const reference = object?.refs.find((ref) => ref.targetId !== undefined && lc(ref.field) === wanted);
  return entryOf(result.objects, reference?.targetId);
}

export function objectsByIds(result: Rows, ids: readonly string[]): SbcObject[] {
  return ids.flatMap((id) => entryOf(result.objects, id) ?? []);
}

/** A second copy of a table in the file is not read. */
export function tableOf(result: SbcImport, table: string): SbcTableSummary | undefined {
  const wanted = lc(table);
  return result.tables.find(({ name }) => lc(name) === wanted);
}

export function idsOf(result: SbcImport, table: string): readonly string[] {
  return tableOf(result, table)?.objectIds ?? [];
}

export function objectsOf(result: SbcImport, table: string): SbcObject[] {
  return objectsByIds(result, idsOf(result, table));
}

export function eachObject(result: Rows, ids: readonly string[], visit: (object: SbcObject) => void): Steps<void> {
  return eachInSteps(ids, (id) => {
    const object = entryOf(result.objects, id);
    if (object) visit(object);
  });
}

/** Whether a rule's criterion matches anything. */
export function WILDCARD(criterion: SbcField | undefined): boolean {
  return criterion?.state !== 'value' || WILDCARD_TEXTS.has(criterion.text);
}

/** The criteria among these columns that narrow a rule down, in the order of the keys. */
export function criteriaOf(rule: SbcObject, keys: readonly string[]): SbcField[] {
  return keys.flatMap((key) => {
    const criterion = field(rule, key);
    return criterion && !WILDCARD(criterion) && criterion.text !== entryOf(NEUTRAL, key) ? [criterion] : [];
  });
}
