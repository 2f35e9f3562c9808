import type { Transition, Variants } from 'motion/react';

export const ease = [0.22, 1, 0.36, 1] as const;

export const spring = { type: 'spring', stiffness: 520, damping: 40, mass: 0.9 } as const satisfies Transition;

/** About a screenful. Later items come together with the last of these, so a long list is never slow to appear. */
export const STAGGERED_ITEMS = 20;

/** Seconds that an item of a list waits after the first one. */
export function staggerDelay(index: number, step = 0.035): number {
  return Math.min(index, STAGGERED_ITEMS) * step;
}

export const pageVariants = {
  hidden: { opacity: 0, y: 12 },
  show: { opacity: 1, y: 0, transition: { duration: 0.34, ease } },
  exit: { opacity: 0, y: -6, transition: { duration: 0.14, ease: 'easeIn' } },
} as const satisfies Variants;

export const listVariants = {
  hidden: {},
  show: { transition: { delayChildren: (index: number) => 0.04 + staggerDelay(index) } },
} as const satisfies Variants;

export const itemVariants = {
  hidden: { opacity: 0, y: 10 },
  show: { opacity: 1, y: 0, transition: { duration: 0.36, ease } },
} as const satisfies Variants;
