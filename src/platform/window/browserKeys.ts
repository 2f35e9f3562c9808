type Key = Pick<KeyboardEvent, 'key' | 'ctrlKey' | 'metaKey' | 'shiftKey' | 'altKey'>;

const MOVING_KEY = /^(arrow\w+|home|end|backspace|insert|enter)$/;
const EDITING_KEY = /^([acvxyz]|delete)$/;
const SHIFTED_EDITING_KEY = /^[vz]$/;
/** With Alt: the browser's menu, its feedback form and its home page. */
const MENU_KEY = /^([a-z]|home)$/;
/** Quit, hide and minimise on macOS. */
const SYSTEM_KEY = /^[qhm]$/;

/** Whether the browser would take this key for itself: to reload, open a tab, print, zoom and the like. */
export function isBrowserKey({ key: reported, ctrlKey, metaKey, shiftKey, altKey }: Key): boolean {
  // Filling in a field from a list of suggestions sends a key event without a key.
  const key = String(reported).toLowerCase();
  if (key.startsWith('browser')) return true;
  // Alt+F4 closes the window, and Ctrl with Alt is AltGr, which types "@" on a Belgian keyboard.
  if (altKey) return !ctrlKey && MENU_KEY.test(key);
  if (/^f\d+$/.test(key)) return true;
  if (!ctrlKey && !metaKey) return shiftKey && key === 'escape';
  if (MOVING_KEY.test(key) || (metaKey && SYSTEM_KEY.test(key))) return false;
  return !(shiftKey ? SHIFTED_EDITING_KEY : EDITING_KEY).test(key);
}
