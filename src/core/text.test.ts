/*
 * Pins the edge cases of the text helpers: what a slug keeps, when a phone prefix goes and how a
 * sentence ends.
 */
import { expect, test } from 'vitest';
import { fullStop, normalizePhone, slugify } from './text';

// The cut to 60 characters comes after the trimming of underscores, so the last case keeps its
// trailing one.
test.each([
  ['Café Zoë & Co', 'Cafe_Zoe_Co'],
  ['Ørsted', 'rsted'],
  ['../../etc/', 'etc'],
  ['株式会社', 'klant'],
  [`${'a'.repeat(59)} b`, `${'a'.repeat(59)}_`],
])('the slug of %j is %j', (name, slug) => {
  expect(slugify(name)).toBe(slug);
});

test('a phone number loses its prefix only when that comes first', () => {
  expect(['TEL:+3291234567 ', ' tel:+32', null].map(normalizePhone)).toEqual(['+3291234567', 'tel:+32', '']);
});

test('a sentence ends in one full stop, also behind a name that has its own', () => {
  expect(['for Acme', 'for Acme N.V.'].map(fullStop)).toEqual(['for Acme.', 'for Acme N.V.']);
});
