import type { LogicTexts } from '../core/messages/logic';
import { norm } from '../core/text';
import { entryOf } from '../core/values';

/** A code as a reader would say it; one that we don't know stays as it is. */
export function codeText(code = '', { codes }: Pick<LogicTexts, 'codes'>): string {
  return entryOf(codes, norm(code).replaceAll(' ', '')) ?? code;
}
