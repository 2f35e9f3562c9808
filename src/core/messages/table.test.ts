/*
 * Checks before which names the French "de" becomes "d'": vowels with or without accents, a mute h
 * and some uses of y, but not Hans or a number.
 */
import { expect, test } from 'vitest';
import { endedBy } from './table';

test.each([
  ['Anne Émond', "d'Anne Émond"],
  ['Émile', "d'Émile"],
  ['É. A.', "d'É. A."],
  ['accueil', "d'accueil"],
  ['Yves', "d'Yves"],
  ['Hélène', "d'Hélène"],
  ['Hôtel Métropole', "d'Hôtel Métropole"],
  ['Yasmina', 'de Yasmina'],
  ['Y. L.', 'de Y. L.'],
  ['Hans', 'de Hans'],
  ['+3221234567', 'de +3221234567'],
])('in French, the voicemail of %s is "%s"', (name, ending) => {
  expect(endedBy('messagerie vocale de', name)).toBe(`messagerie vocale ${ending}`);
});
