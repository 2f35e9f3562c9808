import type { SbcImport } from '../../sbc/record';
import { clip, LONGEST_TEXT } from './clip';

/** The import with its overlong texts clipped, so that no view has to think of them. The stored one stays whole. */
export function drawable(result: SbcImport): SbcImport {
  const tooLong = (text: string) => text.length > LONGEST_TEXT;
  const needed =
    result.sourceLines.some(tooLong) ||
    Object.values(result.objects).some(({ fields }) => fields.some(({ text }) => tooLong(text)));
  if (!needed) return result;
  return JSON.parse(
    JSON.stringify(result, (_, value) => (typeof value === 'string' ? clip(value, LONGEST_TEXT) : value)),
  );
}
