import { blockOf, defineMessages, plural } from '../../core/messages/table';
import { entryOf } from '../../core/values';
import { en } from './texts/en';
import { fr } from './texts/fr';
import { nl } from './texts/nl';

export type TraceTexts = typeof nl;

/** The form for exactly one, for more, and for none where a language has another one for that. */
export type CountText = readonly [one: string, many?: string, none?: string];

/** Placeholders instead of functions, because a report page carries its language's block as JSON. */
export const messages = /* @__PURE__ */ defineMessages({ nl, fr, en });

export function traceText(lang?: string): TraceTexts {
  return blockOf(messages, lang);
}

/** Fills every `{name}` that has a value, in one pass: a value is never scanned for placeholders itself. */
export function fmt(text: string, values: Readonly<Record<string, string | number>>): string {
  return text.replace(/\{(\w+)\}/g, (placeholder, name: string) => String(entryOf(values, name) ?? placeholder));
}

export function count([one, many = one, none = many]: CountText, n: number | string): string {
  return fmt(String(n) === '0' ? none : plural(n, one, many), { n });
}
