/*
 * Builds the instants from local date parts, so the stamps hold in whatever zone the tests run.
 */
import { expect, test } from 'vitest';
import { formatDateStamp } from './clock';

test('a date stamp is the local date at both ends of the day', () => {
  expect(formatDateStamp(new Date(2025, 0, 5, 0, 1).toISOString())).toBe('20250105');
  expect(formatDateStamp(new Date(2025, 11, 31, 23, 59).toISOString())).toBe('20251231');
});
