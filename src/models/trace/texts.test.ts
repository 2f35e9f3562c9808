/*
 * Checks that the language tables match each other, that an unknown language falls back to Dutch,
 * and how placeholders and counts are filled in.
 */
import { expect, test } from 'vitest';
import { expectSameShapeInEveryLanguage } from '../../../tests/support/messageTables';
import { count, fmt, messages, traceText } from './texts';

test('every language has the same keys, and the same placeholders under each', () => {
  expectSameShapeInEveryLanguage(messages);
  // Keys and placeholders are matched in the order in which they are written, so the same keys in
  // another order fail too.
  const placeholders = (lang: string) => JSON.stringify(traceText(lang)).match(/"\w+":|\{\w+\}/g);
  expect(placeholders('fr')).toEqual(placeholders('nl'));
  expect(placeholders('en')).toEqual(placeholders('nl'));
});

// "constructor" is a name that plain objects inherit, so it tells whether a lookup is limited to a
// table's own languages.
test('anything that is no language reads Dutch', () => {
  const titles = ['fr', 'en', 'de', 'constructor', undefined].map((lang) => traceText(lang).trace);
  expect(titles).toEqual(["Suivre l'itinéraire", 'Trace route', 'Volg route', 'Volg route', 'Volg route']);
});

// The values hold what a careless replacement would expand: a placeholder and the pattern "$&". An
// empty text counts as a value, while a missing or inherited name leaves its placeholder standing.
test.each([
  ['{n} of {total}, {n}', { n: 0, total: 60 }, '0 of 60, 0'],
  ['{name} ({n})', { name: 'Desk {n} $&', n: 2 }, 'Desk {n} $& (2)'],
  ['{n}{missing} {constructor}', { n: '' }, '{missing} {constructor}'],
])('fmt fills %s', (text, values, filled) => {
  expect(fmt(text, values)).toBe(filled);
});

// Dutch has no form for none, so 0 takes the plural. French gives 0 a form without the "s".
test('a count takes the first form for exactly one, or when there is no second', () => {
  expect([0, 1, 2].map((n) => count(traceText().results, n))).toEqual(['0 resultaten', '1 resultaat', '2 resultaten']);
  expect(count(['{n} choix'], 2)).toBe('2 choix');
  expect([0, 1, 2].map((n) => count(traceText('fr').results, n))).toEqual(['0 résultat', '1 résultat', '2 résultats']);
});
