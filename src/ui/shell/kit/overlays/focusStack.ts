// The topmost open dialog or sheet holds the focus; the page and the overlays under it are inert.

export type ModalKind = 'sheet' | 'dialog';

export interface OpenModal {
  readonly kind: ModalKind;
  readonly layer: HTMLElement;
  /** Where the focus goes back to: the first of these that can still take it. */
  readonly returnTo: readonly (Element | null)[];
}

const FOCUSABLE = 'a[href], button, input, select, textarea, summary, iframe, [tabindex]';
/** Takes the focus back when what opened the overlay has gone meanwhile. */
const PAGE_AREA = 'main > [tabindex]';

let stack: readonly OpenModal[] = [];

/** Dialogs lie above sheets, and a later one above an earlier one. */
function topModal(): OpenModal | undefined {
  return stack.findLast(({ kind }) => kind === 'dialog') ?? stack.at(-1);
}

/** The focused element, then what stands in for it should it go with its own overlay. */
export function returnPath(): readonly (Element | null)[] {
  return [document.activeElement, ...(topModal()?.returnTo ?? [])];
}

/** Gives the focus to an overlay until the answered function is called. */
export function holdFocus(modal: OpenModal): () => void {
  restack([...stack, modal]);
  const top = topModal();
  if (top && !top.layer.contains(document.activeElement)) panelOf(top)?.focus({ preventScroll: true });

  return () => {
    const wasTop = topModal() === modal;
    modal.layer.inert = true;
    restack(stack.filter((other) => other !== modal));
    if (wasTop) focusFirst([...modal.returnTo, panelOf(topModal()), document.querySelector(PAGE_AREA)]);
  };
}

function restack(modals: readonly OpenModal[]): void {
  stack = modals;
  const top = topModal();
  for (const modal of stack) modal.layer.inert = modal !== top;
  document.getElementById('root')?.toggleAttribute('inert', top !== undefined);
  if (top) window.addEventListener('keydown', keepTabInside);
  else window.removeEventListener('keydown', keepTabInside);
}

function panelOf(modal: OpenModal | undefined): HTMLElement | null {
  return modal?.layer.querySelector('[role="dialog"]') ?? null;
}

function focusFirst(candidates: readonly (Element | null)[]): void {
  for (const candidate of candidates) {
    if (!(candidate instanceof HTMLElement || candidate instanceof SVGElement)) continue;
    candidate.focus({ preventScroll: true });
    // Not by ":focus", which a frame never matches. The body is active whenever nothing took the focus.
    if (candidate === document.activeElement && candidate !== document.body) return;
  }
}

function keepTabInside(event: KeyboardEvent): void {
  const panel = panelOf(topModal());
  if (event.key !== 'Tab' || !panel) return;
  const stops = [...panel.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(isTabStop);
  if (event.shiftKey) stops.reverse();
  const focused = document.activeElement;
  const onward = event.shiftKey ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
  const inside = focused !== null && panel.contains(focused);
  if (inside && stops.some((stop) => focused.compareDocumentPosition(stop) & onward)) return;
  event.preventDefault();
  (stops[0] ?? panel).focus();
}

function isTabStop(element: HTMLElement): boolean {
  return (
    element.tabIndex >= 0 && !element.matches(':disabled') && element.checkVisibility({ visibilityProperty: true })
  );
}
