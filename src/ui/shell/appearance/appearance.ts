import { type Accent, normaliseAccent, type Theme } from '../../../core/settings/record';
import { readPreference, writePreference } from '../store/preferences';

const THEME_KEY = 'qua.theme';
const ACCENT_KEY = 'qua.accent';

export interface AccentChoice {
  readonly id: Accent;
  /** Shown only where the settings texts have no name for it. */
  readonly label: string;
  readonly color: string;
  /** The colour of a mark drawn on `color`. */
  readonly on: string;
}

export const ACCENTS: readonly AccentChoice[] = [
  { id: 'aurora', label: 'Signaal', color: '#ff6a1a', on: '#141517' },
  { id: 'ocean', label: 'Kobalt', color: '#3b82d6', on: '#ffffff' },
  { id: 'violet', label: 'Iris', color: '#7a6ef0', on: '#ffffff' },
  { id: 'sunset', label: 'Inkt', color: '#141517', on: '#ffffff' },
];

export function systemDarkQuery(): MediaQueryList {
  return matchMedia('(prefers-color-scheme: dark)');
}

/** Calls `onChange` whenever the system turns dark or light. Answers the function that ends that. */
export function followSystemScheme(onChange: () => void): () => void {
  const query = systemDarkQuery();
  query.addEventListener('change', onChange);
  return () => query.removeEventListener('change', onChange);
}

export function showsDark(theme: Theme): boolean {
  return theme === 'dark' || (theme === 'system' && systemDarkQuery().matches);
}

/** Answers whether the page is now dark. */
export function applyTheme(theme: Theme): boolean {
  const dark = showsDark(theme);
  document.documentElement.classList.toggle('dark', dark);
  writePreference(THEME_KEY, theme);
  return dark;
}

/** A toggle always leaves "system" for an explicit choice. */
export function nextTheme(theme: Theme): Theme {
  return showsDark(theme) ? 'light' : 'dark';
}

export function isDark(): boolean {
  return document.documentElement.classList.contains('dark');
}

export function applyAccent(accent: string): void {
  const known = normaliseAccent(accent);
  document.documentElement.dataset.accent = known;
  writePreference(ACCENT_KEY, known);
}

export function applyMotion(reduce: boolean): void {
  if (reduce) document.documentElement.dataset.motion = 'reduce';
  else delete document.documentElement.dataset.motion;
}

/** Gives the first frame the look of the last run, before the settings have arrived. */
export function applyCachedAppearance(): void {
  const theme = readPreference(THEME_KEY);
  if (theme === 'system' || theme === 'dark' || theme === 'light') applyTheme(theme);
  const accent = readPreference(ACCENT_KEY);
  if (accent) applyAccent(accent);
}
