/*
 * Checks the initials, including stray spaces and an emoji, and the tones of fixed seeds.
 */
import { expect, it } from 'vitest';
import { avatarGradient, initials } from './avatarLook';

it.each([
  [' anna  van dijk', 'AV'],
  ['acme', 'A'],
  ['🍞 bakkerij', '🍞B'],
  ['  ', '··'],
])('gives "%s" the initials %s', (name, expected) => {
  expect(initials(name)).toBe(expected);
});

it('derives the tone from the seed, also from one long enough to overflow', () => {
  // The hash is 96354, which leaves 2 when divided by 8.
  expect(avatarGradient('abc')).toBe('#cdeee6');
  expect(avatarGradient(`${'z'.repeat(34)}ab`)).toBe('#d5dcfb');
});
