/*
 * Checks the wording of import findings, first over all issues of a damaged file in each language,
 * then word for word in English.
 */
import { expect, test } from 'vitest';
import { importedFixture } from '../../tests/support/sbc';
import { FINDING_TEXT, issueText } from './findingTexts';
import type { SbcIssue } from './record';

test.each(['nl', 'fr', 'en'] as const)('the %s findings ask only for what the reader gives', (lang) => {
  const texts = importedFixture('damaged.ini').issues.map((issue) => issueText(FINDING_TEXT[lang], issue));
  // Guards against a fixture that yields too few issues to prove anything.
  expect(texts.length).toBeGreaterThan(20);
  // A template string prints an argument that is absent as "undefined", which is how a mismatch
  // between reader and text shows up.
  expect(texts.filter((text) => text.includes('undefined'))).toEqual([]);
});

/**
 * Shared by two cases that differ only in `targetPresent`: 1 reports a missing row, 0 a missing
 * table.
 */
const reference = { index: '2', field: 'ProxySetName', value: 'Gone', target: 'ProxySet' };

test.each<[Omit<SbcIssue, 'level'>, string]>([
  [{ code: 'unparsable-line', table: 'IPGroup' }, 'Line not understood in IPGroup; skipped.'],
  [{ code: 'unparsable-line' }, 'Line not understood; skipped.'],
  [
    { code: 'unresolved-ref', table: 'IPGroup', args: { ...reference, targetPresent: 1 } },
    'IPGroup 2: ProxySetName = “Gone”, but no ProxySet with that name/index was found.',
  ],
  [
    { code: 'unresolved-ref', table: 'IPGroup', args: { ...reference, targetPresent: 0 } },
    'IPGroup 2: ProxySetName = “Gone”, but table ProxySet is not in this file.',
  ],
  [
    { code: 'end-mismatch', table: 'IPGroup', args: { found: 'SRD' } },
    'Table IPGroup is closed with [ \\SRD ]. The names do not match.',
  ],
])('words %j', (issue, text) => {
  expect(issueText(FINDING_TEXT.en, { level: 'warning', ...issue })).toBe(text);
});
