import { expect } from 'vitest';
import type { MessageTable } from '../../src/core/messages/table';

/** One line for every entry, in order, since a comparison of records would overlook the order of their keys. */
function outlineOf(value: unknown, path = ''): string[] {
  if (typeof value === 'function') return [`${path}: function of ${value.length}`];
  if (typeof value !== 'object' || value === null) return [`${path}: ${typeof value}`];
  return [
    `${path}: ${Array.isArray(value) ? 'list' : 'group'}`,
    ...Object.entries(value).flatMap(([key, entry]) => outlineOf(entry, `${path}/${key}`)),
  ];
}

/** Holds a table to what the compiler lets pass: the order of keys, the length of lists and a dropped argument. */
export function expectSameShapeInEveryLanguage(table: MessageTable<unknown>): void {
  expect(Object.keys(table)).toEqual(['nl', 'fr', 'en']);
  const dutch = outlineOf(table.nl);
  expect(outlineOf(table.fr), 'French block').toEqual(dutch);
  expect(outlineOf(table.en), 'English block').toEqual(dutch);
}
