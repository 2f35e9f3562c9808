/*
 * Runs one block through both ways of searching. The lane search tries a phone number or each word
 * apart; the diagram's test gets that match's own text as one piece.
 */
import { expect, it } from 'vitest';
import type { CircuitNode } from '../../../models/circuit/model';
import { blockMatcher, laneMatcher } from './search';

const block: CircuitNode = {
  id: 'c1',
  kind: 'menu',
  label: 'Réception Gent',
  sub: '+32 9 210-45.67',
  note: 'Lunch',
  ports: [{ key: '1', hint: 'Invoices' }],
  children: [],
};

it.each([
  [' RECEPTION ', true, true],
  ['reception gent', true, true],
  ['invoices lunch', true, false],
  ['gent brugge', false, false],
  ['0032 9 21 04', true, true],
  ['09/210 45 67', true, true],
  ['2104568', false, false],
  // Too short for a number: the lane search reads it as text.
  ['92', false, true],
])('"%s" finds the lane: %s, and lights the block: %s', (query, found, lit) => {
  // "invoices lunch" finds the lane word by word but lights nothing, because the hints come last
  // in the block's text.
  const match = laneMatcher(query);
  expect([match?.node(block), blockMatcher(match?.diagram ?? '')?.(block)]).toEqual([found, lit]);
});

it('finds a number with an extension as it is shown elsewhere', () => {
  // The letters in the query make blockMatcher compare folded text instead of digits.
  const dialIn: CircuitNode = { id: 'n', kind: 'number', label: '+3292104567;ext=67', children: [] };
  expect(blockMatcher('+3292104567 ext 67')?.(dialIn)).toBe(true);
});

it('takes blanks for no search', () => {
  expect([laneMatcher('  '), blockMatcher('  ')]).toEqual([undefined, undefined]);
});
