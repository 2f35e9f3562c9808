/*
 * Pins two known hashes and checks that characters sharing a low byte differ.
 */
import { expect, it } from 'vitest';
import { hash53 } from './hash53';

it('keeps giving the hashes that stored ids were made with', () => {
  expect(['abc', ''].map(hash53)).toEqual(['1dtlchkfkb1', 'wvjl67o803']);
  expect(hash53('\u0141')).not.toBe(hash53('\u0041'));
});
