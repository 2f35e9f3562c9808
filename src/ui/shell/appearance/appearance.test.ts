/*
 * Checks how theme and accent reach the page and local storage, and how a later start picks them
 * up again. `openPage` puts small fakes in place of the browser globals and hands back the dataset
 * and the stored values for the tests to inspect.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { applyAccent, applyCachedAppearance, applyTheme, isDark, nextTheme } from './appearance';

/** A page as it starts: dark, with the default accent. */
function openPage({ systemDark = false, stored = {} as Record<string, string> }) {
  let dark = true;
  const dataset: Record<string, string> = {};
  // One flag stands for the whole class list, whatever class is named.
  const classList = { contains: () => dark, toggle: (_: string, on: boolean) => (dark = on) };
  vi.stubGlobal('document', { documentElement: { classList, dataset } });
  vi.stubGlobal('matchMedia', () => ({ matches: systemDark }));
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored[key] ?? null,
    setItem: (key: string, value: string) => Object.assign(stored, { [key]: value }),
  });
  return { dataset, stored };
}

afterEach(() => vi.unstubAllGlobals());

// Per row: theme, system dark, page dark, next theme. The last two rows set the system against an
// explicit choice, which must win.
it.each([
  ['system', true, true, 'light'],
  ['system', false, false, 'dark'],
  ['dark', false, true, 'light'],
  ['light', true, false, 'dark'],
] as const)('applies and toggles "%s" while the system is dark: %s', (theme, systemDark, dark, next) => {
  const { stored } = openPage({ systemDark });
  expect([applyTheme(theme), isDark(), nextTheme(theme), stored['qua.theme']]).toEqual([dark, dark, next, theme]);
});

it('starts with the look of the last run, and stays dark without a usable one', () => {
  const { dataset } = openPage({ stored: { 'qua.theme': 'light', 'qua.accent': 'ocean' } });
  applyCachedAppearance();
  expect([isDark(), dataset.accent]).toEqual([false, 'ocean']);

  // The new page is dark again, and "sepia" is no theme, so nothing toggles the flag.
  openPage({ stored: { 'qua.theme': 'sepia' } });
  applyCachedAppearance();
  expect(isDark()).toBe(true);
});

it('takes an unknown accent as the default', () => {
  const { dataset, stored } = openPage({});
  applyAccent('lime');
  expect([dataset.accent, stored['qua.accent']]).toEqual(['aurora', 'aurora']);
});

it('themes the page although local storage fails', () => {
  openPage({});
  // Must follow `openPage`, which stubs a working storage.
  vi.stubGlobal('localStorage', undefined);
  applyCachedAppearance();
  applyTheme('light');
  expect(isDark()).toBe(false);
});
