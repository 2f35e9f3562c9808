import { type Lang, normaliseLang } from '../languages';
import { stripAccents } from '../text';

export type MessageTable<Block> = Readonly<Record<Lang, Block>>;

/** The Dutch block sets the shape; the compiler holds French and English to its keys and arguments. */
export function defineMessages<Block>(table: {
  nl: Block;
  fr: NoInfer<Block>;
  en: NoInfer<Block>;
}): MessageTable<Block> {
  return table;
}

/** The block of a language; the Dutch one for anything that is no `Lang`. */
export function blockOf<Block>(table: MessageTable<Block>, lang: string | undefined): Block {
  return table[normaliseLang(lang)];
}

/** The form for a count, which may be formatted already. */
export function plural(count: number | string | undefined, one: string, many: string): string {
  return String(count) === '1' ? one : many;
}

/** French has no plural for 0. */
export function pluralFr(count: number | string | undefined, one: string, many: string): string {
  return String(count) === '0' ? one : plural(count, one, many);
}

/** Before these names, the French "de" loses its e. The h of Hélène and Hugo is mute, that of Hans and Hassan is not. */
const ELIDING =
  /^(?:[aeiouœæ]|y[b-df-hj-np-tv-xz]|h(?:adr|armo|eberg|ect|elen|elo|em[ao]|enri|epa|erm|erv|ippo|ist|onor|opital|ora|ort|ospi|ote|ubert|ug[ou]|uiss|y))/i;

/** A phrase with the name that ends it: "voicemail of Anne", and in French "messagerie vocale d'Anne". */
export function endedBy(phrase: string, name: string): string {
  const elides = phrase.endsWith(' de') && ELIDING.test(stripAccents(name));
  return elides ? `${phrase.slice(0, -1)}'${name}` : `${phrase} ${name}`.trimEnd();
}
