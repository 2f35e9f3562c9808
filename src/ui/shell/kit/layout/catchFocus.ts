import { type RefObject, useEffect, useRef } from 'react';

/** As the `ref` of a control, or a view with `tabIndex={-1}`: takes the focus that went with what stood there before. */
export function catchFocus(view: HTMLElement | null): void {
  const focused = document.activeElement;
  // A closing overlay is inert, but holds the focus until it has faded.
  if (focused === document.body || focused?.closest('[inert]')) view?.focus({ preventScroll: true });
}

/** For what holds a list, with `tabIndex={-1}`: takes the focus that goes with an entry when the entries change. */
export function useCatchFocus<View extends HTMLElement>(entries?: readonly unknown[]): RefObject<View | null> {
  const view = useRef<View>(null);
  const last = useRef(entries);
  useEffect(() => {
    if (last.current !== entries) catchFocus(view.current);
    last.current = entries;
  }, [entries]);
  return view;
}
