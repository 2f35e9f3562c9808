import { type Lang, normaliseLang } from '../languages';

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
