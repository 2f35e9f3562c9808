/*
 * Pins how the values of a row are split, with blanks, empty values, inner quotes and quotes left
 * open.
 */
import { describe, expect, it } from 'vitest';
import { tokenize } from './tokenize';

describe('tokenize', () => {
  it.each([
    [' 0, "a, b" , , 5061 ', ['0', 'a, b', '', '5061']],
    ['', ['']],
    ['"a",', ['a', '']],
    ['" say "hi" now ", b"c', [' say "hi" now ', 'b"c']],
    ['a, "b, c', ['a', 'b, c']],
  ])('splits %j', (values, texts) => {
    expect(tokenize(values, 0).map(({ text }) => text)).toEqual(texts);
  });

  // With offset 10, the open quote at 11 starts at 21 and runs to the text's end, 14 + 10 = 24.
  it('gives each range within the statement', () => {
    expect(tokenize(' a , "b" , "c ', 10)).toEqual([
      { text: 'a', quoted: false, start: 11, end: 12, unclosed: false },
      { text: 'b', quoted: true, start: 15, end: 18, unclosed: false },
      { text: 'c ', quoted: true, start: 21, end: 24, unclosed: true },
    ]);
  });
});
