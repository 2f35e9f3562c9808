/*
 * Draws a customer as a square: the logo if `safeLogo` gives one, otherwise initials on a tone.
 * Both forms are hidden from screen readers, so the name has to be given elsewhere.
 */
import { type CustomerProfile, safeLogo } from '../../../../core/profiles/record';
import { classes } from '../../../../core/text';
import styles from './Avatar.module.css';
import { avatarGradient, initials } from './avatarLook';

export interface AvatarProps {
  readonly profile: Partial<Pick<CustomerProfile, 'id' | 'name' | 'logoDataUrl'>>;
  readonly size?: number;
  readonly radius?: number;
}

/**
 * The default radius is a tenth of the size, but at least 2: a size of 40 gives 4, and 12 gives 2.
 */
export function Avatar({ profile, size = 40, radius = Math.max(2, Math.round(size * 0.1)) }: AvatarProps) {
  const { id, name = '' } = profile;
  const logo = safeLogo(profile.logoDataUrl);
  const square = { width: size, height: size, borderRadius: radius };
  if (logo) {
    return (
      <img
        className={classes(styles.avatar, styles.logo)}
        style={{ ...square, padding: size * 0.14 }}
        src={logo}
        alt=""
        draggable={false}
      />
    );
  }
  // The id comes first as the seed, so a new name does not change the colour.
  return (
    <span
      className={styles.avatar}
      style={{ ...square, background: avatarGradient(id || name), fontSize: Math.max(10, size * 0.32) }}
      aria-hidden
    >
      {initials(name)}
    </span>
  );
}
