/*
 * Decides the UI language: from the settings once the store has them, from the cached language
 * until then. Components subscribe through useLang and render again on a change, while currentLang
 * reads the store a single time.
 */
import { COLON, type Lang, normaliseLang } from '../../../core/languages';
import { cachedLang } from '../store/preferences';
import type { StoreFields } from '../store/state';
import { store, useStore } from '../store/useStore';

function langOf({ settings }: StoreFields): Lang {
  return settings ? normaliseLang(settings.language) : cachedLang();
}

export function useLang(): Lang {
  return useStore(langOf);
}

/** Stands between a label and its value. */
export function useColon(): string {
  return COLON[useLang()];
}

export function currentLang(): Lang {
  return langOf(store());
}
