/** One difference of a changed item: a field with both its values, or a phrase. */
export type DetailPart =
  | { readonly form: 'field'; readonly field: string; readonly older: string; readonly newer: string }
  | { readonly form: 'phrase'; readonly text: string };

const OLD_AND_NEW = /^([^:]+):(.*?)→(.*)$/s;

/** Takes the `details` of a change apart again, to show each difference by itself. */
export function detailParts(details = ''): DetailPart[] {
  return details.split('; ').filter(Boolean).map(partOf);
}

function partOf(text: string): DetailPart {
  const [, field, older = '', newer = ''] = OLD_AND_NEW.exec(text) ?? [];
  if (!field) return { form: 'phrase', text };
  return { form: 'field', field: field.trim(), older: older.trim(), newer: newer.trim() };
}
