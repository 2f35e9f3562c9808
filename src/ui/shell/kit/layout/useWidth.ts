import { useLayoutEffect, useState } from 'react';

/** The inner width of the element that gets the ref; 0 until it is known. */
export function useWidth(): readonly [ref: (box: HTMLElement | null) => void, width: number] {
  const [box, setBox] = useState<HTMLElement | null>(null);
  const [width, setWidth] = useState(0);

  useLayoutEffect(() => {
    if (!box) return;
    const measure = () => setWidth(box.clientWidth);
    const observer = new ResizeObserver(measure);
    observer.observe(box);
    measure();
    return () => observer.disconnect();
  }, [box]);

  return [setBox, width];
}
