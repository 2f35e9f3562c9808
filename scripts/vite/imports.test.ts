/*
 * Checks what imports with `?script`, `?global=…&script`, `?raw` and `?inline` deliver, by running
 * the scripts in a fresh context and looking into the text of the rest.
 */
import { runInNewContext } from 'node:vm';
import font from '@fontsource-variable/onest/files/onest-latin-wght-normal.woff2?inline';
import { expect, test } from 'vitest';
import styles from './fixtures/page.css?raw';
import namedScript from './fixtures/pageScript?global=Page&script';
import script from './fixtures/pageScript?script';

test('a script runs with its imports and leaves no names behind', () => {
  const page = {};
  // `page` becomes the script's global object, so a leaked `var` or function would appear beside
  // `ran`.
  runInNewContext(script, page);
  expect(page).toEqual({ ran: 2 });
});

test('a script cannot end its HTML element, and still means the same', () => {
  // Only the source text must be free of these marks; the strings that it makes when run still
  // contain them.
  expect(namedScript).not.toMatch(/<\/script|<!--/i);
  const answers = runInNewContext(`${namedScript};[...Page.markup, ...['-x', '--x'].map(Page.isOutsideOption)]`);
  expect(answers).toEqual(['</SCRIPT>', '<!--<script>', true, false]);
});

test('style sheets and fonts reach tests as they reach the program', () => {
  expect(styles).toContain('margin: 0;');
  expect(font).toMatch(/^data:font\/woff2;base64,d09GMg/);
});
