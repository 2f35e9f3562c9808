/*
 * Renders comparison pages from small made-up records and checks the words and table rows in them:
 * the order of the kinds, the language of labels, the escaping of tenant text and the notice of a
 * skipped section.
 */
import { expect, test } from 'vitest';
import { rowsOf, wordsOf } from '../../../tests/support/fragments';
import { change, comparison } from '../../../tests/support/records';
import { generateDiffHtml } from './page';

/**
 * Drops the head, so that the title and the style sheet do not mix with the words compared.
 */
const bodyOf = (html: string) => html.slice(html.indexOf('<body>'));

test('new items come first, then changed, then removed ones, in the language given', () => {
  // Given as removed, new, changed, new: the rows below show that the kinds are regrouped while
  // the two new items keep their mutual order. The removed one has an empty label, so its identity
  // stands in the row.
  const changes = [
    change({ kind: 'removed', label: '' }),
    change({ section: 'callQueues', label: '</script><b>x' }),
    change({ kind: 'changed', details: 'number: 1 → <2>' }),
    change(),
  ];
  const body = bodyOf(generateDiffHtml(comparison({ changes }), 'Monday', 'Friday', undefined, 'en'));
  expect(wordsOf(body)).toContain('Acme | Monday | → | Friday | 4 | changes | 2 | new | 1 | changed | 1 | removed');
  expect(rowsOf(body)).toEqual([
    'New | Call queues | &lt;/script&gt;&lt;b&gt;x | —',
    'New | Voice-enabled users | Ann | —',
    'Changed | Voice-enabled users | Ann | number: 1 → &lt;2&gt;',
    'Removed | Voice-enabled users | ann@acme.example | —',
  ]);
});

test('a French label has its space before the colon', () => {
  const changes = [change({ kind: 'changed', details: 'numéro: 1 → 2; flux modifié' })];
  expect(rowsOf(generateDiffHtml(comparison({ changes }), '', '', undefined, 'fr'))).toEqual([
    'Modifié | Utilisateurs avec téléphonie | Ann | numéro\u00a0: 1 → 2; flux modifié',
  ]);
});

test('a skipped section is named also when nothing differs', () => {
  const diff = comparison({ skipped: [{ section: 'users', reason: 'Denied' }] });
  const words = wordsOf(bodyOf(generateDiffHtml(diff, '', '', undefined, 'fr')));
  // `\s` also matches the no-break space that French puts before a colon.
  expect(words).toMatch(/Non comparé \| Utilisateurs avec téléphonie\s: Denied \| .* \| Aucune différence/);
});
