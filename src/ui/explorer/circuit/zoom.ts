import { clamp } from '../../../core/numbers';

export const ZOOMS = [0.5, 0.6, 0.7, 0.8, 0.9, 1, 1.15, 1.3, 1.5] as const;

/** The bounds of the width for which the diagram is laid out. In the smallest window, names then still have 11 pixels. */
export const MIN_W = 840;
export const MAX_W = 1480;

const MARGIN = 0.001;

/** How the diagram fills a box; a width of 0 is one that is not measured yet. */
export function fitTo(boxWidth: number): { readonly width: number; readonly scale: number } {
  const width = clamp(boxWidth, MIN_W, MAX_W);
  return { width, scale: boxWidth > 0 ? clamp(boxWidth / width, ZOOMS[0], 1) : 1 };
}

export function zoomIn(scale: number): number {
  return ZOOMS.find((step) => step > scale + MARGIN) ?? scale;
}

export function zoomOut(scale: number): number {
  return ZOOMS.findLast((step) => step < scale - MARGIN) ?? scale;
}
