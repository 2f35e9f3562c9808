import { logger } from '../../core/log';

export const CHROME = {
  dark: { bg: '#0f1012', chrome: '#141517', symbol: '#b3b5ba' },
  light: { bg: '#f6f6f4', chrome: '#ffffff', symbol: '#3d3f44' },
} as const;

export type ColorScheme = keyof typeof CHROME;

const TITLE_BAR_HEIGHT = 44;

const painters = new Set<() => Promise<void>>();
let forced: ColorScheme | undefined;
let seenByPage: ColorScheme = 'light';

/** "dark" and "light" force that scheme; any other value follows the system. */
export function setColorScheme(theme: unknown): void {
  forced = theme === 'dark' || theme === 'light' ? theme : undefined;
}

export function forcedColorScheme(): ColorScheme | undefined {
  return forced;
}

/** Only the browser knows the system's scheme; a page tells it on loading and at every change. */
export function notePageScheme(scheme: ColorScheme): void {
  seenByPage = scheme;
}

export function titleBarOverlayColors(): { color: string; symbolColor: string; height: number } {
  const { chrome, symbol } = CHROME[forced ?? seenByPage];
  return { color: chrome, symbolColor: symbol, height: TITLE_BAR_HEIGHT };
}

export function windowBackground(): string {
  return CHROME[forced ?? seenByPage].bg;
}

/** Has `paint` called at every refresh. Answers the function that withdraws it. */
export function onRefresh(paint: () => Promise<void>): () => void {
  painters.add(paint);
  return () => void painters.delete(paint);
}

/** Gives every open window the colours of the scheme in force. */
export function refreshTitleBarOverlay(): void {
  for (const paint of painters) paint().catch((error) => logger.debug('Venster niet herkleurd', error));
}
