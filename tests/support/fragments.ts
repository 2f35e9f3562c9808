import { afterEach, beforeEach } from 'vitest';
import { setReportLang } from '../../src/markup/language';
import { setMasking } from '../../src/markup/masking';

/** Every test of the file starts inside an English report that is not masked. */
export function writeInEnglish(): void {
  beforeEach(() => setReportLang('en'));
  afterEach(() => {
    setReportLang('nl');
    setMasking(false);
  });
}

/** What a fragment of HTML says, with " | " wherever tags stand between two texts. */
export function wordsOf(html: string): string {
  return html
    .replaceAll('<wbr>', '')
    .split(/<[^>]*>/)
    .map((text) => text.trim())
    .filter(Boolean)
    .join(' | ');
}

/** The first group of every match. */
export function captures(html: string, pattern: RegExp): (string | undefined)[] {
  return [...html.matchAll(pattern)].map((match) => match[1]);
}

/** What each body row of a fragment's tables says. */
export function rowsOf(html: string): string[] {
  return captures(html, /<tr[^>]*>(<td.*?)<\/tr>/gs).map((row) => wordsOf(row ?? ''));
}

/** The figures of a fragment's tiles; a "!" follows one that asks for attention. */
export function figuresOf(html: string): string[] {
  const tiles = html.matchAll(/class="stat ?(warn)?"><div class="stat-v">(.*?)</g);
  return [...tiles].map(([, warn, value]) => `${value}${warn ? '!' : ''}`);
}
