/**
 * Works out the look of an avatar without a logo: a hash of the seed picks a tone, and the name
 * gives up to two initials. Reordering the tones recolours existing seeds.
 */
export const AVATAR_TONES = [
  '#ffd9c2',
  '#d5dcfb',
  '#cdeee6',
  '#f3d3e1',
  '#e6e1cf',
  '#d6e8f6',
  '#e9dcf7',
  '#f0e2c8',
] as const;

/** The same seed always gives the same tone. */
export function avatarGradient(seed: string): string {
  let hash = 0;
  // `>>> 0` keeps the hash from going negative, which would give an index outside the list.
  for (let index = 0; index < seed.length; index++) hash = (hash * 31 + seed.charCodeAt(index)) >>> 0;
  return AVATAR_TONES[hash % AVATAR_TONES.length] ?? AVATAR_TONES[0];
}

/**
 * Destructuring takes a whole code point, so an emoji is not cut in half.
 */
export function initials(name: string): string {
  const words = name.split(/\s+/).filter(Boolean).slice(0, 2);
  return (
    words
      .map(([first]) => first)
      .join('')
      .toUpperCase() || '··'
  );
}
