import { stripAccents } from '../../../core/text';

export interface Span {
  readonly start: number;
  readonly end: number;
}

/** Where `wanted` stands in `text`, whatever the letter case, the accents and the kind or number of blanks. */
export function spansOf(wanted: string, text: string): Span[] {
  if (!wanted.trim()) return [];
  const pattern = plain(wanted)
    .replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')
    .replace(/\s+/g, '\\s+');
  return Array.from(plain(text).matchAll(new RegExp(pattern, 'gi')), ({ index, 0: found }) => ({
    start: index,
    end: index + found.length,
  }));
}

/** One character for one, so that positions stay true. */
function plain(text: string): string {
  return text.replace(/[\u00c0-\u024f]/g, (letter) => stripAccents(letter).charAt(0)).replaceAll('’', "'");
}
