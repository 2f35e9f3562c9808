/*
 * Holds the piecewise JSON writer and reader against `JSON.stringify` and `JSON.parse`, and checks
 * that misplaced commas and brackets are refused.
 */
import fc from 'fast-check';
import { expect, it } from 'vitest';
import { inChunks } from '../collections';
import { compactJsonPieces, parseJsonChunks } from './largeJson';

/**
 * Cuts between bytes, not characters, so a small size splits "é" or "😀" over two chunks.
 */
const parseCut = (text: string, size: number) =>
  parseJsonChunks(inChunks([...Buffer.from(text)], size).map((bytes) => Buffer.from(bytes)));

it('writes the bytes of JSON.stringify without ever holding them as one text', () => {
  const value = {
    absent: undefined,
    rows: Array.from({ length: 15_000 }, (_, id) => ({ id })),
    none: [],
    more: { a: [1] },
  };
  const pieces = [...compactJsonPieces(value)];
  expect(pieces.join('')).toBe(JSON.stringify(value));
  // The 15,000 rows go out in 150 pieces of 100, so none comes near half of the text.
  expect(Math.max(...pieces.map(({ length }) => length))).toBeLessThan(pieces.join('').length / 2);
});

it('reads what JSON.parse reads, wherever the bytes are cut', () => {
  const tricky = fc.constantFrom('\\', '\\"', '"],[', 'é€😀', '\uFEFF');
  const item = fc.oneof(fc.jsonValue(), tricky);
  // `JSON.parse` makes "__proto__" an ordinary member, which a plain assignment would not.
  const key = fc.oneof(fc.string(), tricky, fc.constant('__proto__'));
  const content = fc.oneof(fc.dictionary(key, fc.oneof(item, fc.array(item), fc.dictionary(key, item))), item);
  fc.assert(
    fc.property(content, fc.nat(2), fc.integer({ min: 1, max: 40 }), (value, indent, size) => {
      const text = JSON.stringify(value, null, indent);
      expect(parseCut(`\uFEFF${text}`, size)).toEqual(JSON.parse(text));
    }),
    { seed: 1 },
  );
});

it.each([
  '',
  '{"a":[1,2',
  '{"a":[1,2]',
  '{"a":[1,]}',
  '{"a":[,1]}',
  '{"a":[1,,2]}',
  '{"a":[1}}',
  '{"a":[1]}]',
  '{"a":["]}',
  '{"a":{"b":1,}}',
  '{"a":{,"b":1}}',
  '{"a":{"b":1]}',
])('refuses %j', (text) => {
  // Size 1 gives every byte its own chunk, while 100 leaves each of these texts uncut.
  for (const size of [1, 3, 100]) expect(() => parseCut(text, size)).toThrow(SyntaxError);
});
