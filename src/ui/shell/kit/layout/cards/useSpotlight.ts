import type { MouseEvent } from 'react';

function followPointer({ currentTarget, clientX, clientY }: MouseEvent<HTMLElement>): void {
  const { left, top } = currentTarget.getBoundingClientRect();
  currentTarget.style.setProperty('--mx', `${clientX - left}px`);
  currentTarget.style.setProperty('--my', `${clientY - top}px`);
}

/** A pointer-move handler that tells the element's style sheet where to draw its glow, without a redraw by React. */
export function useSpotlight(): (event: MouseEvent<HTMLElement>) => void {
  return followPointer;
}
