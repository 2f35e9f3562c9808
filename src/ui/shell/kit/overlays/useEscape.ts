import { useEffect, useEffectEvent } from 'react';

/** Every open overlay hears Escape; the focused element and the hotkeys do not. */
export function useEscape(open: boolean, onClose: () => void): void {
  // One lasting listener: were it replaced because the first overlay's closing redraws the second, it would miss the key.
  const close = useEffectEvent(onClose);

  useEffect(() => {
    if (!open) return;
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      event.stopPropagation();
      close();
    };
    window.addEventListener('keydown', onKeyDown, true);
    return () => window.removeEventListener('keydown', onKeyDown, true);
  }, [open]);
}
