/*
 * Draws the product's mark and the art of the cover as inline SVG. Both are the same picture, a
 * keypad with a route across it, which `keypad` builds from a description of positions, sizes and
 * colours. The callers add the `svg` element, whose view box must fit the coordinates in that
 * description.
 */
import { APP_NAME } from '../../core/constants';

interface Keypad {
  readonly columns: readonly [number, number, number];
  readonly rows: readonly [number, number, number, number];
  readonly key: Dot;
  readonly line: { readonly width: number; readonly color: string };
  readonly start: Dot;
  readonly end: Dot;
}

interface Dot {
  readonly radius: number;
  readonly color: string;
}

/**
 * In units of the 48 by 48 view box, whatever size is asked for. The colours are fixed, so the
 * mark looks alike under each theme.
 */
const MARK: Keypad = {
  columns: [14, 24, 34],
  rows: [10, 19.33, 28.67, 38],
  key: { radius: 2.1, color: '#3a3c42' },
  line: { width: 3.2, color: '#f6f6f4' },
  start: { radius: 3.3, color: '#f6f6f4' },
  end: { radius: 4, color: '#ff7a2e' },
};

/**
 * In units of the 640 by 900 view box. The CSS variables let the route and its ends follow the
 * page's theme.
 */
const COVER: Keypad = {
  columns: [430, 500, 570],
  rows: [170, 240, 310, 380],
  key: { radius: 7, color: '#e4e4e0' },
  line: { width: 9, color: 'var(--accent)' },
  start: { radius: 13, color: 'var(--ink)' },
  end: { radius: 15, color: 'var(--accent)' },
};

const NAME_DIVIDES_AT = 4;

/** The product's name in the two parts in which a word mark sets it. */
export function wordMarkParts(): readonly [string, string] {
  // The cut goes by position, so `NAME_DIVIDES_AT` has to change along with the name.
  return [APP_NAME.slice(0, NAME_DIVIDES_AT), APP_NAME.slice(NAME_DIVIDES_AT)];
}

export function brandMarkSvg(size: number): string {
  return `<svg class="brand-mark" width="${size}" height="${size}" viewBox="0 0 48 48" aria-hidden="true"><rect width="48" height="48" rx="11" fill="#141517"/>${keypad(MARK)}</svg>`;
}

export function coverArt(): string {
  // `xMaxYMin meet` scales the art without cropping it and holds it to the top right corner.
  return `<svg class="cover-art" viewBox="0 0 640 900" preserveAspectRatio="xMaxYMin meet" aria-hidden="true">${keypad(COVER)}</svg>`;
}

/** A phone's keys with a route that steps from the first to the last. */
function keypad({ columns, rows, key, line, start, end }: Keypad): string {
  const [left, middle, right] = columns;
  const [top, second, third, bottom] = rows;
  const keys = rows.flatMap((y) => columns.map((x) => dot(x, y, key))).join('');
  // Steps down, right, down, right, down; for the mark this gives `M14 10V19.33H24V28.67H34V38`.
  const route = `M${left} ${top}V${second}H${middle}V${third}H${right}V${bottom}`;
  const path = `<path d="${route}" fill="none" stroke="${line.color}" stroke-width="${line.width}" stroke-linecap="round" stroke-linejoin="round"/>`;
  // SVG paints in document order: the route has to follow the keys to cover them, and the two ends
  // come last to lie on the route.
  return keys + path + dot(left, top, start) + dot(right, bottom, end);
}

function dot(x: number, y: number, { radius, color }: Dot): string {
  return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`;
}
