/*
 * Checks the words that codes, time zones, durations and destinations get in an English report.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { destName, durationText, dutchQueueAction, dutchRouting, friendlyTimeZone } from './codeLabels';
import { setReportLang } from './language';

// The report language is shared state, so it is set before the tests and put back to Dutch after
// them.
beforeAll(() => setReportLang('en'));
afterAll(() => setReportLang('nl'));

/**
 * Keyed by name, so that each case can show its function in the title.
 */
const LABELS = { friendlyTimeZone, dutchQueueAction, dutchRouting, destName };

// Codes without a known label fall back on their own text, tidied where the function does so:
// "Tokyo standard time" only loses its ending.
it.each<[label: keyof typeof LABELS, code: string | undefined, words: string]>([
  ['friendlyTimeZone', ' Romance Standard Time', 'Brussels (CET)'],
  ['friendlyTimeZone', 'utc', 'UTC'],
  ['friendlyTimeZone', 'Tokyo standard time', 'Tokyo'],
  ['friendlyTimeZone', 'constructor', 'constructor'],
  ['dutchQueueAction', '1', 'forward to'],
  ['dutchQueueAction', 'Queue', 'keep waiting in the queue'],
  ['dutchQueueAction', 'Park', 'park'],
  ['dutchRouting', '0', 'Attendant (simultaneous)'],
  ['dutchRouting', 'Skills', 'Skills'],
  ['dutchRouting', undefined, '—'],
  ['destName', 'User 0A1B2C3D-0000-4000-8000-00000000000f (gone)', 'unknown destination'],
  ['destName', 'Sales', 'Sales'],
])('%s words %s as "%s"', (label, code, words) => {
  expect(LABELS[label](code)).toBe(words);
});

it('tells a wait of no seconds from no wait', () => {
  expect([0, undefined].map(durationText)).toEqual(['0 seconds', '']);
});
