/** Controls that come back when their part is redrawn. */
const LASTING = ['data-chip', 'data-toggle', 'data-more', 'data-back', 'data-all-paths', 'data-agents-all'];

/** Replaces the content of a part. The focus stays on the same control, or in the part when that control is gone. */
export function redraw(part: HTMLElement, html: string): void {
  const focused = part.contains(document.activeElement) ? document.activeElement : null;
  part.innerHTML = html;
  if (!focused) return;
  const name = LASTING.find((attribute) => focused.hasAttribute(attribute));
  const same = name ? part.querySelector<HTMLElement>(`[${name}="${focused.getAttribute(name)}"]`) : null;
  part.tabIndex = -1;
  (same ?? part).focus({ preventScroll: true });
}

/** Lets Tab go round inside the dialog instead of into the report behind it. */
export function keepTabInside(root: HTMLElement, event: KeyboardEvent): void {
  const stops = [...root.querySelectorAll<HTMLElement>('button, input, summary')].filter(
    (control) => control.tabIndex >= 0 && control.checkVisibility(),
  );
  const focused = document.activeElement;
  const direction = event.shiftKey ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
  if (root.contains(focused) && stops.some((stop) => (focused?.compareDocumentPosition(stop) ?? 0) & direction)) return;
  event.preventDefault();
  stops.at(event.shiftKey ? -1 : 0)?.focus();
}
