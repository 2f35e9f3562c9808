/*
 * Compares the two ways in which a queue's destination reaches the reader: as a sentence in a rule
 * and as the tail of a note. With masking on, both must hide the same names and numbers and leave
 * the report's own words alone, in each language tried. The last case shows what still changes
 * with masking off.
 */
import { expect, test } from 'vitest';
import { writeInEnglish } from '../../../../tests/support/fragments';
import { queue } from '../../../../tests/support/records';
import { setReportLang } from '../../../markup/language';
import { setMasking } from '../../../markup/masking';
import { queueFallback } from '../../../models/circuit/queueFallback';
import { maskedNote } from './destinations';
import { queueActionText } from './rules';

writeInEnglish();

/**
 * An id that says nothing to a reader, so it should surface as an unknown destination or be left
 * out.
 */
const ID = '0a1b2c3d-1111-2222-3333-444455556666';

// Each row holds the action, the destination, the sentence expected in a rule and the outcome
// expected after the arrow of a note. An undefined action and the code 1 both read as forwarding,
// and a disconnect ignores its destination.
test.each([
  ['Forward', 'Ann Peeters', 'Forward to A. P.', 'A. P.'],
  ['1', 'tel:+32475123456', 'Forward to +32475123***', '+32475123***'],
  ['Forward', '+3221234567;ext=12', 'Forward to +3221234***', '+3221234***'],
  ['Forward', 'CQ Second line', 'Forward to CQ Second line', 'CQ Second line'],
  ['Forward', ID, 'Forward to unknown destination', 'Unknown destination'],
  ['SharedVoicemail', ID, 'To shared voicemail', 'shared voicemail'],
  ['Forward', '', 'Forward to', 'Unknown destination'],
  ['Voicemail', 'Jan van der Berg', 'To voicemail of J. V. D. B.', 'voicemail J. V. D. B.'],
  ['SharedVoicemail', 'ann@acme.example', 'To shared voicemail of a***@acme.example', 'voicemail a***@acme.example'],
  ['Disconnect', 'Ann Peeters', 'Disconnect', 'disconnect'],
  [undefined, 'Ann Peeters', 'Forward to A. P.', 'A. P.'],
])('masked, %s to "%s" reads alike in a rule and in a note', (timeoutAction, timeoutDestination, sentence, outcome) => {
  setMasking(true);
  // The note is built with the full name even while masking is on; maskedNote does the hiding
  // afterwards.
  const note = queueFallback(queue({ timeoutSeconds: 60, timeoutAction, timeoutDestination }), 'en') ?? '';
  expect(queueActionText(timeoutAction, timeoutDestination)).toBe(sentence);
  expect(maskedNote(note)).toBe(`No answer after 1 min → ${outcome}`);
});

test.each(['nl', 'fr'] as const)('a note in %s keeps its own words', (lang) => {
  setReportLang(lang);
  setMasking(true);
  const noteOf = (timeoutAction: string, timeoutDestination: string) =>
    queueFallback(queue({ timeoutSeconds: 60, timeoutAction, timeoutDestination }), lang) ?? '';
  const personal = noteOf('Voicemail', 'Ann Peeters');
  // Swapping just the name in the original note gives the expected text, so a change to any other
  // word would fail.
  expect(maskedNote(personal)).toBe(personal.replace('Ann Peeters', 'A. P.'));
  const shared = noteOf('SharedVoicemail', ID);
  // There is no name in this note, so it must come back unchanged, even though its words could
  // resemble the voicemail of a person.
  expect(maskedNote(shared)).toBe(shared);
});

test('unmasked, a destination stays, and a number in a note only loses its blanks', () => {
  expect(queueActionText('Forward', 'Ann Peeters')).toBe('Forward to Ann Peeters');
  expect(queueActionText('Forward', 'tel:+3221234567')).toBe('Forward to +3221234567');
  // Notes pass through the number masking even when it is off, which closes up the blanks.
  expect(maskedNote('No answer after 1 min → 02 123 45 67')).toBe('No answer after 1 min → 021234567');
});
