import { WHOLE_GUID } from '../../core/text';
import { remembered } from './remembered';

/** A source text as a table key: letter case and the amount of white space, also between words, make no difference. */
export const norm = remembered((text) => text.trim().toLowerCase().replace(/\s+/g, ' '));

export function clean(text?: string): string {
  return text?.trim() ?? '';
}

/** Exports made under a European locale write a decimal comma. */
export function num(text?: string): number | undefined {
  const literal = text && clean(text).replace(',', '.');
  if (!literal) return undefined;
  const value = Number(literal);
  return Number.isFinite(value) ? value : undefined;
}

export function isGuid(text?: string): boolean {
  return WHOLE_GUID.test(clean(text));
}

/** Microsoft replaces the last digits of outside numbers by asterisks. */
export function isSourceMasked(text: string): boolean {
  return text.includes('*');
}
