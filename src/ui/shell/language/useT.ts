import { type Lang, localeOf, normaliseLang } from '../../../core/languages';
import { cachedLang } from '../store/preferences';
import type { StoreFields } from '../store/state';
import { store, useStore } from '../store/useStore';
import { build, type UiDictionary } from './dictionary';

function langOf({ settings }: StoreFields): Lang {
  return settings ? normaliseLang(settings.language) : cachedLang();
}

export function useLang(): Lang {
  return useStore(langOf);
}

/** The texts of the UI language, for screens. */
export function useT(): UiDictionary {
  return build(useLang());
}

export function currentLang(): Lang {
  return langOf(store());
}

/** The texts of the UI language at this moment, for code outside screens. */
export function tr(): UiDictionary {
  return build(currentLang());
}

export function locale(): string {
  return localeOf(currentLang());
}
