import { type Lang, normaliseLang } from '../../../core/languages';

/** The page's local storage may refuse access; a preference then lasts as long as the page. */
export function readPreference(key: `qua.${string}`): string | null {
  try {
    return localStorage.getItem(key);
  } catch {
    return null;
  }
}

export function writePreference(key: `qua.${string}`, value: string): void {
  try {
    localStorage.setItem(key, value);
  } catch {
    // Not worth a message: the next start takes the default.
  }
}

export function readCollapsed(): boolean {
  return readPreference('qua.sidebarCollapsed') === '1';
}

export function writeCollapsed(collapsed: boolean): void {
  writePreference('qua.sidebarCollapsed', collapsed ? '1' : '0');
}

/** The UI language until the settings have arrived. */
export function cachedLang(): Lang {
  return normaliseLang(readPreference('qua.lang'));
}

export function rememberLang(lang: Lang): void {
  writePreference('qua.lang', lang);
  if (typeof document !== 'undefined') document.documentElement.lang = lang;
}
