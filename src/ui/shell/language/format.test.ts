/*
 * Checks the date, number, duration and greeting texts at the values where they change, in English
 * and once more after a switch to Dutch. The formatters take the language from the settings in the
 * store, so replacing those settings is all the switch needs.
 */
import { expect, test } from 'vitest';
import { uiSettings, useUiPage } from '../../../../tests/support/uiPage';
import { store } from '../store/useStore';
import { formatDate, formatDateTime, formatDuration, greeting, longToday, relativeTime, signed } from './format';

useUiPage();

const NOW = Date.parse('2025-06-01T12:00:00Z');

// The unit is chosen before rounding, so 3,590 seconds stays under the hour and rounds to 60
// minutes. Math.round takes halves upward: -90 seconds is -1.5 minutes and gives -1, while 90
// seconds gives 2.
test.each([
  [-44, 'just now'],
  [-45, '1 minute ago'],
  [-90, '1 minute ago'],
  [90, 'in 2 minutes'],
  [-3_590, '60 minutes ago'],
  [3_600, 'in 1 hour'],
  [-86_400, 'yesterday'],
  [-604_800, 'last week'],
  [-2_592_000, 'last month'],
  [-63_072_000, '2 years ago'],
])('%i seconds from now is "%s"', (seconds, text) => {
  expect(relativeTime(new Date(NOW + seconds * 1000).toISOString(), NOW)).toBe(text);
});

test('a missing or broken time is shown, not thrown', () => {
  expect([formatDateTime(''), formatDate('soon')]).toEqual(['—', 'soon']);
  expect([relativeTime(undefined), relativeTime('soon')]).toEqual(['never', 'soon']);
});

test('formats follow a change of language at once', () => {
  // Built from local parts and shown in local time, so 09:05 holds in any time zone. Month 2 is
  // March.
  const day = new Date(2025, 2, 4, 9, 5);
  const texts = () => [formatDateTime(day.toISOString()), signed(-1234.5), longToday(day).split(/\W/)[0]];
  expect(texts()).toEqual(['04 Mar 2025, 09:05', '−1,234.5', 'Tuesday']);
  store().setSettings(uiSettings({ language: 'nl' }));
  expect(texts()).toEqual([expect.stringMatching(/^04 mrt\.? 2025,? 09:05$/), '−1.234,5', 'Dinsdag']);
});

test('durations, signs and greetings at their borders', () => {
  expect([-5_000, 59_999, 3_600_000].map(formatDuration)).toEqual(['00:00', '00:59', '60:00']);
  expect([0, 3].map(signed)).toEqual(['±0', '+3']);
  expect([5, 6, 12, 18].map((hour) => greeting(new Date(2025, 0, 1, hour, 59)))).toEqual([
    'Good evening',
    'Good morning',
    'Good afternoon',
    'Good evening',
  ]);
});
