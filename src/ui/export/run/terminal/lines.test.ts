/*
 * Pins down how marked lines become readable text with a tone, which lines stay untouched, and
 * that row keys are unique.
 */
import { expect, test } from 'vitest';
import { parse, terminalRows } from './lines';

const items = (count: string) => `${count} items`;

test.each([
  ['##STEP##users', 'step', 'users'],
  ['##OK##users.json##007 more', 'ok', 'users.json — 007 items'],
  ['##ERR##users.json##Denied ## #2', 'err', 'users.json — Denied ## #2'],
  ['##ERR##users.json##', 'err', 'users.json'],
  ['##FATAL##No sign-in', 'err', 'No sign-in'],
])('%s is made readable', (line, tone, text) => {
  expect(parse(line, items)).toEqual({ tone, text });
});

test.each(['##STEP##', '##OK##complete', '##PROG##Get-CsCallQueue##3', '##FATAL##Error #5', ' ##STEP##users'])(
  '%s stays as it came',
  (line) => expect(parse(line, items)).toEqual({ tone: 'plain', text: line }),
);

// The third line looks like the key of the first. The keys are '0 a', '1 a' and '0 0 a', so they
// still differ.
test('equal lines are rows of their own', () => {
  expect(new Set(terminalRows(['a', 'a', '0 a'], items).map(({ key }) => key)).size).toBe(3);
});
