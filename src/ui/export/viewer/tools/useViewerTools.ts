/*
 * Holds the state behind the viewer's tools and ties it to Ctrl or Cmd shortcuts. The report's
 * view arrives through setView; until then ready is false and print does nothing. Find sends its
 * own messages to that view, while zoom and the side panel are plain state for the caller to
 * apply.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { entryOf } from '../../../../core/values';
import { digitOn } from '../../../shell/hotkeys/digitKey';
import { readPreference, writePreference } from '../../../shell/store/preferences';
import type { ReportView } from '../frame/frameLink';
import { useFind } from './useFind';
import { stepZoom } from './zoom';

export type ViewerTools = ReturnType<typeof useViewerTools>;

/** Find, zoom, print and the side panel, with their keys. They outlast a change of report. */
export function useViewerTools() {
  const [view, setView] = useState<ReportView>();
  const [zoom, setZoom] = useState(1);
  // Only a stored '0' starts with the panel hidden; any other answer shows it.
  const [insights, setInsights] = useState(() => readPreference('qua.insights') !== '0');
  const find = useFind(view);
  const zoomIn = () => setZoom((current) => stepZoom(current, 1));
  const zoomOut = () => setZoom((current) => stepZoom(current, -1));
  const resetZoom = () => setZoom(1);
  const print = () => view?.send({ kind: 'print' });

  useEffect(() => writePreference('qua.insights', insights ? '1' : '0'), [insights]);
  useControlKeys({ f: find.open, '=': zoomIn, '+': zoomIn, '-': zoomOut, '0': resetZoom, p: print });

  return {
    ready: view !== undefined,
    setView,
    find,
    zoom,
    zoomIn,
    zoomOut,
    resetZoom,
    print,
    insights,
    toggleInsights: () => setInsights(!insights),
  };
}

function useControlKeys(actions: Readonly<Record<string, () => void>>): void {
  // The actions object is new on each render. The effect event sees the latest one, so the window
  // listener below is added once and still never calls a stale action.
  const onKeyDown = useEffectEvent((event: KeyboardEvent) => {
    if (!event.ctrlKey && !event.metaKey) return;
    // Lower case lets the letters match with Shift or Caps Lock on as well.
    const action = entryOf(actions, event.key.toLowerCase()) ?? entryOf(actions, digitOn(event));
    if (!action) return;
    // Reached only for a key with an action, so other Ctrl shortcuts keep their default behaviour.
    event.preventDefault();
    action();
  });

  useEffect(() => {
    const listener = (event: KeyboardEvent) => onKeyDown(event);
    window.addEventListener('keydown', listener);
    return () => window.removeEventListener('keydown', listener);
  }, []);
}
