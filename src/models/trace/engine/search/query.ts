import { entryOf } from '../../../../core/values';
import type { TraceKind } from '../../pack/record';
import { digits, fold } from './folding';

export const PREFIX: Readonly<Record<string, readonly TraceKind[]>> = {
  aa: ['aa'],
  cq: ['cq'],
  nr: ['number', 'phone'],
  tel: ['number', 'phone'],
  user: ['user'],
  ext: ['external'],
  vm: ['voicemail'],
  '@': ['user'],
  '#': ['number', 'phone'],
};

const MIN_DIGITS = 3;

export interface Query {
  /** The kinds that a prefix asks for. */
  readonly kinds?: readonly TraceKind[];
  /** The digits to look for; empty unless the query reads as a phone number. */
  readonly number: string;
  /** All that follows the prefix, folded. */
  readonly whole: string;
  readonly words: readonly string[];
}

export function parse(query: unknown): Query {
  const typed = String(query ?? '').trim();
  const [prefix = '', word, sign] = /^(?:([a-z]+):\s*|([@#]))/i.exec(typed) ?? [];
  const kinds = entryOf(PREFIX, word?.toLowerCase() ?? sign);
  const text = kinds ? typed.slice(prefix.length) : typed;
  const whole = fold(text);
  return { kinds, number: queryDigits(text), whole, words: whole.split(/\s+/).filter(Boolean) };
}

/** Without its leading zeros a national number is the ending of the stored one, and an international one all of it. */
export function queryDigits(query: unknown): string {
  const typed = String(query ?? '').trim();
  if (!/^[+(]?\d[\d\s()./-]*$/.test(typed)) return '';
  const number = digits(typed).replace(/^00?/, '');
  return number.length >= MIN_DIGITS ? number : '';
}
