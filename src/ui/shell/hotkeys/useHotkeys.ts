/*
 * Turns key presses that reach the window into application actions. The hook keeps one listener on
 * the window while its component is mounted. At each press the listener reads the store afresh,
 * asks `actionOf` what the key does at that moment and runs the answer. Without an answer it
 * leaves the event alone, so the browser handles the key as usual.
 */
import { useEffect } from 'react';
import { isTyping } from '../../../core/typing';
import { entryOf } from '../../../core/values';
import { openNewCustomer } from '../../workspace/actions/profiles';
import { toggleTheme } from '../appearance/toggleTheme';
import { NAV } from '../frame/navigation';
import type { StoreState } from '../store/state';
import { store } from '../store/useStore';
import { digitOn } from './digitKey';

export function isOverlayOpen(state: StoreState): boolean {
  const { paletteOpen, quickExportOpen, shortcutsOpen, editorProfile, confirmRequest } = state;
  return paletteOpen || quickExportOpen || shortcutsOpen || editorProfile !== null || confirmRequest !== null;
}

/** What a key does at this moment, if anything. */
function actionOf(event: KeyboardEvent, state: StoreState): (() => void) | undefined {
  const mod = event.ctrlKey || event.metaKey;
  // Lowercased, because with Shift held the key arrives as "L".
  const letter = mod ? event.key.toLowerCase() : undefined;
  // The digit from `digitOn` is a second choice, for when `NAV` has no entry for the key itself.
  const page = mod ? (entryOf(NAV, event.key) ?? entryOf(NAV, digitOn(event))) : undefined;

  // Tested before the overlay check: the open palette counts as an overlay, and this key must
  // still close it.
  if (letter === 'k') return () => state.setPaletteOpen(!state.paletteOpen);
  if (isOverlayOpen(state)) return undefined;
  if (letter === 'l' && event.shiftKey) return toggleTheme;
  if (letter === 'e') return () => state.setQuickExportOpen(true);
  if (letter === 'n') return openNewCustomer;
  if (letter === 'b') return state.toggleSidebar;
  if (page) return () => state.setView(page);
  if (event.altKey && event.key === 'ArrowLeft' && state.navStack.length > 0) return state.goBack;
  if (event.key === '?' && !isTyping(event.target)) return () => state.setShortcutsOpen(true);
  return undefined;
}

function onKeyDown(event: KeyboardEvent): void {
  const action = actionOf(event, store());
  if (!action) return;
  event.preventDefault();
  action();
}

export function useHotkeys(): void {
  useEffect(() => {
    window.addEventListener('keydown', onKeyDown);
    return () => window.removeEventListener('keydown', onKeyDown);
  }, []);
}
