/** As the `ref` of a view with `tabIndex={-1}`: takes the focus that went with the view before it. */
export function catchFocus(view: HTMLElement | null): void {
  if (document.activeElement === document.body) view?.focus({ preventScroll: true });
}
