import { localeOf } from '../../../core/languages';
import { build, type UiDictionary } from './dictionary';
import { currentLang, useLang } from './useLang';

/** The texts of the UI language, for screens. */
export function useT(): UiDictionary {
  return build(useLang());
}

/** The texts of the UI language at this moment, for code outside screens. */
export function tr(): UiDictionary {
  return build(currentLang());
}

export function locale(): string {
  return localeOf(currentLang());
}
