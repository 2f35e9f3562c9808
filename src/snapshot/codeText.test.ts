/*
 * Checks codes against their French words: spaces don't matter, an unknown code stays as it is,
 * even one named like an inherited member, and undefined gives an empty text.
 */
import { expect, it } from 'vitest';
import { L } from '../core/messages/logic';
import { codeText } from './codeText';

it.each([
  ['Gebruiker', 'Utilisateur'],
  ['Resource account', 'Compte de ressource'],
  ['AutoAttendant', 'Standard automatique'],
  ['TextToSpeech', 'Texte lu'],
  ['true', 'oui'],
  ['PHONESYSTEM_VIRTUALUSER', 'PHONESYSTEM_VIRTUALUSER'],
  ['constructor', 'constructor'],
  [undefined, ''],
])('reads %s as "%s" in French', (code, words) => {
  expect(codeText(code, L('fr'))).toBe(words);
});
