/*
 * Runs `filterChanges` over three sample changes and compares the labels that stay, in order. Each
 * case overrides only some fields of `NO_FILTER`.
 */
import { expect, test } from 'vitest';
import { change } from '../../../../tests/support/records';
import { type ChangeFilter, filterChanges, NO_FILTER } from './changeFilter';

const changes = [
  change({ section: 'users', kind: 'added', label: 'Ann', identity: 'U-1' }),
  change({ section: 'callQueues', kind: 'changed', label: 'Sales', identity: 'q-1', details: 'agents 1 → 2 (+Ann)' }),
  change({ section: 'users', kind: 'changed', label: 'Bob', identity: 'u-2', details: 'line: 1 → 2' }),
];

// 'ann u-1' runs across label and identity, and 'undefined' must find nothing although the first
// change is given no details.
test.each<[Partial<ChangeFilter>, string[]]>([
  [{ search: '  aNN ' }, ['Ann', 'Sales']],
  [{ search: 'ann u-1' }, ['Ann']],
  [{ search: 'undefined' }, []],
  [{ kind: 'changed', section: 'users' }, ['Bob']],
  [{ kind: 'changed', search: 'ann' }, ['Sales']],
])('%o keeps %o', (filter, labels) => {
  expect(filterChanges(changes, { ...NO_FILTER, ...filter }).map(({ label }) => label)).toEqual(labels);
});
