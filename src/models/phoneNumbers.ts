import { normalizePhone } from '../core/text';

/** How a destination begins that is a number. */
export const DIALLABLE = /^(?:\+|tel:|\d{6,}$)/i;

export function digitsOf(text: string): string {
  return text.replace(/\D/g, '');
}

/** The number of a line URI such as "tel:+3221234567;ext=567". */
export function lineNumber(lineUri?: string): string | undefined {
  return normalizePhone(lineUri).split(';')[0] || undefined;
}
