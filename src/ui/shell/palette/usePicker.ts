import { type KeyboardEvent, useEffect, useId, useState } from 'react';

interface PickerOptions<Row> {
  readonly rows: readonly Row[];
  /** Whether the cursor goes round at the ends of the list. */
  readonly wraps: boolean;
  readonly onPick: (row: Row) => void;
}

/** A cursor in a list, moved from a search field that keeps the focus. It returns to the top when the rows change. */
export function usePicker<Row>({ rows, wraps, onPick }: PickerOptions<Row>) {
  const listId = useId();
  const [place, setPlace] = useState({ rows, cursor: 0 });
  const cursor = place.rows === rows ? place.cursor : 0;
  const moveTo = (position: number) => setPlace({ rows, cursor: position });
  const rowId = (position: number) => `${listId}-${position}`;
  const activeId = rows.length > 0 ? rowId(cursor) : undefined;

  useEffect(() => {
    if (rows.length > 0 && activeId) document.getElementById(activeId)?.scrollIntoView({ block: 'nearest' });
  }, [rows, activeId]);

  function step(by: number): void {
    const next = wraps ? (cursor + by + rows.length) % rows.length : cursor + by;
    if (next >= 0 && next < rows.length) moveTo(next);
  }

  function onKeyDown(event: KeyboardEvent): void {
    // These keys also choose the characters of an input method.
    if (event.nativeEvent.isComposing) return;
    const active = rows[cursor];
    if (event.key === 'ArrowDown') step(1);
    else if (event.key === 'ArrowUp') step(-1);
    else if (event.key !== 'Enter') return;
    else if (active) onPick(active);
    event.preventDefault();
  }

  return {
    fieldProps: {
      role: 'combobox',
      autoFocus: true,
      autoComplete: 'off',
      'aria-autocomplete': 'list',
      'aria-expanded': rows.length > 0,
      'aria-controls': listId,
      'aria-activedescendant': activeId,
      onKeyDown,
    } as const,
    listProps: { id: listId, role: 'listbox', hidden: rows.length === 0, tabIndex: -1 } as const,
    rowProps: (position: number) => ({
      id: rowId(position),
      listId,
      active: position === cursor,
      onMouseMove: () => position !== cursor && moveTo(position),
    }),
  };
}
