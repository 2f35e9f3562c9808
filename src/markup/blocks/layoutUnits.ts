/** Drawn figures are laid out this many units wide and stretch with the page; their heights stay in pixels. */
export const WIDTH = 688;

/** The units at the left of a row of the call circuit, which hold its number. */
export const GUTTER = 22;

/** The pixels that the shortest paper has left below a section's head. */
export const PRINTABLE_HEIGHT = 720;

export function layoutPct(units: number): string {
  return `${((units / WIDTH) * 100).toFixed(3)}%`;
}

/** To append to the style of a figure, which cannot be cut: on paper it shrinks until it fits one page. */
export function printZoom(height: number): string {
  return height > PRINTABLE_HEIGHT ? `;--print-zoom:${(PRINTABLE_HEIGHT / height).toFixed(3)}` : '';
}
