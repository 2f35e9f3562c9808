/*
 * Pins the key cap text for a missing, empty, tone, numeric and automatic response.
 */
import { expect, it } from 'vitest';
import { keyLabel } from './keyLabel';

it.each([
  [undefined, '?'],
  ['', '?'],
  ['Tone9', '9'],
  ['ToneStar', '*'],
  ['11', '#'],
  ['AUTOMATIC', 'Vanzelf'],
])('labels the response %j as %s', (response, label) => {
  expect(keyLabel(response, { auto: 'Vanzelf' })).toBe(label);
});
