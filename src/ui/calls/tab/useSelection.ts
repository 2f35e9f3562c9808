import { useCallback, useRef, useState } from 'react';

/** The selected journey. The focus goes along to its detail, and back when that is closed. */
export function useSelection() {
  const [selectedId, setSelectedId] = useState<string>();
  const opener = useRef<Element | null>(null);
  const awaited = useRef(false);

  /** From one detail to the next. */
  const follow = useCallback((id: string | undefined) => {
    awaited.current = true;
    setSelectedId(id);
  }, []);

  const select = useCallback(
    (id: string | undefined) => {
      opener.current = document.activeElement;
      follow(id);
    },
    [follow],
  );

  function close(): void {
    setSelectedId(undefined);
    if (opener.current instanceof HTMLElement) opener.current.focus();
  }

  // A detail that merely returns with another window leaves the user at the window's controls.
  const detailRef = useCallback((detail: HTMLElement | null) => {
    if (!detail || !awaited.current) return;
    awaited.current = false;
    detail.scrollIntoView({ block: 'nearest' });
    detail.focus({ preventScroll: true });
  }, []);

  return { selectedId, select, follow, close, detailRef };
}
