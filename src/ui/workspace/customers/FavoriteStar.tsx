/*
 * Draws a star button whose icon is animated when the favourite flag changes. The caller owns the
 * flag: a click only runs the given handler, and the new look follows once favorite comes back
 * changed.
 */
import { Star } from 'lucide-react';
import { motion, type TargetAndTransition } from 'motion/react';
import { classes } from '../../../core/text';
import { Button, type ButtonProps } from '../../shell/kit/controls/Button';
import styles from './FavoriteStar.module.css';

const SET: TargetAndTransition = { scale: [1, 1.35, 1], rotate: [0, -12, 0], transition: { duration: 0.35 } };
const CLEARED: TargetAndTransition = {
  scale: [0.6, 1],
  rotate: 0,
  transition: { type: 'spring', stiffness: 500, damping: 20 },
};

/**
 * Made once at module level, as a new component type on each render would remount the icon and
 * lose its animation.
 */
const MotionStar = motion.create(Star);

/** The button that flips a favourite flag. */
export function FavoriteStar({ favorite, className, ...button }: { readonly favorite: boolean } & ButtonProps) {
  // The caller's props are spread last and win over the defaults, which is how ProfilePreview gets
  // size md. The class name is taken out first, so that it adds to the button's own. With initial
  // false, a star that is already set does not play on mounting.
  return (
    <Button
      icon
      variant="ghost"
      size="sm"
      className={classes(styles.button, className)}
      aria-pressed={favorite}
      {...button}
    >
      <MotionStar
        color={favorite ? 'var(--warn)' : 'var(--faint)'}
        fill={favorite ? 'var(--warn)' : 'none'}
        initial={false}
        animate={favorite ? SET : CLEARED}
      />
    </Button>
  );
}
