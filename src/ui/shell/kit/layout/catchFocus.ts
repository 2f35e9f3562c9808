/** As the `ref` of a control, or a view with `tabIndex={-1}`: takes the focus that went with what stood there before. */
export function catchFocus(view: HTMLElement | null): void {
  const focused = document.activeElement;
  // A closing overlay is inert, but holds the focus until it has faded.
  if (focused === document.body || focused?.closest('[inert]')) view?.focus({ preventScroll: true });
}
