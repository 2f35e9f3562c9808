import { expect, test } from 'vitest';
import { figuresOf, rowsOf, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { change, comparison } from '../../../../tests/support/records';
import { setMasking } from '../../../markup/masking';
import { detailChips } from './changeDetails';
import { renderChanges } from './changes';

writeInEnglish();

test('changes are grouped by section in the order of the comparison', () => {
  const changes = [
    change({ kind: 'changed', details: 'number: tel:+3221234567;ext=1 → —; <b> changed' }),
    change({ section: 'phoneNumbers', kind: 'removed', identity: '+322', label: '+322' }),
    change({ identity: 'id-2', label: '' }),
  ];
  const html = renderChanges(comparison({ changes }));
  expect(figuresOf(html)).toEqual(['1', '1!', '1']);
  expect(rowsOf(html)).toEqual([
    'Changed | Ann | ann@acme.example | number | tel:+3221234567;ext=1 | — | &lt;b&gt; changed',
    'Added | id-2 | id-2 | —',
    'Removed | +322 | —',
  ]);
});

test('a section lists 300 changes and counts the rest', () => {
  const html = renderChanges(comparison({ changes: Array(305).fill(change()) }));
  expect(rowsOf(html)).toHaveLength(300);
  expect(wordsOf(html)).toMatch(/… and 5 more changes in this section\.$/);
});

test('what was not compared is named beside "No differences"', () => {
  const html = renderChanges(comparison({ skipped: [{ section: 'callQueues', reason: 'Denied' }] }));
  expect(wordsOf(html)).toMatch(/Not compared \| Call queues: Denied \| Missing data .* \| No differences/);
});

test.each([
  ['agents 2 → 2 (+Jef Maes (student), Łucja) (−Cher)', 'agents 2 → 2 (+J. M. (S.), Ł.) (−C.)'],
  ['agents 1 → 2 (+Maes; Jef); routing: Serial → Attendant', 'agents 1 → 2 (+M. | J.) | routing | Serial | Attendant'],
  ['number: tel:+3221234567;ext=567 → —', 'number | +3221234*** | —'],
  ['assigned: Cher → —; location: Lobby → Attic', 'assigned | C. | — | location | Lobby | Attic'],
  ['assigned: 3 → 12', 'assigned | 3 | 12'],
  ['timeout action: Disconnect → Ann Peeters', 'timeout action | Disconnect | A. P.'],
])('masked, "%s" reads "%s"', (details, words) => {
  setMasking(true);
  expect(wordsOf(detailChips(details))).toBe(words);
});
