/*
 * Pins how a system locale and a stored value become a language, each with its own fallback.
 */
import { expect, test } from 'vitest';
import { detectLang, localeOf, normaliseLang } from './languages';

test.each([
  ['nl-BE', 'nl'],
  ['NL', 'nl'],
  ['fr_CA.UTF-8', 'fr'],
  ['de-DE', 'en'],
  ['', 'en'],
  [undefined, 'en'],
])('a system in %j starts in %s', (locale, lang) => {
  expect(detectLang(locale)).toBe(lang);
});

// Unlike detectLang, normaliseLang neither cuts off the region nor lowers the case.
test('only the exact ids are languages; anything else falls back', () => {
  expect(['fr', 'FR', 'fr-BE', null].map((value) => normaliseLang(value))).toEqual(['fr', 'nl', 'nl', 'nl']);
  expect(['en', 'de'].map(localeOf)).toEqual(['en-GB', 'nl-BE']);
});
