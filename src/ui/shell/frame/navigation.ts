import { FileChartColumn, LayoutDashboard, type LucideIcon, Network, Settings, Users } from 'lucide-react';
import type { ViewId } from '../store/views';

export const SIDEBAR_W = 236;
export const SIDEBAR_W_COLLAPSED = 68;

export interface NavEntry {
  readonly view: ViewId;
  readonly icon: LucideIcon;
  /** Views that have no entry of their own and belong to this one. */
  readonly alsoOn: readonly ViewId[];
  /** Shows the view when pressed with Ctrl. */
  readonly key: string;
}

export const SIDEBAR_NAV: readonly NavEntry[] = [
  { view: 'dashboard', icon: LayoutDashboard, alsoOn: [], key: '1' },
  { view: 'profiles', icon: Users, alsoOn: ['customer'], key: '2' },
  { view: 'reports', icon: FileChartColumn, alsoOn: ['viewer', 'diff', 'history'], key: '3' },
  { view: 'sbc', icon: Network, alsoOn: [], key: '4' },
];

export const SETTINGS_NAV: NavEntry = { view: 'settings', icon: Settings, alsoOn: [], key: ',' };

/** The view of each page key. */
export const NAV: Readonly<Record<string, ViewId>> = Object.fromEntries(
  [...SIDEBAR_NAV, SETTINGS_NAV].map(({ key, view }) => [key, view]),
);

/** The export page belongs to no entry, so the one from which the user set out stays lit. */
export function isLit(entry: NavEntry, view: ViewId, navStack: readonly ViewId[]): boolean {
  const origin = view === 'export' ? (navStack[0] ?? 'dashboard') : view;
  return origin === entry.view || entry.alsoOn.includes(origin);
}
