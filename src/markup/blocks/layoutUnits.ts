/** Drawn figures are laid out this many units wide and stretch with the page; their heights stay in pixels. */
export const WIDTH = 688;

/** The units at the left of a row of the call circuit, which hold its number. */
export const GUTTER = 22;

export function layoutPct(units: number): string {
  return `${((units / WIDTH) * 100).toFixed(3)}%`;
}
