/** The `ref` of a control that stands in for one that has just gone, taking the focus with it. */
export function catchLostFocus(control: HTMLElement | null): void {
  const focused = document.activeElement;
  if (focused === document.body || focused?.closest('[inert]')) control?.focus({ preventScroll: true });
}
