export function stripAccents(text: string): string {
  return text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');
}

/** Folds a value for comparing or as a key: other letter case or outer blanks make no difference. */
export function norm(value?: string | number | boolean | null): string {
  return String(value ?? '')
    .trim()
    .toLowerCase();
}

export function capitalised(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

/** A name as it stands in folder and file names. */
export function slugify(value: string): string {
  const slug = stripAccents(value)
    .replace(/[^A-Za-z0-9]+/g, '_')
    .replace(/^_|_$/g, '');
  return slug.slice(0, 60) || 'klant';
}

export function normalizePhone(value?: string | null): string {
  return (value ?? '').replace(/^tel:/i, '').trim();
}

/** A number as people read it: "tel:+3221234567;ext=567" becomes "+3221234567 ext 567". */
export function phoneText(value?: string): string {
  return normalizePhone(value).replace(/;ext=(\d+).*$/i, ' ext $1');
}

/** What follows a name, which can bring the full stop itself: "Acme N.V." */
export function afterName(name: string, rest: string): string {
  return name.endsWith('.') && rest.startsWith('.') ? rest.slice(1) : rest;
}

/** Ends a sentence, whose last word can be such a name. */
export function fullStop(sentence: string): string {
  return sentence + afterName(sentence, '.');
}

/** What a caught value has to say. */
export function messageOf(error: unknown): string {
  return error instanceof Error ? error.message : String(error);
}

/** For the log, where a message could quote the customer's data. */
export function errorKind(error: unknown): string {
  return error instanceof Error ? error.name : 'error';
}

/** The value of a class attribute, without the names that do not apply. */
export function classes(...names: readonly (string | false | undefined)[]): string {
  return names.filter(Boolean).join(' ');
}

export function lc(text: string): string {
  return text.toLowerCase();
}

/** Orders by code units, the same in every language: for ids and ISO times. */
export function compareText(left: string, right: string): number {
  if (left === right) return 0;
  return left < right ? -1 : 1;
}

export const WHOLE_GUID = /^[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i;
