/*
 * Joins 100,001 keys through one shared key, each union adding a root, so finding `leg0` must walk
 * the whole chain.
 */
import { expect, it } from 'vitest';
import { UnionFind } from './unionFind';

it('finds the root of a chain far deeper than the stack', () => {
  const sets = new UnionFind();
  for (let leg = 0; leg <= 100_000; leg++) sets.union(`leg${leg}`, 'shared');
  expect(['leg0', 'leg1', 'shared', 'alone'].map((key) => sets.find(key))).toEqual([
    'leg100000',
    'leg100000',
    'leg100000',
    'alone',
  ]);
});
