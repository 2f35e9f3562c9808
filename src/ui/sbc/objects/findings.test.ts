/*
 * Checks both directions between findings and rows: which findings belong to a row, and which row
 * a finding leads to. The tests share one import, in which table T has two rows with the index 7
 * and table U has one row.
 */
import { expect, test } from 'vitest';
import { importedText, iniTable } from '../../../../tests/support/sbc';
import { objectsOf } from '../../../sbc/accessors';
import type { SbcIssue } from '../../../sbc/record';
import { issuesFor, subjectFinder } from './findings';

// The first row runs over lines 3 and 4, and the second repeats its index.
const result = importedText(
  `[ T ]\nFORMAT Index = A, B;\nT 7 = 1,\n2;\nT 7 = 3, 4;\n[ \\T ]\n${iniTable('U', ['A'], [[1]])}`,
);

// Each case changes a warning about table T. The index 7 or a line from 3 to 4 is enough for a
// match, but the table must agree, and a note of level info counts only with one of the two
// reference codes.
test.each<[Partial<SbcIssue>, boolean]>([
  [{ args: { index: 7 } }, true],
  [{ line: 4 }, true],
  [{ line: 5, args: { index: '8' } }, false],
  [{ line: 3, table: 'U' }, false],
  [{ line: 3, level: 'info', code: 'case-only-ref' }, true],
  [{ line: 3, level: 'info', code: 'unresolved-ref' }, true],
  [{ line: 3, level: 'info', code: 'routing-order-differs' }, false],
])('the finding %j belongs to the first row: %s', (facts, belongs) => {
  const issues: SbcIssue[] = [{ level: 'warning', code: 'too-few-values', table: 'T', ...facts }];
  const found = objectsOf(result, 'T').map((row) => issuesFor({ ...result, issues }, row));
  expect(found[0]).toEqual(belongs ? issues : []);
});

test('a finding leads to the first row of its table with its index', () => {
  const subjectOf = subjectFinder(result);
  const lineOf = (table: string, args?: SbcIssue['args']) =>
    subjectOf({ level: 'warning', code: 'duplicate-index', table, args })?.line;
  expect([lineOf('T', { index: 7 }), lineOf('U', { index: '0' })]).toEqual([3, 9]);
  expect([lineOf('U', { index: 7 }), lineOf('T')]).toEqual([undefined, undefined]);
});
