import { normalizePhone } from '../../../core/text';
import { optionAction } from '../../../models/circuit/targets';
import type { MenuOption } from '../../../snapshot/record';
import type { UiDictionary } from '../../shell/language/dictionary';
import type { DestinationKind } from './flowLook';

const HOLDS_GUID = /[0-9a-f]{8}-[0-9a-f]{4}-/i;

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
  const destination = option.destination?.trim();
  if (!destination) return { text: texts.transfer, kind: 'other' };
  if (HOLDS_GUID.test(destination)) return { text: texts.transferTo(texts.unknownDest), kind: 'other' };
  return { text: texts.transferTo(normalizePhone(destination)), kind };
}
