/*
 * Derives the title bar's trail from the store. `useCrumbs` subscribes to the few fields that
 * `placeOf` picks and hands them, with the texts, to `trailOf`, a plain function that can be
 * tested without rendering.
 */
import { useShallow } from 'zustand/react/shallow';
import { isDemoExport } from '../../../core/history/record';
import type { UiDictionary } from '../language/dictionary';
import { formatDateTime } from '../language/format';
import { useT } from '../language/useT';
import { latestOf } from '../store/history';
import type { StoreFields } from '../store/state';
import { useStore } from '../store/useStore';

export interface Trail {
  /**
   * From the outermost page to the current one.
   */
  readonly crumbs: readonly string[];
  /** The page shows what a snapshot holds, not live data. */
  readonly moment: boolean;
}

/**
 * `trailOf` takes this function's return type, so a field that it comes to need has to be added
 * here first.
 */
function placeOf({ view, profiles, detailProfileId, selectedProfileId, history, viewerHistoryId, diff }: StoreFields) {
  return { view, profiles, detailProfileId, selectedProfileId, history, viewerHistoryId, diff };
}

/**
 * Drops missing crumbs, so callers can pass optional names: "Export" and undefined give just
 * "Export".
 */
function trail(moment: boolean, ...crumbs: (string | undefined)[]): Trail {
  return { moment, crumbs: crumbs.filter((crumb): crumb is string => Boolean(crumb)) };
}

export function trailOf(place: ReturnType<typeof placeOf>, { shell, customer }: UiDictionary): Trail {
  const { view, profiles, history, detailProfileId } = place;
  const { views } = shell;
  const nameOf = (profileId: string | null) => profiles.find(({ id }) => id === profileId)?.name;

  if (view === 'customer') {
    // Without a snapshot `latest` is undefined, which also leaves out the third crumb and clears
    // the flag.
    const latest = detailProfileId === null ? undefined : latestOf(detailProfileId, history);
    const shown =
      latest && (isDemoExport(latest) ? customer.demoData : shell.snapshotOf(formatDateTime(latest.createdAt)));
    return trail(latest !== undefined, views.profiles, nameOf(detailProfileId) ?? views.customer, shown);
  }
  if (view === 'export') return trail(false, views.export, nameOf(place.selectedProfileId));
  if (view === 'viewer') {
    const shown = history.find(({ id }) => id === place.viewerHistoryId);
    return trail(true, views.reports, shown?.customerName ?? views.viewer);
  }
  if (view === 'diff') {
    return trail(true, views.reports, place.diff ? `${views.diff} · ${place.diff.diff.customerName}` : views.diff);
  }
  return trail(false, views[view]);
}

export function useCrumbs(): Trail {
  // `placeOf` builds a new object on each call, so the fields must be compared shallowly.
  return trailOf(useStore(useShallow(placeOf)), useT());
}
