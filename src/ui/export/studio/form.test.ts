/*
 * Checks the pure functions behind the report form and the file name of the PDF. Cases that need a
 * complete form start from `FORM` and override only the fields they are about.
 */
import { expect, test } from 'vitest';
import { DEFAULT_PDF_SETTINGS, type PdfSettings } from '../../../core/settings/reportOptions';
import { applyProfile, cleanName, normalise, plannedSections, withMasking } from './form';
import { pdfName } from './pdfName';

const FORM = normalise(DEFAULT_PDF_SETTINGS, 'fr');

test('what older settings lack is filled in, but an empty name stays empty', () => {
  // Destructuring removes five fields. The result equals the defaults again only if the fallbacks
  // in `normalise` agree with them, so the two have to change together.
  const { profile, maskPii, includeAppendix, includeChanges, preparedBy, ...older } = DEFAULT_PDF_SETTINGS;
  expect(normalise(older as PdfSettings, 'fr')).toEqual({ ...DEFAULT_PDF_SETTINGS, reportLanguage: 'fr' });
  // The form already has French, so the `en` passed in must not replace it.
  expect(normalise({ ...FORM, preparedBy: '' }, 'en')).toMatchObject({ preparedBy: '', reportLanguage: 'fr' });
});

test('a preset switches the checks on and leaves the other choices', () => {
  const form = applyProfile({ ...FORM, includeHealthChecks: false, maskPii: true, pageSize: 'Legal' }, 'management');
  expect(form).toMatchObject({ includeHealthChecks: true, maskPii: false, quality: 'standard', pageSize: 'Legal' });
  // An older export adds exactly one, the chapter on changes. Both numbers depend on what the
  // management preset selects.
  expect([plannedSections(form, true), plannedSections(form, false)]).toEqual([6, 5]);
});

test.each([
  ['technical', true, 'privacy'],
  ['technical', false, 'technical'],
  ['management', true, 'management'],
  ['management', false, 'management'],
  ['privacy', false, 'technical'],
] as const)('under %s, masking set to %s gives the profile %s', (profile, maskPii, expected) => {
  expect(withMasking({ ...FORM, profile }, maskPii)).toMatchObject({ maskPii, profile: expected });
});

test('the checks count only while their switch is on', () => {
  // With the appendix off and no older export, only the listed section can count.
  const form = { ...FORM, sections: ['healthChecks'], includeAppendix: false } as const;
  expect(plannedSections(form, false)).toBe(1);
  expect(plannedSections({ ...form, includeHealthChecks: false }, false)).toBe(0);
});

test('a name is sent with single blanks', () => {
  expect(cleanName(' An\u00a0de \t\nWit ')).toBe('An de Wit');
});

// The second date is 22:30 of the day before in UTC, hence 20260502. There Dutch and the technical
// profile add no suffix, and the accented letters fall away as separators. The third name has no
// plain letter or digit left, which gives `klant`.
test.each([
  ['Acme Care Group', '2026-05-03T12:00:00Z', 'management', 'fr', 'Quorvane_Acme_Care_Group_20260503_compact_FR.pdf'],
  ['Zoë Café', '2026-05-03T00:30:00+02:00', 'technical', 'nl', 'Quorvane_Zo_Caf_20260502.pdf'],
  ['É/ø', '2026-05-03T23:59:00Z', 'privacy', 'en', 'Quorvane_klant_20260503_privacy_EN.pdf'],
] as const)('the PDF of %s gets its name', (customer, date, profile, reportLanguage, name) => {
  expect(pdfName(customer, date, { profile, reportLanguage })).toBe(name);
});
