/*
 * Shows a percentage as a ring, or an arc of fixed length when the progress cannot be told. Either
 * way `Ring` gets a fraction and does the drawing.
 */
import type { ReactNode } from 'react';
import { filledShare } from './chartGeometry';
import { Ring } from './Ring';

/**
 * A share of the full circle.
 */
const TURNING_ARC = 0.22;

export interface ProgressRingProps {
  /**
   * Held between 0 and 100, so 130 draws a full ring; ignored while `indeterminate`.
   */
  readonly percent: number;
  readonly size?: number;
  readonly stroke?: number;
  readonly indeterminate?: boolean;
  readonly color?: string;
  readonly children?: ReactNode;
}

export function ProgressRing({
  percent,
  size = 168,
  stroke = 10,
  indeterminate = false,
  color = 'var(--accent)',
  children,
}: ProgressRingProps) {
  return (
    <Ring
      look={indeterminate ? 'turning' : 'progress'}
      size={size}
      stroke={stroke}
      color={color}
      fraction={indeterminate ? TURNING_ARC : filledShare(percent, 100)}
    >
      {children}
    </Ring>
  );
}
