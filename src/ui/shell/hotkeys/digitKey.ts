type Press = Pick<KeyboardEvent, 'code' | 'shiftKey' | 'altKey'>;

/**
 * The digit that stands on a key. Belgian and French keyboards type it with Shift only, so that Ctrl with it reports "&"
 * or "à". With Shift or AltGr, which counts as Alt, these keys type something else.
 */
export function digitOn({ code, shiftKey, altKey }: Press): string | undefined {
  return shiftKey || altKey ? undefined : /^Digit(\d)$/.exec(code)?.[1];
}
