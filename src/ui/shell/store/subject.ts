/*
 * Picks from the state the fields that tell which customer, report or comparison the current view
 * shows, so that going back can restore them; other views give an empty object.
 */
import type { StoreFields, Subject } from './state';

/** What the page of the current view is about. */
export function subjectOf(state: StoreFields): Subject {
  const { view, detailProfileId, customerTab, selectedProfileId, viewerHtmlPath, viewerHistoryId, diff } = state;
  if (view === 'customer') return { detailProfileId, customerTab };
  if (view === 'export') return { selectedProfileId };
  if (view === 'viewer') return { viewerHtmlPath, viewerHistoryId };
  return view === 'diff' ? { diff } : {};
}
