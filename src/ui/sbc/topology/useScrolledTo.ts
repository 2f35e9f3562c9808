import { type RefObject, useEffect, useState } from 'react';
import { clamp } from '../../../core/numbers';
import { WIDTH } from './geometry';

const STEP = 1000;

/** The height in the drawing that is at the top of the window, in coarse steps. */
export function useScrolledTo(drawing: RefObject<SVGSVGElement | null>): number {
  const [y, setY] = useState(0);
  useEffect(() => {
    function measure() {
      const box = drawing.current?.getBoundingClientRect();
      if (!box?.width) return;
      const above = clamp(-box.top, 0, box.height);
      setY(STEP * Math.round((above * WIDTH) / box.width / STEP));
    }
    const listening = new AbortController();
    // Scrolling does not bubble.
    window.addEventListener('scroll', measure, { capture: true, signal: listening.signal });
    window.addEventListener('resize', measure, { signal: listening.signal });
    return () => listening.abort();
  }, [drawing]);
  return y;
}
