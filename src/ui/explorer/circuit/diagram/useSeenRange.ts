import { type RefObject, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

/** Heights in the units of the layout. */
export interface SeenRange {
  readonly top: number;
  readonly bottom: number;
}

/** The range moves in steps and reaches at least this far beyond the view, so scrolling seldom draws anything. */
const STEP = 150;

/**
 * The part of a scaled drawing that its parent has scrolled into view. A new scale leaves the height `anchor` where it
 * stands if it is in view, and else what is at the top.
 */
export function useSeenRange(drawing: RefObject<HTMLElement | null>, scale: number, anchor?: number): SeenRange {
  const [seen, setSeen] = useState<SeenRange>({ top: 0, bottom: 0 });
  // Remembered, because the browser has already cut the scroll position of a drawing that shrank.
  const last = useRef({ scale, scrollTop: 0 });

  const keepPlace = useEffectEvent((box: HTMLElement) => {
    const before = last.current;
    if (before.scale === scale) return;
    const anchorOffset = anchor === undefined ? -1 : anchor * before.scale - before.scrollTop;
    const offset = anchorOffset >= 0 && anchorOffset <= box.clientHeight ? anchorOffset : 0;
    box.scrollTop = ((before.scrollTop + offset) / before.scale) * scale - offset;
  });

  useLayoutEffect(() => {
    const box = drawing.current?.parentElement;
    if (!box) return;
    const measure = () => {
      last.current = { scale, scrollTop: box.scrollTop };
      const top = (Math.floor(box.scrollTop / scale / STEP) - 1) * STEP;
      const bottom = (Math.ceil((box.scrollTop + box.clientHeight) / scale / STEP) + 1) * STEP;
      setSeen((known) => (known.top === top && known.bottom === bottom ? known : { top, bottom }));
    };
    keepPlace(box);
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(box);
    box.addEventListener('scroll', measure, { passive: true });
    return () => {
      observer.disconnect();
      box.removeEventListener('scroll', measure);
    };
  }, [drawing, scale]);

  return seen;
}
