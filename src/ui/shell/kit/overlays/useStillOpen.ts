import { useEffect, useRef } from 'react';

/** For work that may end after its sheet was closed or its page was left, and must then report elsewhere. */
export function useStillOpen(open: boolean): { readonly current: boolean } {
  const stillOpen = useRef(open);
  useEffect(() => {
    stillOpen.current = open;
    return () => {
      stillOpen.current = false;
    };
  }, [open]);
  return stillOpen;
}
