/*
 * Gives a component the call texts in the language that useLang returns.
 */
import { type CallTexts, callText } from '../../../calls/texts/callTexts';
import { useLang } from '../../shell/language/useLang';

export function useCallText(): CallTexts {
  return callText(useLang());
}
