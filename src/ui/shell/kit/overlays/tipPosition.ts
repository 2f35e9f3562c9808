/*
 * Works out the top left corner of a tip from plain sizes, without touching the DOM. It first
 * picks a side, then centres the tip along the target's other axis, and finally rounds and clamps
 * both coordinates to keep a margin from the window's edges.
 */
import { clamp } from '../../../../core/numbers';

export type TipSide = 'top' | 'bottom' | 'right';

interface Size {
  readonly width: number;
  readonly height: number;
}

interface Point {
  readonly left: number;
  readonly top: number;
}

const GAP = 7;
const EDGE = 6;

/** On the wanted side of the target; on the opposite one when there is no room; never outside the window. */
export function tipPosition(target: Point & Size, tip: Size, view: Size, side: TipSide): Point {
  const maxLeft = view.width - tip.width - EDGE;
  const maxTop = view.height - tip.height - EDGE;
  const within = (value: number, max: number) => Math.round(clamp(value, EDGE, max));

  if (side === 'right') {
    const after = target.left + target.width + GAP;
    return {
      left: within(after <= maxLeft ? after : target.left - GAP - tip.width, maxLeft),
      top: within(target.top + (target.height - tip.height) / 2, maxTop),
    };
  }
  const above = target.top - GAP - tip.height;
  const below = target.top + target.height + GAP;
  // With a target at top 10 and a tip 20 high, above is 10 - 7 - 20 = -17, under the margin of 6,
  // so the tip goes below.
  const goesBelow = side === 'bottom' ? below <= maxTop : above < EDGE;
  return {
    left: within(target.left + (target.width - tip.width) / 2, maxLeft),
    top: within(goesBelow ? below : above, maxTop),
  };
}
