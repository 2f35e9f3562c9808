import { PRINTABLE_HEIGHT } from '../../../markup/blocks/layoutUnits';
import type { LaneBand, PlacedNode } from '../../../models/circuit/layout/record';

/** A stretch of a row that stays whole on paper. */
export type LanePart = Pick<LaneBand, 'y' | 'h'>;

/** Print any smaller can't be read, so a row that would need it runs over several pages. */
const LEAST_ZOOM = 0.85;

/** An attendant and a period with a long name outgrow their box by this much, above and below. */
const GROWTH = 8;

/** A tall row may be cut wherever no box stands: between its periods, and between its numbers. */
export function partsOfLane({ y, h }: LaneBand, boxes: readonly PlacedNode[]): LanePart[] {
  if (h * LEAST_ZOOM <= PRINTABLE_HEIGHT) return [{ y, h }];
  const extents = boxes.map(extentOf).sort((a, b) => a.top - b.top);
  const cuts = [y];
  let bottom = extents[0]?.bottom ?? y;
  for (const extent of extents) {
    if (extent.top > bottom) cuts.push((bottom + extent.top) / 2);
    bottom = Math.max(bottom, extent.bottom);
  }
  return cuts.map((top, index) => ({ y: top, h: (cuts[index + 1] ?? y + h) - top }));
}

export function canGrow({ node }: PlacedNode): boolean {
  return node.kind === 'aa' || node.kind === 'period';
}

function extentOf(box: PlacedNode): { readonly top: number; readonly bottom: number } {
  const growth = canGrow(box) ? GROWTH : 0;
  return { top: box.y - growth, bottom: box.y + box.h + growth };
}
