import type { FindMove, Matches } from '../protocol';
import { type Place, placesOf } from './visibleText';

/** On either side of the active match: more than a screen holds, and few enough to paint at every key. */
const PAINTED = 500;
/** Keeps the active match clear of a table's sticky head. */
const EDGE_PX = 80;
/** What lies around a match has a guessed height until it is drawn, which can push the match out of sight. */
const SETTLING_FRAMES = 4;

const COLOURS = `@media screen {
  ::highlight(match) { background: #ffe066; color: #141517 }
  ::highlight(active-match) { background: #ff9632; color: #141517 }
}`;

let sheet: CSSStyleSheet | undefined;
let active = 0;
let nextLook = 0;

/** Searches anew at every move, since the report's own filters change what there is to see. */
export function find(text: string, move: FindMove): Matches {
  const places = placesOf(text);
  const total = places.length;
  active = move === 'first' || total === 0 ? 0 : (active + (move === 'next' ? 1 : -1) + total) % total;
  paint('match', places.slice(Math.max(0, active - PAINTED), active + PAINTED));
  paint('active-match', places.slice(active, active + 1), 1);
  const place = places[active];
  if (place) reveal(place);
  return { active: place ? active + 1 : 0, total };
}

export function stopFinding(): void {
  CSS.highlights.clear();
  getSelection()?.removeAllRanges();
}

function paint(name: string, places: readonly Place[], priority = 0): void {
  if (!sheet) {
    sheet = new CSSStyleSheet();
    sheet.replaceSync(COLOURS);
    document.adoptedStyleSheets.push(sheet);
  }
  const highlight = new Highlight(...places.map((place) => new StaticRange(place)));
  highlight.priority = priority;
  CSS.highlights.set(name, highlight);
}

function reveal(place: Place, frames = SETTLING_FRAMES): void {
  cancelAnimationFrame(nextLook);
  const element = place.startContainer.parentElement;
  if (!element) return;
  const { top, bottom } = element.getBoundingClientRect();
  const inView = top >= EDGE_PX && bottom <= innerHeight - EDGE_PX;
  element.scrollIntoView({ block: inView ? 'nearest' : 'center', inline: 'nearest', behavior: 'instant' });
  if (frames > 0) nextLook = requestAnimationFrame(() => reveal(place, frames - 1));
}
