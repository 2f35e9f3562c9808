/*
 * Leaves out the winning source of the report language step by step, until no argument is given
 * and Dutch remains.
 */
import { expect, test } from 'vitest';
import { reportLanguageFor } from './record';

test("a report follows the customer's language, else the default options', else the UI's, else Dutch", () => {
  const settings = { language: 'nl', defaultPdf: { reportLanguage: 'en' } } as const;
  expect(reportLanguageFor(settings, { reportLanguage: 'fr' })).toBe('fr');
  expect(reportLanguageFor(settings, {})).toBe('en');
  expect(reportLanguageFor({ language: 'fr' })).toBe('fr');
  expect(reportLanguageFor()).toBe('nl');
});
