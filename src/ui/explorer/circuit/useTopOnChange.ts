import { type RefObject, useLayoutEffect } from 'react';

/** Scrolls the parent of an element back to its top when the element gets other content. */
export function useTopOnChange(element: RefObject<HTMLElement | null>, content: object): void {
  useLayoutEffect(() => {
    element.current?.parentElement?.scrollTo({ top: 0 });
  }, [element, content]);
}
