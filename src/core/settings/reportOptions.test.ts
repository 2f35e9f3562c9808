/*
 * Checks that a preset replaces its own options and no others, and how a prepared-by name is
 * reduced to one line of at most 80 characters.
 */
import { expect, test } from 'vitest';
import { applyPreset, cleanPreparedBy, DEFAULT_PDF_SETTINGS } from './reportOptions';

test('a preset sets sections, masking and quality, and leaves the other options', () => {
  const own = { ...DEFAULT_PDF_SETTINGS, pageSize: 'Legal' } as const;
  const masked = applyPreset(own, 'privacy');
  expect(masked).toEqual({ ...own, profile: 'privacy', maskPii: true });

  const compact = applyPreset(masked, 'management');
  const sections = ['autoAttendants', 'callQueues', 'directRouting', 'healthChecks'];
  expect(compact).toEqual({ ...own, profile: 'management', quality: 'standard', sections });
  // Every plain object inherits a 'constructor', but it is no preset, so the technical one applies
  // and undoes both earlier ones.
  expect(applyPreset(compact, 'constructor')).toEqual(own);
});

test.each([
  ['  An\n\tPeeters ', 'An Peeters'],
  [` ${'a'.repeat(79)}   ${'b'.repeat(20)}`, `${'a'.repeat(79)} `],
  [undefined, ''],
])('the prepared-by name %j is printed as %j', (name, printed) => {
  expect(cleanPreparedBy(name)).toBe(printed);
});
