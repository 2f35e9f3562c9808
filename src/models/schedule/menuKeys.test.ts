/*
 * Checks how stored keys are reduced to what a caller presses, and how the purpose of each key is
 * taken from the wording of a Dutch, French or English prompt.
 */
import { expect, it } from 'vitest';
import { option } from '../../../tests/support/records';
import { keyOf, promptHints } from './menuKeys';

it.each([
  ['5', ['Tone5', '5']],
  ['*', ['ToneStar', '10']],
  ['#', ['TonePound', '11']],
  ['auto', ['Automatic', '100', undefined]],
  ['Constructor', ['Constructor']],
])('the key %s is stored as %j', (key, spellings) => {
  // "Constructor" must come back unchanged: a plain object lookup would find the inherited
  // property of that name.
  for (const dtmfResponse of spellings) expect(keyOf(option({ dtmfResponse }))).toBe(key);
});

// A purpose with three digits in a row or over 40 characters is refused, and the words before the
// key are tried instead. A bare "2 for support" counts only after a "press" in the same sentence,
// and 112 is no key because a key is one character.
it.each([
  ['Press 1 for sales, press 2 for support.', { 1: 'Sales', 2: 'Support' }],
  ['For sales press 1 or 2 for support', { 1: 'Sales', 2: 'Support' }],
  ['Voor verkoop, druk op 1; voor de  dienst na verkoop, toets 2', { 1: 'Verkoop', 2: 'De dienst na verkoop' }],
  [
    'Si vous souhaitez un devis, appuyez sur la touche 3\nFaites le 0 pour l’accueil',
    { 3: 'Un devis', 0: 'L’accueil' },
  ],
  ['Press * to repeat this menu', { '*': 'Repeat this menu' }],
  ['Press 1 for sales. 2 for support', { 1: 'Sales' }],
  ['Press 1 for order 12345', {}],
  ['Sales, press 1 for order 12345', { 1: 'Sales' }],
  ['Sales, press 1 if you would like to talk to our very kind colleagues', { 1: 'Sales' }],
  ['Press 1 for sales! Press 1 for support', { 1: 'Sales' }],
  ['Blijf aan de lijn voor het onthaal, of druk 0', {}],
  ['Restez en ligne pour l’accueil ou tapez 0', {}],
  ['Or press 0', {}],
  ['Of druk 0 voor het onthaal', { 0: 'Het onthaal' }],
  ['For sales, press 1 or, for support, press 2', { 1: 'Sales', 2: 'Support' }],
  ['For sales press 1 or, for support, press 2', { 1: 'Sales', 2: 'Support' }],
  ['For emergencies dial 112', {}],
  [undefined, {}],
])('reads the hints of %j', (prompt, hints) => {
  expect(Object.fromEntries(promptHints(prompt))).toEqual(hints);
});
