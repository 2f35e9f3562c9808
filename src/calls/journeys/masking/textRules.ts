import { isGuid } from '../sourceText';

const NAME_PIECE = /[^\s._-]+/g;
const WRITTEN_NUMBER = /^(?:tel:)?(?=.*\d)\+?[\d\s*().-]+(?:;|$)/i;

/** "+3225550123" becomes "+3225550***". Short numbers stay, and so does what the source already masked. */
export function maskPhone(text: string): string {
  if (text.includes('@')) return maskEmail(text);
  // Behind an extension, the stars would hide that and leave the number whole.
  const [line = ''] = text.split(';');
  return line.length < 6 || line.includes('*') ? line : `${line.slice(0, -3)}***`;
}

/** "anna@example.be" becomes "a***@example.be". */
export function maskEmail(text: string): string {
  const [mailbox = '', domain] = text.split('@', 2);
  return domain === undefined ? text : `${mailbox.charAt(0)}***@${domain}`;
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
