/*
 * Tests the health check section through its HTML: the order and content of the cards, the limits
 * on the list of affected items, masking, and the case without any checks. The `render` helper
 * turns partial checks into a snapshot, so each test states only the fields that matter to it.
 */
import { expect, test } from 'vitest';
import { captures, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { healthCheck, snapshot } from '../../../../tests/support/records';
import { setMasking } from '../../../markup/masking';
import { renderHealthChecks } from './healthChecks';

writeInEnglish();

const render = (...checks: Parameters<typeof healthCheck>[0][]) =>
  renderHealthChecks(snapshot({ healthChecks: checks.map(healthCheck) }));

// Within one severity the higher count goes first, so the failure with 7 precedes the one with 2.
// An unassessed check still ranks above a passed one.
test('the most urgent check comes first, and each says what applies to it', () => {
  const html = render(
    { severity: 'pass' },
    { severity: 'unknown', reason: 'Denied' },
    { severity: 'fail', count: 2 },
    { severity: 'warn', count: 5, items: ['<b>x'] },
    { severity: 'fail', count: 7, recommendation: '' },
  );
  // The lookahead splits in front of each card without consuming its opening tag; what precedes
  // the first card is the score block.
  const [top = '', ...cards] = html.split(/(?=<div class="health-item")/).map(wordsOf);
  expect(top).toContain('2 | actions needed | 1 | warning | 1 | OK | 1 | not assessed');
  expect(cards).toEqual([
    'Title | Number plan | Action needed · 7 | Description',
    'Title | Number plan | Action needed · 2 | Description | Recommended: | Recommendation',
    'Title | Number plan | Warning · 5 | Description | Affected objects | &lt;b&gt;x | Recommended: | Recommendation',
    'Title | Number plan | Not assessed | Denied',
    'Title | Number plan | OK',
  ]);
});

// The cases sit on both limits: 6 items still fit one column and 60 are listed in full. With 61
// there are again 61 entries, but the last is the "1 more" line.
test.each([
  [6, false, 6, 'item'],
  [60, true, 60, 'item'],
  [61, true, 61, '… and 1 more'],
])('a list of %i items', (count, inColumns, entries, last) => {
  const html = render({ severity: 'warn', count, items: Array(count).fill('item') });
  const listed = captures(html, /<li\b[^>]*>(.*?)</g);
  expect([html.includes('class="cols"'), listed.length, listed.at(-1)]).toEqual([inColumns, entries, last]);
});

// `Cher` has nothing that marks it as a person, so only the `users-` prefix of the rule's id gets
// it hidden, while `Sales` stays under another rule.
test('masked, the rules about users hide any name; other rules go by its shape', () => {
  setMasking(true);
  const html = render(
    { id: 'users-no-number', items: ['Cher'] },
    { items: ['Sales', '+3221234567', '+3221234567;ext=67'] },
  );
  expect(captures(html, /<li>(.*?)</g)).toEqual(['C.', 'Sales', '+3221234***', '+3221234***']);
});

test('without checks there is no score', () => {
  expect(wordsOf(render())).toMatch(/\. \| Checks: data not available$/);
});
