import type { CSSProperties } from 'react';
import { STAGGERED_ITEMS, staggerDelay } from '../../shell/appearance/motion';

/** Staggers a CSS animation over the first screenful only: a journey can have thousands of legs. */
export function entrance(place: number, step: number): CSSProperties {
  return place < STAGGERED_ITEMS ? { animationDelay: `${staggerDelay(place, step)}s` } : { animation: 'none' };
}
