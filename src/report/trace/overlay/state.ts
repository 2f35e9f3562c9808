import type { PeriodFilter } from '../../../models/circuit/model';
import type { ChipKey } from '../../../models/trace/browsing';
import type { TraceHit } from '../../../models/trace/engine/record';

/** The result rows shown at first, and added by each click on the more button. */
export const PAGE = 60;

const TRAIL_LENGTH = 40;

/** Lasts as long as the page: closing the overlay keeps it. */
export interface TraceOverlayState {
  q: string;
  chip: ChipKey;
  warn: boolean;
  unused: boolean;
  period: PeriodFilter;
  sel?: string;
  /** Earlier selections, newest last. */
  trail: string[];
  /** The row that Enter selects. */
  cursor: number;
  limit: number;
  hits: readonly TraceHit[];
  allPaths: boolean;
  lastFocus?: Element | null;
}

export function initialState(): TraceOverlayState {
  return {
    q: '',
    chip: 'all',
    warn: false,
    unused: false,
    period: 'all',
    trail: [],
    cursor: 0,
    limit: PAGE,
    hits: [],
    allPaths: false,
  };
}

/** What a new query or filter starts with. */
export const FIRST_PAGE = { cursor: 0, limit: PAGE } as const;

export function setSelection(state: TraceOverlayState, ref: string, remember: boolean): void {
  if (remember && state.sel && state.sel !== ref) state.trail = [...state.trail, state.sel].slice(-TRAIL_LENGTH);
  state.sel = ref;
  state.allPaths = false;
}
