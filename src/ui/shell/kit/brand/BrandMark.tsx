/*
 * Puts the keypad drawing in an `svg`, either on a dark tile with fixed colours or bare in those
 * of the theme. Below a size of 24 it asks for the bolder form.
 */
import { BrandKeypad } from './BrandKeypad';
import styles from './BrandMark.module.css';

/** The tile is the application's icon, and the same in every theme. */
const TILE_COLORS = { dim: '#3a3c42', line: '#f6f6f4', end: '#ff7a2e' };
const THEME_COLORS = { dim: 'var(--mark-dim)', line: 'var(--mark-frame)', end: 'var(--mark-peak)' };

export interface BrandMarkProps {
  readonly size?: number;
  readonly variant?: 'tile' | 'mark';
  readonly tile?: boolean;
  readonly animate?: boolean;
  /** Without one the mark is decoration. */
  readonly title?: string;
}

/**
 * `tile` only sets the default of `variant`, so a given `variant` wins.
 */
export function BrandMark({
  size = 32,
  tile = false,
  variant = tile ? 'tile' : 'mark',
  animate = false,
  title,
}: BrandMarkProps) {
  // The tile reaches 4 units beyond the drawing on each side, hence a box of 48 around the same
  // 40.
  const onTile = variant === 'tile';
  return (
    <svg
      role="img"
      aria-label={title}
      aria-hidden={!title}
      className={animate ? styles.animated : undefined}
      width={size}
      height={size}
      viewBox={onTile ? '-4 -4 48 48' : '0 0 40 40'}
    >
      {onTile && <rect x={-4} y={-4} width={48} height={48} rx={11} fill="#141517" />}
      <BrandKeypad small={size < 24} {...(onTile ? TILE_COLORS : THEME_COLORS)} />
    </svg>
  );
}
