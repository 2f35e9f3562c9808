import { hideLastDigits, maskEmail, withoutExtension } from '../../../markup/masking';
import { isGuid } from '../sourceText';

const NAME_PIECE = /[^\s._-]+/g;
const WRITTEN_NUMBER = /^(?:tel:)?(?=.*\d)\+?[\d\s*().-]+(?:;|$)/i;

/** What the source already masked stays as it is. */
export function maskPhone(text: string): string {
  if (text.includes('@')) return maskEmail(text);
  const line = withoutExtension(text);
  return line.includes('*') ? line : hideLastDigits(line);
}

/** "Anna de Wit" and "anna.de-wit" become "A. D. W.". */
export function maskPerson(text: string): string {
  if (!text || text.includes('@')) return maskEmail(text);
  return (
    text
      .match(NAME_PIECE)
      ?.map((piece) => `${piece.charAt(0).toUpperCase()}.`)
      .join(' ') ?? '—'
  );
}

/** "anna" becomes "a***". */
export function maskUsername(text: string): string {
  return !text || text.includes('@') ? maskEmail(text) : `${text.charAt(0)}***`;
}

/** For a text that stands for somebody: a name, unless it is a number, an address or a GUID. */
export function maskSomebody(text: string): string {
  if (isGuid(text)) return text;
  return WRITTEN_NUMBER.test(text) ? maskPhone(text) : maskPerson(text);
}
