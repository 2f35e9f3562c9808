import { create } from 'zustand';
import type { SbcImport } from '../../sbc/record';
import type { SbcIndexEntry } from '../../sbc/store/entry';
import type { SbcUiTexts } from './texts/sbcUi';

export type SbcTabId = keyof SbcUiTexts['tabs'];
export type RouteMode = 'list' | 'matrix';

/** The flow keys of the source and the destination that the routing list is narrowed to. */
export interface RouteFilter {
  readonly from?: string;
  readonly to?: string;
}

interface SbcFields {
  /** Without an open import the page shows its drop view. */
  readonly result: SbcImport | null;
  readonly entry: SbcIndexEntry | null;
  readonly tab: SbcTabId;
  /** The table picked among all tables. */
  readonly table: string | null;
  readonly routeFilter: RouteFilter;
  readonly routeMode: RouteMode;
  /** The saved import that is on its way. A large one can arrive after the user has opened another. */
  readonly awaitedId: string | null;
}

interface SbcState extends SbcFields {
  readonly set: (patch: Partial<SbcFields>) => void;
  readonly open: (result: SbcImport, entry: SbcIndexEntry, tab?: SbcTabId) => void;
}

/** Outlives the page, so that coming back or changing the language shows the same import on the same tab. */
export const useSbc = create<SbcState>((set) => ({
  result: null,
  entry: null,
  tab: 'overview',
  table: null,
  routeFilter: {},
  routeMode: 'list',
  awaitedId: null,
  set: (patch) => set(patch),
  open: (result, entry, tab = 'overview') => set({ result, entry, tab, table: null, routeFilter: {}, awaitedId: null }),
}));
