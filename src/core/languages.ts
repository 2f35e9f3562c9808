export type Lang = 'nl' | 'fr' | 'en';

export interface LanguageInfo {
  readonly id: Lang;
  readonly native: string;
  readonly locale: string;
  readonly flag: string;
}

/** In the order of every language picker. */
export const LANGUAGES: readonly LanguageInfo[] = [
  { id: 'nl', native: 'Nederlands', locale: 'nl-BE', flag: 'NL' },
  { id: 'fr', native: 'Français', locale: 'fr-BE', flag: 'FR' },
  { id: 'en', native: 'English', locale: 'en-GB', flag: 'EN' },
];

/** Stands between a label and its value. */
export const COLON: Readonly<Record<Lang, string>> = { nl: ': ', fr: '\u00a0: ', en: ': ' };

export function isLang(value: unknown): value is Lang {
  return LANGUAGES.some(({ id }) => id === value);
}

export function normaliseLang(value: unknown, fallback: Lang = 'nl'): Lang {
  return isLang(value) ? value : fallback;
}

export function localeOf(lang: string | undefined): string {
  return LANGUAGES.find(({ id }) => id === lang)?.locale ?? 'nl-BE';
}

/** The language of a fresh install: the only place where English, not Dutch, is the fallback. */
export function detectLang(systemLocale?: string): Lang {
  return normaliseLang(systemLocale?.slice(0, 2).toLowerCase(), 'en');
}
