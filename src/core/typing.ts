/** Whether a key pressed there writes text, and so is no shortcut. For pages only. */
export function isTyping(target: EventTarget | null): boolean {
  return target instanceof HTMLElement && (target.isContentEditable || target.matches('input, textarea, select'));
}
