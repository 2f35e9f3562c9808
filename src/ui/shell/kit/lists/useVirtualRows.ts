import { useVirtualizer } from '@tanstack/react-virtual';
import { type Key, type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useState } from 'react';

export interface VirtualHandle {
  /** Scrolls just far enough to show an item, drawn or not. */
  readonly reveal: (index: number) => void;
}

export interface VirtualProps<Item> {
  readonly items: readonly Item[];
  /** A fair guess in pixels; rows are measured once they are drawn. */
  readonly rowHeight: number;
  /** The rows drawn beyond each edge of the view; fewer suit tall ones. */
  readonly overscan?: number;
  /** Needed when rows hold state of their own; the index otherwise. */
  readonly keyOf?: (item: Item) => Key;
  readonly children: (item: Item, index: number) => ReactNode;
  readonly ref?: Ref<VirtualHandle>;
}

/** Which rows of a long list are in view of the area that scrolls around it, and the room that the others take. */
export function useVirtualRows<Item>({
  items,
  rowHeight,
  overscan = 8,
  keyOf,
  ref,
}: Omit<VirtualProps<Item>, 'children'>) {
  const [list, setList] = useState<HTMLElement | null>(null);
  const { scroller, offset } = usePlaceInScroller(list);
  const virtualizer = useVirtualizer({
    count: items.length,
    enabled: scroller !== null,
    getScrollElement: () => scroller,
    // Left out, the area would jump to its top when the list appears.
    initialOffset: () => scroller?.scrollTop ?? 0,
    scrollMargin: offset,
    estimateSize: () => rowHeight,
    overscan,
  });
  useImperativeHandle(ref, () => ({ reveal: (index) => virtualizer.scrollToIndex(index) }), [virtualizer]);

  const drawn = virtualizer.getVirtualItems();
  const first = drawn[0]?.index ?? 0;
  return {
    listRef: setList,
    before: (drawn[0]?.start ?? offset) - offset,
    after: virtualizer.getTotalSize() - ((drawn.at(-1)?.end ?? offset) - offset),
    rows: items.slice(first, first + drawn.length).map((item, place) => {
      const index = first + place;
      return {
        item,
        index,
        key: keyOf?.(item) ?? index,
        measured: { ref: virtualizer.measureElement, 'data-index': index },
      };
    }),
  };
}

interface Place {
  readonly scroller: HTMLElement | null;
  /** How far below the top of the scroller's content the list starts. */
  readonly offset: number;
}

function usePlaceInScroller(list: HTMLElement | null): Place {
  const [place, setPlace] = useState<Place>({ scroller: null, offset: 0 });

  useLayoutEffect(() => {
    if (!list) return;
    const scroller = scrollerOf(list);
    const measure = () => {
      const offset = layoutTop(list) - layoutTop(scroller) - scroller.clientTop;
      setPlace((known) => (known.scroller === scroller && known.offset === offset ? known : { scroller, offset }));
    };
    // The list moves when something above it grows or shrinks, which also resizes a child of the scroller.
    const observer = new ResizeObserver(measure);
    for (const child of scroller.children) observer.observe(child);
    measure();
    return () => observer.disconnect();
  }, [list]);

  return place;
}

function scrollerOf(element: HTMLElement): HTMLElement {
  const parent = element.parentElement;
  if (!parent) return element;
  return /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : scrollerOf(parent);
}

/** Unlike a bounding box, this is moved neither by scrolling nor by an entry animation. */
function layoutTop({ offsetTop, offsetParent }: HTMLElement): number {
  return offsetTop + (offsetParent instanceof HTMLElement ? offsetParent.clientTop + layoutTop(offsetParent) : 0);
}
