/*
 * Turns a menu option into the words and the kind that its pill is drawn with. Actions other than
 * a transfer have fixed words; a transfer is worded by the most telling thing known about its
 * destination.
 */
import { optionAction } from '../../../models/circuit/targets';
import type { MenuOption } from '../../../snapshot/record';
import { readableTarget } from '../../../snapshot/targetText';
import type { UiDictionary } from '../../shell/language/dictionary';
import type { DestinationKind } from './flowLook';

/** Where a menu option leads, as its pill says it. */
export function describeOption(
  option: MenuOption,
  texts: UiDictionary['viz']['flow'],
): { text: string; kind: DestinationKind } {
  const kind = optionAction(option);
  if (kind !== 'transfer') {
    const words = { disconnect: texts.hangUp, operator: texts.toOperator, announcement: texts.announcement };
    return { text: words[kind], kind };
  }
  // A blank destination counts as none, and gives the bare word for a transfer.
  const destination = option.destination?.trim();
  if (!destination) return { text: texts.transfer, kind: 'other' };
  const name = readableTarget(destination);
  if (name) return { text: texts.transferTo(name), kind };
  // Reached when the destination has no readable name. Its type can still reveal a voicemail;
  // failing that, the kind becomes 'other'.
  return /voicemail/i.test(option.destinationType ?? '')
    ? { text: texts.transferTo(texts.sharedVoicemail), kind }
    : { text: texts.transferTo(texts.unknownDest), kind: 'other' };
}
