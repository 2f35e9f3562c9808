import { digits, fold } from './folding';
import { parse } from './query';

/** Positions as `slice` takes them. */
export interface TextRange {
  readonly start: number;
  readonly end: number;
}

/** A character with the loose accents that follow it. */
const CHARACTER = /.[\u0300-\u036f]*/gsu;

/** The one stretch of a text to mark for a query: the digits of a number query, else the query's longest word. */
export function matchRange(text: string, query: string): TextRange | undefined {
  const { number, words } = parse(query);
  if (number) return firstRange(text, number, digits);
  const longest = words.reduce((best, word) => (word.length > best.length ? word : best), '');
  return longest ? firstRange(text, longest, fold) : undefined;
}

/** Finds `wanted` in the reduced text and maps the place back, since reducing drops and adds characters. */
function firstRange(text: string, wanted: string, reduce: (text: string) => string): TextRange | undefined {
  const at = reduce(text).indexOf(wanted);
  if (at < 0) return undefined;
  const origins = [...text.matchAll(CHARACTER)].flatMap(({ 0: character, index: start }) =>
    Array.from({ length: reduce(character).length }, () => ({ start, end: start + character.length })),
  );
  const first = origins[at];
  const last = origins[at + wanted.length - 1];
  return first && last && { start: first.start, end: last.end };
}
