/*
 * Draws twelve dots and marks those in `path`, with an extra class for the last one. Each dot has
 * an animation delay 150 ms longer than the one before.
 */
import { classes } from '../../../../core/text';
import styles from './Keypad.module.css';

const DOTS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11];

export interface KeypadProps {
  /** The diameter of a dot. */
  readonly size?: number;
  readonly gap?: number;
  readonly dial?: boolean;
  /** The dots to light, numbered row by row. */
  readonly path?: readonly number[];
}

/**
 * An empty `path` lights nothing, since `at(-1)` is then undefined and equals no dot.
 */
export function Keypad({ size = 6, gap = Math.round(size * 0.7), dial = false, path = [] }: KeypadProps) {
  return (
    <span className={classes(styles.keypad, dial && styles.dial)} style={{ gap }} aria-hidden>
      {DOTS.map((dot) => (
        <span
          key={dot}
          className={classes(styles.dot, path.includes(dot) && styles.lit, dot === path.at(-1) && styles.last)}
          style={{ width: size, height: size, animationDelay: `${dot * 150}ms` }}
        />
      ))}
    </span>
  );
}
