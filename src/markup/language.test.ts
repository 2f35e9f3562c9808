/*
 * Checks the language that the report texts fall back on, and how counts and times are written in
 * each language.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { countText, fmtDateTime, R, RL, setReportLang } from './language';

// The language is a module variable that outlives a test, and the first test relies on finding its
// initial "nl".
afterEach(() => {
  setReportLang('nl');
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

describe('the report language', () => {
  it('is Dutch until it is set, and gives way to a language that the caller names', () => {
    expect(R().htmlLang).toBe('nl');
    setReportLang('fr');
    expect([R().htmlLang, RL().flow.operator]).toEqual(['fr', 'Opérateur']);
    // Dutch for "de", which has no texts, even though French is current here.
    expect([R('en').htmlLang, RL('en').score.good, R('de').htmlLang]).toEqual(['en', 'Good', 'nl']);
  });
});

it('writes counts the way the language does, and leaves texts alone', () => {
  expect([countText(1212), countText(1212, 'fr'), countText(1212, 'en')]).toEqual(['1.212', '1\u202f212', '1,212']);
  expect([countText('1212'), countText(undefined)]).toEqual(['1212', '—']);
});

describe('fmtDateTime', () => {
  it('writes the local time without seconds, the way the language does', () => {
    vi.stubEnv('TZ', 'Europe/Brussels');
    setReportLang('en');
    // Brussels is an hour ahead of UTC in March, so 23:05 on the 4th becomes 00:05 on the 5th.
    expect(fmtDateTime('2025-03-04T23:05:59Z')).toBe('05/03/2025, 00:05');
    expect(fmtDateTime('2025-03-04T23:05:59Z', 'fr')).toBe('05/03/2025 00:05');
  });

  it('takes no time for now and hands back a text that is no time', () => {
    vi.useFakeTimers({ now: new Date(2025, 11, 31, 18, 30) });
    expect([undefined, '', 'soon'].map((iso) => fmtDateTime(iso, 'en'))).toEqual([
      '31/12/2025, 18:30',
      '31/12/2025, 18:30',
      'soon',
    ]);
  });
});
