/*
 * Tests how the sample's command line is read, how its files are named and which logo files are
 * accepted.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { useUserData } from '../../../tests/support/stores/userData';
import { asksForSample, sampleBaseName, sampleRequestOf } from './commandLine';
import { readLogoFile } from './logoFile';

const userData = useUserData();

test('only the exact argument asks for a sample', () => {
  expect(asksForSample(['--large', '--gen-sample'])).toBe(true);
  expect(asksForSample(['--gen-sample=1'])).toBe(false);
});

// Covers three rules: a switch with a value or an option without "=" is ignored, the first of two
// equal options wins, and slashes in a preset name become underscores.
test.each([
  [['--large', '--profile=privacy', '--lang=en'], 'sample-report-large-privacy-en'],
  [['--large=1', '--profile', 'privacy', '--lang=de'], 'sample-report-technical'],
  [['--profile=../a\\b', '--profile=privacy'], 'sample-report-.._a_b'],
])('%j names the files %s', (args, name) => {
  expect(sampleBaseName(sampleRequestOf(args))).toBe(name);
});

// An empty prepared-by name is a choice in itself, namely to show none, so it must not fall back
// to the default.
test('an empty value counts as absent, except for the prepared-by name', () => {
  expect(sampleRequestOf(['--name=', '--out=', '--logo=', '--sbc=', '--by='])).toEqual({
    ...sampleRequestOf([]),
    preparedBy: '',
  });
});

test.each([
  ['logo', 'png'],
  ['logo.jpg', 'jpeg'],
  ['logo.SVG', 'svg+xml'],
])('the file %s is an image/%s', (name, type) => {
  // The content is no real image: the type comes from the extension alone, and "abc" is "YWJj" in
  // base64.
  writeFileSync(join(userData.root, name), 'abc');
  expect(readLogoFile(join(userData.root, name))).toBe(`data:image/${type};base64,YWJj`);
});

test('a logo that no browser draws is refused', () => {
  writeFileSync(join(userData.root, 'logo.TIF'), 'abc');
  expect(() => readLogoFile(join(userData.root, 'logo.TIF'))).toThrow('PNG, JPG or SVG');
});
