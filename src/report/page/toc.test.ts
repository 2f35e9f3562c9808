/*
 * Checks that the contents group the thousands of a count: in English, 1212 must read "1,212"
 * after its description.
 */
import { expect, test } from 'vitest';
import { wordsOf, writeInEnglish } from '../../../tests/support/fragments';
import { renderToc } from './toc';

writeInEnglish();

test('the contents write a large count as the chapters do', () => {
  const entry = { id: 'users', label: 'Users', description: 'With Enterprise Voice', count: 1212 };
  expect(wordsOf(renderToc([entry], 'Acme'))).toContain('With Enterprise Voice | 1,212');
});
