import { startTransition, useEffect, useState } from 'react';

const ITEMS_PER_FRAME = 30;

/** Grows to the whole list over a few frames: laying out a page of rows in one would stall the window. */
export function useGrowingList<Item>(items: readonly Item[]): readonly Item[] {
  const [count, setCount] = useState(ITEMS_PER_FRAME);
  const complete = count >= items.length;
  useEffect(() => {
    if (complete) return;
    const frame = requestAnimationFrame(() => startTransition(() => setCount(count + ITEMS_PER_FRAME)));
    return () => cancelAnimationFrame(frame);
  }, [complete, count]);
  return items.slice(0, count);
}
