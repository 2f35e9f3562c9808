import { type CallTexts, callText } from '../../../calls/texts/callTexts';
import { useLang } from '../../shell/language/useT';

export function useCallText(): CallTexts {
  return callText(useLang());
}
