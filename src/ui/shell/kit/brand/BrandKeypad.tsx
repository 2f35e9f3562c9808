/*
 * Draws the parts of the brand mark: a stair line with a dot at each end, over a grid of dots in
 * the full form. It returns bare shapes, so the caller has to put them in an `svg`.
 */
import styles from './BrandMark.module.css';

/**
 * The corners of the stair in `FULL` lie on these columns and rows, so the two must change
 * together.
 */
export const KX = [10, 20, 30] as const;
export const KY = [6, 15.33, 24.67, 34] as const;

const FULL = {
  stair: 'M10 6V15.33H20V24.67H30V34',
  width: 3.2,
  start: { cx: 10, cy: 6, r: 3.3 },
  end: { cx: 30, cy: 34, r: 4 },
};
/**
 * These corners lie off the grid, which is not drawn in this form.
 */
const SMALL = {
  stair: 'M8 6V16H20V26H32V34',
  width: 4.6,
  start: { cx: 8, cy: 6, r: 4 },
  end: { cx: 32, cy: 34, r: 5.2 },
};

export interface BrandKeypadProps {
  /** Bolder and without the grid, to stay legible. */
  readonly small: boolean;
  readonly dim: string;
  readonly line: string;
  readonly end: string;
}

/** The drawing of the brand mark, in a box of 40 by 40. */
export function BrandKeypad({ small, dim, line, end }: BrandKeypadProps) {
  const form = small ? SMALL : FULL;
  return (
    <>
      {!small && KY.flatMap((y) => KX.map((x) => <circle key={`${x} ${y}`} cx={x} cy={y} r={2.1} fill={dim} />))}
      <path className={styles.stair} d={form.stair} pathLength={1} stroke={line} strokeWidth={form.width} />
      <circle {...form.start} fill={line} />
      <circle className={styles.end} {...form.end} fill={end} />
    </>
  );
}
