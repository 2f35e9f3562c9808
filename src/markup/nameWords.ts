import { norm, stripAccents } from '../core/text';

const WORD = /[\p{L}\p{M}\p{N}]+/gu;

/** They begin a label as often as a surname: "De receptie" does not name Ann De Smet. */
const ARTICLES = ['de', 'den', 'der', 'du', 'la', 'le', 'van'];

/** The same for "Maes, Sofie" and "Sofie Maes". */
export function nameKey(name: string): string {
  const words = stripAccents(norm(name)).match(WORD) ?? [];
  return words.sort().join(' ');
}

/** Whether a text can tell somebody's name, or a part of it. */
export function sharesName(text: string, name: string): boolean {
  const { compare } = new Intl.Collator('en', { sensitivity: 'base' });
  const names = runsOf(name);
  return runsOf(text).some((run) => names.some((other) => compare(run, other) === 0));
}

/** Each word, and those next to each other written as one: "Vandenbroeck" is "Van den Broeck". An initial tells nothing. */
function runsOf(text: string): string[] {
  const words = text.match(WORD) ?? [];
  return words
    .flatMap((_, start) => words.slice(start).map((_, length) => words.slice(start, start + length + 1).join('')))
    .filter((run) => run.length > 1 && !ARTICLES.includes(norm(run)));
}
