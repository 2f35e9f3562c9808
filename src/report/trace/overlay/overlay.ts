/*
 * Owns the overlay's mutable state and redraws the affected parts after a change. A search runs
 * from the changed fields through the engine to the chips and the hit list; a selection runs to
 * the row marks and the detail pane. The renderers read the shared state, so an action writes the
 * state first and draws afterwards. Callers get a read-only view of that same object and change it
 * through the returned functions.
 */
import { clamp } from '../../../core/numbers';
import type { PeriodFilter } from '../../../models/circuit/model';
import { CHIPS } from '../../../models/trace/browsing';
import { count } from '../../../models/trace/texts';
import { redraw } from './focus';
import type { OverlayParts } from './parts';
import { FIRST_PAGE, initialState, setSelection, type TraceOverlayState } from './state';
import { grouped, type TracePage } from './tracePage';
import { detailHtml } from './views/detail';
import { pickHtml } from './views/pick';
import { chipsHtml, listHtml } from './views/results';

export type Overlay = ReturnType<typeof createOverlay>;

type SearchFields = Pick<TraceOverlayState, 'q' | 'chip' | 'warn' | 'unused' | 'cursor' | 'limit'>;

/** Holds the state and keeps the overlay's parts in step with it. */
export function createOverlay(page: TracePage, parts: OverlayParts) {
  const { root, input, list, detail } = parts;
  const state = initialState();
  const rows = () => [...list.querySelectorAll<HTMLElement>('.tx-row')];

  function renderChips(): void {
    redraw(parts.chips, chipsHtml(page, state));
  }

  function renderList(): void {
    const { q, chip, warn, unused } = state;
    state.hits = page.engine.search(page.index, q, { kinds: CHIPS[chip], warn, unused });
    // A new search can leave the cursor past the end: with the cursor at 7 and 5 hits it returns
    // to 0.
    if (state.cursor >= state.hits.length) state.cursor = 0;
    parts.counter.textContent = count(page.t.results, grouped(state.hits.length));
    redraw(list, listHtml(page, state));
    markRows();
  }

  // Marks the existing rows in place, so the cursor can move without a new search. The input's
  // `aria-activedescendant` names the cursor row by id and is removed first, so that an empty list
  // leaves no stale id behind.
  function markRows(): void {
    input.removeAttribute('aria-activedescendant');
    for (const [position, row] of rows().entries()) {
      row.setAttribute('aria-selected', String(row.dataset.ref === state.sel));
      if (position === state.cursor) {
        row.dataset.cursor = '1';
        input.setAttribute('aria-activedescendant', row.id);
      } else delete row.dataset.cursor;
    }
  }

  function renderDetail(): void {
    const node = page.index.byRef.get(state.sel ?? '');
    redraw(detail, node ? detailHtml(page, state, node) : pickHtml(page));
    detail.scrollTop = 0;
    // A layout between the two values makes the browser start the entrance anew.
    detail.dataset.anim = '0';
    detail.getBoundingClientRect();
    detail.dataset.anim = '1';
  }

  // Fields that are not given keep their values. The list scrolls to the top just when the changes
  // set the cursor to 0, so raising `limit` alone keeps the reader's place.
  function search(changes: Partial<SearchFields>): void {
    Object.assign(state, changes);
    // While the reader types, the input already holds the query; this write serves queries from
    // elsewhere, such as a node's label.
    if (input.value !== state.q) input.value = state.q;
    renderChips();
    renderList();
    if (changes.cursor === 0) list.scrollTop = 0;
  }

  function select(ref: string | undefined, remember = true): void {
    // A missing ref is ignored too, which makes `back` harmless on an empty trail.
    if (!ref || !page.index.byRef.has(ref)) return;
    setSelection(state, ref, remember);
    markRows();
    renderDetail();
  }

  function open(ref?: string, query?: string): void {
    // Recorded just when the overlay was hidden. A second `open` would otherwise store an element
    // inside the overlay, and `close` could not return the focus to the report.
    if (root.hidden) state.lastFocus = document.activeElement;
    root.hidden = false;
    document.documentElement.classList.add('tx-lock');
    const node = page.index.byRef.get(ref ?? '');
    // Must come before the search, whose row marking reads the selection.
    if (node) setSelection(state, node.ref, true);
    const q = node?.label ?? query;
    // A node's label wins over the query. With neither, the empty change set repeats the last
    // search with its cursor and limit.
    search(q ? { q, ...FIRST_PAGE } : {});
    renderDetail();
    input.focus();
    input.select();
  }

  function close(): void {
    if (root.hidden) return;
    root.hidden = true;
    document.documentElement.classList.remove('tx-lock');
    if (state.lastFocus instanceof HTMLElement) state.lastFocus.focus({ preventScroll: true });
  }

  function back(): void {
    // Passing false keeps the node being left off the trail; otherwise repeated steps back would
    // alternate between two nodes.
    select(state.trail.pop(), false);
  }

  function moveCursor(position: number): void {
    const shown = rows();
    // Bounded by the rows drawn, not by the hits: with 60 rows of 200 hits the last position is
    // 59.
    state.cursor = clamp(position, 0, shown.length - 1);
    markRows();
    shown[state.cursor]?.scrollIntoView({ block: 'nearest' });
  }

  function setPeriod(period: PeriodFilter): void {
    state.period = period;
    for (const button of parts.period.querySelectorAll('button')) {
      button.setAttribute('aria-pressed', String(button.dataset.period === period));
    }
    renderDetail();
  }

  function toggleAllPaths(): void {
    state.allPaths = !state.allPaths;
    renderDetail();
  }

  const readOnlyState: Readonly<TraceOverlayState> = state;
  return { state: readOnlyState, open, close, search, select, back, moveCursor, setPeriod, toggleAllPaths };
}
