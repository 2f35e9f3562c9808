import { type KeyboardEvent, useCallback, useId, useMemo, useRef, useState } from 'react';
import type { TraceHit } from '../../../../models/trace/engine/record';
import type { VirtualHandle } from '../../../shell/kit/lists/useVirtualRows';

/** The rows shown at first, and added by each click on the more button. */
export const PAGE = 80;

export type ResultCursor = ReturnType<typeof useResultCursor>;

/** The hits that are shown, and a cursor in them that is moved from the search field. New hits start from the top. */
export function useResultCursor(hits: readonly TraceHit[], onPick: (ref: string) => void) {
  const listId = useId();
  const rows = useRef<VirtualHandle>(null);
  const [place, setPlace] = useState({ hits, cursor: 0, limit: PAGE });
  const { cursor, limit } = place.hits === hits ? place : { cursor: 0, limit: PAGE };
  const shown = useMemo(() => hits.slice(0, limit), [hits, limit]);
  const rowId = (index: number) => `${listId}-${index}`;

  const pickRow = useCallback(
    (index: number) => {
      const hit = hits[index];
      if (!hit) return;
      setPlace({ hits, cursor: index, limit });
      onPick(hit.node.ref);
    },
    [hits, limit, onPick],
  );

  function moveTo(index: number): void {
    if (!shown[index]) return;
    setPlace({ hits, cursor: index, limit });
    rows.current?.reveal(index);
    // In a low window the list itself runs on below the page's edge.
    document.getElementById(rowId(index))?.scrollIntoView({ block: 'nearest' });
  }

  function onKeyDown(event: KeyboardEvent): void {
    if (event.key === 'ArrowDown') moveTo(cursor + 1);
    else if (event.key === 'ArrowUp') moveTo(cursor - 1);
    else if (event.key === 'Enter') pickRow(cursor);
    else return;
    event.preventDefault();
  }

  const activeId = shown.length > 0 ? rowId(cursor) : undefined;
  return {
    hits,
    shown,
    cursor,
    rowId,
    pickRow,
    onKeyDown,
    showMore: () => setPlace({ hits, cursor, limit: limit + PAGE }),
    listId,
    rows,
    fieldProps: {
      role: 'combobox',
      'aria-autocomplete': 'list',
      'aria-expanded': shown.length > 0,
      'aria-controls': listId,
      'aria-activedescendant': activeId,
    } as const,
  };
}
