import { useReducedMotionConfig } from 'motion/react';
import { type RefObject, useEffect } from 'react';

/** A new one for every jump, also to the same lane. */
export interface Jump {
  readonly lane: number;
}

/** Brings the lane of a jump to the middle of the view, and the focus to its attendant. */
export function useJump(diagram: RefObject<HTMLElement | null>, jump: Jump | undefined, scale: number): void {
  const still = useReducedMotionConfig();

  useEffect(() => {
    laneOf(diagram, jump)?.querySelector<HTMLElement>('[data-kind="aa"]')?.focus({ preventScroll: true });
  }, [diagram, jump]);

  // A jump may open the details panel, and the diagram then shrinks. That stops the glide, so each scale aims anew.
  useEffect(() => {
    const lane = laneOf(diagram, jump);
    if (!lane) return;
    // A frame later than the panel, which scrolls itself into view.
    const frame = requestAnimationFrame(() =>
      lane.scrollIntoView({ block: 'center', behavior: still ? 'auto' : 'smooth' }),
    );
    return () => cancelAnimationFrame(frame);
  }, [diagram, jump, scale, still]);
}

function laneOf(diagram: RefObject<HTMLElement | null>, jump?: Jump) {
  return jump && diagram.current?.querySelector(`[data-lane="${jump.lane}"]`);
}
