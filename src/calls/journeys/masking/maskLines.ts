/*
 * Masks the text arguments of explanation lines and leaves numbers and other values alone. An
 * argument carries no party kind, so its name, the line's code and the shape of the text choose
 * the rule.
 */
import type { ExplanationLine } from '../explanation/line';
import { maskEmail, maskPerson, maskPhone, maskSomebody, maskUsername } from './textRules';

/**
 * Needs six digits or more, with stars allowed after the first: "123456" and "+32***0123" fit,
 * "12345" does not.
 */
const LONG_NUMBER = /^\+?\d[\d*]{5,}$/;

export function maskLines(lines: readonly ExplanationLine[], on: boolean): readonly ExplanationLine[] {
  return on ? lines.map(maskLine) : lines;
}

function maskLine(line: ExplanationLine): ExplanationLine {
  const args = Object.entries(line.args).map(([name, value]) => [
    name,
    typeof value === 'string' ? maskArgument(line, name, value) : value,
  ]);
  return { ...line, args: Object.fromEntries(args) };
}

function maskArgument(line: ExplanationLine, name: string, text: string): string {
  // Must come first, because a session party may be a bare name that the later rules would not
  // recognise.
  if (namesSessionParty(line, name)) return maskSomebody(text);
  if (name === 'who') return maskUsername(text);
  if (name === 'party' && /\s/.test(text)) return maskPerson(text);
  return LONG_NUMBER.test(text) ? maskPhone(text) : maskEmail(text);
}

/** The parties of a Graph session may be given by name, also as the journey's caller; their field is "rowId". */
function namesSessionParty({ code, args }: ExplanationLine, name: string): boolean {
  return code === 'session-telemetry' || (name === 'value' && args.field === 'rowId');
}
