/*
 * Checks the trail of selections: its length limit, the steps back and the picks that leave it
 * alone.
 */
import { expect, it } from 'vitest';
import { back, pick, type Selection } from './selection';

// After 35 picks aa:35 is selected and the trail holds aa:4 to aa:34. Step 31 back reaches aa:4,
// and the other nine change nothing.
it('remembers the last 31 picks, and steps back through them without adding any', () => {
  let selection: Selection = { trail: [] };
  for (let n = 1; n <= 35; n++) selection = pick(selection, `aa:${n}`);
  expect(selection.trail).toHaveLength(31);
  for (let n = 1; n <= 40; n++) selection = back(selection);
  expect(selection).toEqual({ selected: 'aa:4', trail: [] });
});

it('adds no step for the node that is selected, nor for a pick that is not to be remembered', () => {
  const selection = { selected: 'b', trail: ['a'] };
  expect(pick(selection, 'b')).toEqual(selection);
  expect(pick(selection, 'c', false)).toEqual({ selected: 'c', trail: ['a'] });
});
