import type { ComponentProps } from 'react';
import { classes } from '../../../../core/text';
import type { TipSide } from '../overlays/tipPosition';
import styles from './Button.module.css';
import { Spinner } from './Spinner';

export interface ButtonProps extends ComponentProps<'button'> {
  readonly variant?: 'primary' | 'secondary' | 'ghost' | 'danger-solid';
  readonly size?: 'sm' | 'md' | 'lg';
  /** A square button that holds only a picture; `tip` is then its name. */
  readonly icon?: boolean;
  readonly loading?: boolean;
  readonly tip?: string;
  readonly tipSide?: TipSide;
}

export function Button({
  variant = 'primary',
  size = 'md',
  icon = false,
  loading = false,
  tip,
  tipSide,
  disabled,
  onClick,
  className,
  children,
  ...native
}: ButtonProps) {
  return (
    <button
      type="button"
      className={classes(styles.button, styles[variant], styles[size], icon && styles.square, className)}
      // A disabled button would drop the focus for as long as its work takes.
      disabled={disabled && !loading}
      aria-disabled={loading || undefined}
      aria-busy={loading || undefined}
      aria-label={icon ? tip : undefined}
      data-tip={tip}
      data-tip-side={tipSide}
      onClick={loading ? undefined : onClick}
      {...native}
    >
      {loading && <Spinner />}
      {!(icon && loading) && children}
    </button>
  );
}
