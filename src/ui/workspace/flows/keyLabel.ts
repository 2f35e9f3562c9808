import { keyOf } from '../../../models/schedule/menuKeys';

/** The text on the key cap of a menu option. */
export function keyLabel(dtmfResponse: string | undefined, texts: { readonly auto: string }): string {
  if (!dtmfResponse) return '?';
  const key = keyOf({ dtmfResponse });
  return key === 'auto' ? texts.auto : key;
}

export { keyLabel as menuKeyLabel };
