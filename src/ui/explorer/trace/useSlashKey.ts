/*
 * Listens on the window for a slash and moves the focus to the given field, with its text
 * selected.
 */
import { type RefObject, useEffect } from 'react';
import { isTyping } from '../../../core/typing';
import { isOverlayOpen } from '../../shell/hotkeys/useHotkeys';
import { store } from '../../shell/store/useStore';

/** "/" anywhere in the window leads to the field, ready to type over. */
export function useSlashKey(field: RefObject<HTMLInputElement | null>): void {
  useEffect(() => {
    function onKeyDown(event: KeyboardEvent): void {
      // A slash that is being typed somewhere, or pressed under an open overlay, keeps its usual
      // effect.
      if (event.key !== '/' || event.ctrlKey || event.metaKey || isTyping(event.target) || isOverlayOpen(store()))
        return;
      // Without this the slash would land in the field that gets the focus.
      event.preventDefault();
      field.current?.focus();
      field.current?.select();
    }
    window.addEventListener('keydown', onKeyDown);
    return () => window.removeEventListener('keydown', onKeyDown);
  }, [field]);
}
