/*
 * Checks the print style sheet: fallback of the page size, footer text, zoom by quality, and the
 * cleaning of values that go into CSS.
 */
import { expect, test } from 'vitest';
import { DEFAULT_PDF_SETTINGS, type PdfPrintOptions } from '../../core/settings/reportOptions';
import { cssString, pagedMediaCss, usableInk } from './pagedMedia';

/**
 * Values are `unknown` so that a test can pass what the option types forbid.
 */
function cssFor(options: Partial<Record<keyof PdfPrintOptions, unknown>>): string {
  const printing = { ...DEFAULT_PDF_SETTINGS, customerName: 'Acme', date: 'today', ...options };
  return pagedMediaCss(printing as PdfPrintOptions, '#123456');
}

// 'constructor' exists on every plain object, so a simple property lookup would accept it as a
// size.
test.each(['A3', '', undefined, 'constructor', 'A4; } body { display: none'])(
  'page size %j counts as A4',
  (pageSize) => {
    expect(cssFor({ pageSize })).toBe(cssFor({ pageSize: 'A4' }));
  },
);

test.each([
  [undefined, '"Tarvelin  ·  Vertrouwelijk"'],
  ['', '"Vertrouwelijk"'],
])('the footer of a report prepared by %j', (preparedBy, footer) => {
  expect(cssFor({ preparedBy })).toContain(`@bottom-left { content: ${footer};`);
});

test('only the standard quality shrinks the content', () => {
  expect(cssFor({ quality: 'standard' })).toContain('zoom: 0.94');
  expect(cssFor({ quality: 'high' })).not.toContain('zoom');
});

// The line break and the form feed each become one blank; an ink of which nothing is left gives
// the fallback colour.
test('neither a name nor an ink colour can leave its declaration', () => {
  expect(cssString('a"b\\\r\nc\f}')).toBe('"a\\"b\\\\ c }"');
  expect(usableInk(' rgb(1, 2, 3);} ')).toBe('rgb(1, 2, 3)');
  expect(usableInk(';')).toBe('#2c4fd8');
});
