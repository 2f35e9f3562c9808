/*
 * Compares the numbering with a plain search through the distinct texts, over random lists.
 */
import fc from 'fast-check';
import { expect, it } from 'vitest';
import { textNumbering } from './textNumbering';

it('numbers texts by their first appearance, also when every place is taken', () => {
  fc.assert(
    fc.property(fc.array(fc.string({ maxLength: 2 }), { maxLength: 300, size: 'max' }), (texts) => {
      const different = [...new Set(texts)];
      const numberOf = textNumbering(different.length);
      expect(texts.map(numberOf)).toEqual(texts.map((text) => different.indexOf(text)));
      // Longer than the two characters of a generated text, so it is new.
      expect(() => numberOf('one more')).toThrow(RangeError);
    }),
  );
});
