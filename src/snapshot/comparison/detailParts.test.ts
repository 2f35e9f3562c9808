/*
 * Pins down how a joined details text is split: which pieces become fields, how blanks are
 * trimmed, and that absent details give an empty list.
 */
import { expect, test } from 'vitest';
import { detailParts } from './detailParts';

test('a field has a colon before its first arrow; all else is a phrase', () => {
  expect(detailParts('line: tel:+321  →a → b; ; agents 3 → 4 (+Ann: IT); business hours changed')).toEqual([
    { form: 'field', field: 'line', older: 'tel:+321', newer: 'a → b' },
    { form: 'phrase', text: 'agents 3 → 4 (+Ann: IT)' },
    { form: 'phrase', text: 'business hours changed' },
  ]);
  expect(detailParts(undefined)).toEqual([]);
});
