import { escapeHtml } from './escape';

/** Fits in the narrow cells of a table, so a shorter word stays whole. */
const SHORT = 13;

/** After an "@", then between the parts of a host name or property, last between the words of a name. */
const SEAMS = [/(?<=@)/, /(?<=[./_](?=\p{L})|:)/u, /(?<=\p{Ll})(?=\p{Lu})/u] as const;

const SEAM_MARK = '\u200b';

/**
 * Escapes the text of a cell or box, whose words of more than `room` characters may wrap at their seams.
 * The reader still copies and finds the plain text.
 */
export function breakable(text: unknown, room = SHORT): string {
  return piecesOf(String(text ?? ''), room)
    .map(escapeHtml)
    .join('<wbr>');
}

/** The pieces between which such a text may wrap. */
export function piecesOf(text: string, room: number): string[] {
  if (text.length <= room) return [text];
  return text.replace(/\S+/g, (word) => chunksOf(word, room).join(SEAM_MARK)).split(SEAM_MARK);
}

/** A pattern has no seams: it wraps anywhere, or not at all when it is short. */
export function code(text = ''): string {
  return `<code${text.length <= SHORT ? ' class="num"' : ''}>${escapeHtml(text)}</code>`;
}

/** As few as can be: in a large tenant every seam counts thousands of times. */
function chunksOf(word: string, room: number): string[] {
  const chunks: string[] = [];
  let chunk = '';
  for (const part of partsOf(word, room)) {
    if (chunk && chunk.length + part.length > room) {
      chunks.push(chunk);
      chunk = '';
    }
    chunk += part;
  }
  return [...chunks, chunk];
}

/** Only a part that is still too long is divided any finer. */
function partsOf(word: string, room: number, [seam, ...finer]: readonly RegExp[] = SEAMS): string[] {
  if (word.length <= room || !seam) return [word];
  return word.split(seam).flatMap((part) => partsOf(part, room, finer));
}
