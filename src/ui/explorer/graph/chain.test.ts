/*
 * Follows one node through a small graph with a ring (c and d) and two side branches (x and y).
 */
import { expect, it } from 'vitest';
import { chainOf } from './chain';

it('holds what comes before and after a node, also in a ring, but no side branch', () => {
  const links = ['ab', 'bc', 'cd', 'dc', 'ax', 'yc'].map(([from = '', to = '']) => ({ from, to }));
  expect(chainOf({ links }, 'b')).toEqual(new Set('abcd'));
});
