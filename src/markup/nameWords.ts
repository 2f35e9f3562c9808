import { norm, stripAccents } from '../core/text';

/** In front of another word they name nobody: "De receptie" is not Ann De Smet, but "Mevrouw Le" is Le Thi Hoa. */
const SMALL_WORDS = ['de', 'den', 'der', 'des', 'dr', 'du', 'het', 'in', 'la', 'le', 'op', 'te', 'ten', 'ter', 'van'];

/** The same for "Maes, Sofie" and "Sofie Maes". */
export function nameKey(name: string): string {
  return wordsOf(stripAccents(norm(name)))
    .sort()
    .join(' ');
}

/** Whether a text can tell somebody's name, or a part of it. What stands in brackets behind a name is no part of it. */
export function sharesName(text: string, name: string): boolean {
  const { compare } = new Intl.Collator('en', { sensitivity: 'base' });
  const names = runsOf(wordsOf(name.replace(/\s*\([^)]*\)?\s*$/, '')));
  const words = wordsOf(text);
  return runsOf(words)
    .filter((run) => run === words.at(-1) || !SMALL_WORDS.includes(norm(run)))
    .some((run) => names.some((other) => compare(run, other) === 0));
}

/** Not every keyboard has the Turkish i without a dot, which counts as a letter of its own. */
function wordsOf(text: string): string[] {
  return text.replaceAll('ı', 'i').match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];
}

/** Each word, and those next to each other written as one: "Vandenbroeck" is "Van den Broeck". An initial tells nothing. */
function runsOf(words: readonly string[]): string[] {
  return words
    .flatMap((_, start) => words.slice(start).map((_, length) => words.slice(start, start + length + 1).join('')))
    .filter((run) => run.length > 1);
}
