/*
 * Pins both limits: a score exactly on one gets the better tone.
 */
import { expect, it } from 'vitest';
import { scoreTone } from './tone';

it('changes tone at 75 and at 55', () => {
  expect([75, 74.9, 55, 54].map(scoreTone)).toEqual(['ok', 'warn', 'warn', 'fail']);
});
