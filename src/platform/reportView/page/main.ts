// Runs in a report before its own scripts, and does for the viewer what it cannot do from another origin.
import { assertNever } from '../../../core/values';
import { loadFonts } from '../../pages/loadFonts';
import { suppressBrowserHabits } from '../../window/page/browserHabits';
import type { Greeting, ViewEvent, ViewOrder } from '../protocol';
import { find, stopFinding } from './find';
import { forgetText } from './visibleText';

const GATHER_MS = 20;

/** In a browser this key opens the report's own search. Here it belongs to the window, so the report must not promise it. */
const PALETTE_KEY = 'k';
const HIDDEN_HINTS = '@media screen { [data-tx-open] kbd { display: none } }';

const { port1: port, port2: viewersPort } = new MessageChannel();
const tell: (event: ViewEvent) => void = port.postMessage.bind(port);

let waiting: ViewOrder[] = [];

/** In a large report keys come faster than their searches end, so a new search replaces those that still wait. */
function take(order: ViewOrder): void {
  if (order.kind === 'find' && order.move === 'first') waiting = waiting.filter(({ kind }) => kind !== 'find');
  waiting.push(order);
  setTimeout(() => waiting.splice(0).forEach(obey), GATHER_MS);
}

function obey(order: ViewOrder): void {
  if (order.kind === 'find') tell({ kind: 'found', text: order.text, matches: find(order.text, order.move) });
  else if (order.kind === 'stopFinding') stopFinding();
  else if (order.kind === 'print') print();
  else assertNever(order);
}

/** A key pressed in a frame never reaches the page around it. */
function passOnShortcut(event: KeyboardEvent): void {
  const { key, code, ctrlKey, metaKey, shiftKey, altKey } = event;
  if (!event.isTrusted || !(ctrlKey || metaKey || altKey)) return;
  // The browser would walk through the chapters that were visited.
  if (altKey && key.startsWith('Arrow')) event.preventDefault();
  if ((ctrlKey || metaKey) && key.toLowerCase() === PALETTE_KEY) event.stopPropagation();
  tell({ kind: 'key', press: { key, code, ctrlKey, metaKey, shiftKey, altKey } });
}

function hideHints(): void {
  const sheet = new CSSStyleSheet();
  sheet.replaceSync(HIDDEN_HINTS);
  document.adoptedStyleSheets.push(sheet);
}

/** Or the browser lays out a long table over and over while it reads it, all behind the viewer's placeholder. */
function showWhenLoaded(): void {
  const root = document.documentElement;
  root.hidden = true;
  addEventListener('load', async () => {
    // A font or a scroll bar that comes after the layout would have all of it done again.
    await loadFonts();
    root.style.overflowY = 'scroll';
    root.hidden = false;
    // Asking for a size makes the browser do the layout now.
    root.getBoundingClientRect();
    root.style.overflowY = '';
    tell({ kind: 'ready' });
  });
}

suppressBrowserHabits();
// The policies stop these too, but leave an error page where the report was.
navigation.addEventListener('navigate', (event) => event.destination.sameDocument || event.preventDefault());
addEventListener('keydown', passOnShortcut, true);
// What a report shows changes only when the reader filters, sorts, unfolds or resizes it.
for (const type of ['input', 'click', 'keydown', 'resize']) addEventListener(type, forgetText, true);
hideHints();
showWhenLoaded();
port.onmessage = ({ data }) => take(data);
parent.postMessage('opened' satisfies Greeting, '*', [viewersPort]);
