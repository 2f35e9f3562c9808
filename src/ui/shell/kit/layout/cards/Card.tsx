/*
 * Draws a box with optional padding, hover look and a glow that follows the pointer. Other props
 * go straight to the `div`.
 */
import type { ComponentProps, MouseEvent } from 'react';
import { classes } from '../../../../../core/text';
import styles from './Card.module.css';
import { useSpotlight } from './useSpotlight';

export interface CardProps extends ComponentProps<'div'> {
  readonly pad?: boolean;
  readonly hover?: boolean;
  readonly spotlight?: boolean;
}

/**
 * `onMouseMove` is taken out here because `native` is spread last and would otherwise replace
 * `onMove`.
 */
export function Card({ pad = true, hover = false, spotlight = false, className, onMouseMove, ...native }: CardProps) {
  // Called even without `spotlight`, since hooks must not be called conditionally; `onMove` makes
  // the choice.
  const moveSpotlight = useSpotlight();

  function onMove(event: MouseEvent<HTMLDivElement>) {
    if (spotlight) moveSpotlight(event);
    onMouseMove?.(event);
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the glow is decoration
    <div
      className={classes(
        styles.card,
        pad && styles.pad,
        hover && styles.hover,
        spotlight && styles.spotlight,
        className,
      )}
      onMouseMove={onMove}
      {...native}
    />
  );
}
