/*
 * Checks the wording and the kind of a menu option's pill against the English texts, from plain
 * actions to destinations that cannot be shown as a name.
 */
import { expect, it } from 'vitest';
import { option } from '../../../../tests/support/records';
import { flowViewMessages } from '../../explorer/texts/viz/flows';
import { describeOption } from './describeOption';

/**
 * Has the form of an identifier, so it must never appear in the pill.
 */
const ID = '0a1b2c3d-1111-2222-3333-444455556666';

// Covers upper-case actions, a blank destination, an identifier inside other text, and a number
// that loses its spaces and its 'TEL:' prefix.
it.each([
  [{ action: 'DISCONNECTCALL', destination: 'Ann' }, 'Disconnect', 'disconnect'],
  [{ action: 'TransferCallToOperator' }, 'Transfer to operator', 'operator'],
  [{ action: 'Announcement', destination: 'Hi' }, 'Play announcement', 'announcement'],
  [{ destination: ' ' }, 'Transfer', 'other'],
  [{ destination: 'id 0A1B2C3D-0000-4000' }, 'Transfer to unknown destination', 'other'],
  [{ destination: ID, destinationType: 'SharedVoicemail' }, 'Transfer to shared voicemail', 'transfer'],
  [{ destination: ' TEL:+32470 ' }, 'Transfer to +32470', 'transfer'],
])('describes %j as "%s"', (fields, text, kind) => {
  expect(describeOption(option(fields), flowViewMessages.en.flow)).toEqual({ text, kind });
});
