/*
 * Turns clicks and keys into calls on the overlay. One set of listeners sits on the document and
 * opens or closes the overlay from the report, the other sits on its root, search field and list.
 * Clicks are handled by attribute, so controls that are drawn again later need no listeners of
 * their own. The handlers read the overlay's `state` object when they run, which must therefore be
 * changed in place and not replaced.
 */
import { isTyping } from '../../../core/typing';
import type { PeriodFilter } from '../../../models/circuit/model';
import { type ChipKey, filtersOfJump, type JumpKey } from '../../../models/trace/browsing';
import { routesText } from '../../../models/trace/routesText';
import { copyWithFeedback } from './clipboard';
import { keepTabInside, redraw } from './focus';
import type { Overlay } from './overlay';
import type { OverlayParts } from './parts';
import { FIRST_PAGE, PAGE } from './state';
import type { TracePage } from './tracePage';
import { agentsHtml } from './views/agents';
import { branchesHtml, treeOf } from './views/tree';

/** By the attribute that marks a control: what a click on it does, given the attribute's value. */
type ClickActions = Readonly<Record<string, (value: string, control: HTMLElement) => void>>;

/** The buttons and keys all over the report that open and close the overlay. */
export function bindOpeners({ root, input }: OverlayParts, overlay: Overlay): void {
  document.addEventListener('click', (event) => {
    const opener = controlOf(event, '[data-tx-ref], [data-tx-open]');
    // Controls inside the overlay are left to `bindOverlay`, or one click would be handled twice.
    if (!opener || root.contains(opener)) return;
    event.preventDefault();
    // An opener without a reference opens just the search, and one in a filter bar brings the text
    // typed there.
    overlay.open(opener.dataset.txRef, opener.closest('.tx-filter')?.querySelector('input')?.value.trim());
  });

  document.addEventListener('keydown', (event) => {
    const { key } = event;
    if (key === 'Tab' && !root.hidden) return keepTabInside(root, event);
    const isShortcut = (event.ctrlKey || event.metaKey) && key.toLowerCase() === 'k';
    if (root.hidden) {
      // A slash opens the overlay only when the user is not typing, while Ctrl+K or Cmd+K works in
      // a text field too.
      if (!isShortcut && (key !== '/' || isTyping(document.activeElement))) return;
      overlay.open();
    } else if (isShortcut) input.focus();
    else if (key === 'Escape') overlay.close();
    else return;
    // Reached only by keys that were used; the others returned above and keep what the browser
    // does with them.
    event.preventDefault();
  });
}

export function bindOverlay(page: TracePage, { root, input, list }: OverlayParts, overlay: Overlay): void {
  const { state } = overlay;
  const actions = Object.entries({ ...searchActions(page, overlay), ...detailActions(page, overlay) });

  root.addEventListener('click', (event) => {
    // The first attribute in the list with a match at or above the target wins, even if another
    // control lies closer. The return keeps it to one action per click.
    for (const [attribute, act] of actions) {
      const control = controlOf(event, `[${attribute}]`);
      if (!control) continue;
      // A station may stand in the head of a branch, which would fold.
      event.preventDefault();
      return act(control.getAttribute(attribute) ?? '', control);
    }
  });

  input.addEventListener('input', () => {
    // The search must run first, since the next line reads the hits it leaves.
    overlay.search({ q: input.value, ...FIRST_PAGE });
    // A single hit is selected while typing. With none or several `only` is undefined, which
    // clears an earlier selection; an empty field leaves the selection alone.
    const only = state.hits.length === 1 ? state.hits[0]?.node.ref : undefined;
    if (state.q.trim() && only !== state.sel) overlay.select(only, false);
  });

  function steerCursor(event: KeyboardEvent): void {
    if (event.key === 'ArrowDown') overlay.moveCursor(state.cursor + 1);
    else if (event.key === 'ArrowUp') overlay.moveCursor(state.cursor - 1);
    else if (event.key === 'Enter') overlay.select(state.hits[state.cursor]?.node.ref);
    else return;
    event.preventDefault();
  }
  input.addEventListener('keydown', steerCursor);
  list.addEventListener('keydown', (event) => {
    // On the button for more rows Enter must press that button, not select the row under the
    // cursor.
    if (!controlOf(event, '[data-more]')) steerCursor(event);
  });
}

function searchActions(page: TracePage, overlay: Overlay): ClickActions {
  const { state, search } = overlay;
  // `close`, `search` and the methods in `detailActions` that are handed over bare are called
  // without their object, so they cannot rely on `this`. Those used directly as actions also
  // receive the attribute's value and the control.
  return {
    'data-tx-close': overlay.close,
    'data-chip': (chip) => search({ chip: chip as ChipKey, ...FIRST_PAGE }),
    'data-toggle': (flag) =>
      search({ ...(flag === 'warn' ? { warn: !state.warn } : { unused: !state.unused }), ...FIRST_PAGE }),
    'data-period': (period) => overlay.setPeriod(period as PeriodFilter),
    'data-more': () => search({ limit: state.limit + PAGE }),
    'data-ref': (ref, row) => {
      // The cursor moves to the clicked row first, so that the arrow keys go on from there.
      overlay.moveCursor(Number(row.dataset.i));
      overlay.select(ref);
    },
    'data-quick': (key) => {
      // A jump clears the typed text, so that its filters apply to everything and not to the last
      // search.
      search({ q: '', ...filtersOfJump(key as JumpKey) });
      if (key === 'hangups') overlay.select(page.totals.callEnd);
    },
  };
}

function detailActions(page: TracePage, overlay: Overlay): ClickActions {
  const { state } = overlay;
  return {
    'data-go': (ref) => overlay.select(ref),
    'data-back': overlay.back,
    'data-all-paths': overlay.toggleAllPaths,
    'data-copy': (_, button) => {
      // With nothing selected the lookup finds no node, and nothing is copied.
      const node = page.index.byRef.get(state.sel ?? '');
      if (!node) return;
      // Routes and tree use the period now chosen, so the copied text is limited in the same way.
      const routes = page.engine.inbound(page.index, node.ref, { period: state.period });
      const tree = treeOf(page, node.ref, state.period);
      void copyWithFeedback(routesText(page.index, node, { routes, tree }, page.t), button, page.t);
    },
    'data-deeper': (ref, button) => {
      const depth = Number(button.dataset.depth);
      if (button.parentElement)
        redraw(button.parentElement, branchesHtml(page, treeOf(page, ref, state.period), depth));
    },
    'data-agents-all': (_, button) => {
      const box = button.closest<HTMLElement>('[data-agents]');
      // The attribute lists edge positions: `3,8` becomes 3 and 8.
      const edges = box?.dataset.agents?.split(',').map(Number) ?? [];
      // Expanded now means collapsed next, and the other way round.
      if (box) redraw(box, agentsHtml(page, edges, button.getAttribute('aria-expanded') !== 'true'));
    },
  };
}

/**
 * The target may be an icon inside a button, so the search goes upwards. A target that is no
 * element, such as the document, has no `closest` and gives null.
 */
function controlOf({ target }: Event, selector: string): HTMLElement | null {
  return target instanceof Element ? target.closest<HTMLElement>(selector) : null;
}
