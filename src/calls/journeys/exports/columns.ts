import { distinct } from '../../../core/collections';
import type { CallAnswer, VoiceAppRef } from '../legs/record';

export type Cell = string | number;

/** A table's columns in their order: each header with the way to its value. */
export type Columns<Row> = Readonly<Record<string, (row: Row) => Cell | boolean | undefined>>;

export const LIST_SEPARATOR = ' | ';

export function cellsOf<Row>(columns: Columns<Row>, row: Row): Cell[] {
  return Object.values(columns).map((read) => {
    const value = read(row) ?? '';
    return typeof value === 'boolean' ? String(value) : value;
  });
}

/** Each text once, without the missing and the empty ones. */
export function list(texts: readonly (string | undefined)[]): string {
  return distinct(texts.filter(Boolean)).join(LIST_SEPARATOR);
}

export function appList(apps: readonly VoiceAppRef[], kind: 'aa' | 'cq'): string {
  return list(apps.filter((app) => app.kind === kind).map((app) => app.name ?? app.resourceAccount ?? app.guid));
}

export function agentList(answers: readonly CallAnswer[]): string {
  return list(answers.filter(({ kind }) => kind === 'human').map(({ who }) => who?.value ?? 'unknown'));
}
