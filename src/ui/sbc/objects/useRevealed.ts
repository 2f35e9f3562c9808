import { type RefObject, useEffect, useRef } from 'react';
import type { VirtualHandle } from '../../shell/kit/lists/useVirtualRows';

/** The ref of a virtual list that scrolls to the item at this place, whenever it is another one. */
export function useRevealed(index: number): RefObject<VirtualHandle | null> {
  const list = useRef<VirtualHandle>(null);
  useEffect(() => {
    // A new list needs a frame to find the box that it scrolls in.
    const frame = requestAnimationFrame(() => list.current?.reveal(index));
    return () => cancelAnimationFrame(frame);
  }, [index]);
  return list;
}
