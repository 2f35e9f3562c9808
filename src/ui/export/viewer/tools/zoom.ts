/**
 * Moves a zoom factor one step along a fixed ladder, staying put at its ends.
 */
export const ZOOMS: readonly number[] = [0.5, 0.67, 0.8, 0.9, 1, 1.1, 1.25, 1.5, 1.75, 2];

export function stepZoom(zoom: number, direction: 1 | -1): number {
  // A zoom between two steps counts as the higher one: 0.85 is taken as 0.9, so a step down gives
  // 0.8.
  const current = ZOOMS.find((step) => step >= zoom - 0.001) ?? 1;
  return ZOOMS[ZOOMS.indexOf(current) + direction] ?? current;
}
