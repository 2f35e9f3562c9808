/*
 * Tests how a snapshot comparison is rendered as HTML, with and without masking. Most tests build
 * changes with the record helpers, render them, and compare the words, rows or figures taken from
 * the markup. Others go straight to `detailChips`, and one runs the real comparison first, to
 * check that its wording can be taken apart again. The masked tests switch masking on before they
 * render, because the masks are applied during rendering.
 */
import { expect, test } from 'vitest';
import { figuresOf, rowsOf, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { agent, change, comparison, phoneNumber, queue, snapshot } from '../../../../tests/support/records';
import { maskMailbox, setMasking } from '../../../markup/masking';
import { compareSnapshots } from '../../../snapshot/comparison/compare';
import { detailChips } from './changeDetails';
import { renderChanges } from './changes';

writeInEnglish();

// The third change shares its section with the first, so it moves up beside it, ahead of the phone
// number that came second in the input.
test('changes are grouped by section in the order of the comparison', () => {
  const changes = [
    change({ kind: 'changed', details: 'number: tel:+3221234567;ext=1 → —; <b> changed' }),
    change({ section: 'phoneNumbers', kind: 'removed', identity: '+322', label: '+322' }),
    change({ identity: 'id-2', label: '' }),
  ];
  const html = renderChanges(comparison({ changes }));
  expect(figuresOf(html)).toEqual(['1', '1!', '1']);
  // An empty label falls back to the identity, which then stands on both lines of the cell (`id-2
  // | id-2`). Where label and identity are equal, as with `+322`, the second line is left out.
  expect(rowsOf(html)).toEqual([
    'Changed | Ann | ann@acme.example | number | +3221234567 ext 1 | — | &lt;b&gt; changed',
    'Added | id-2 | id-2 | —',
    'Removed | +322 | —',
  ]);
});

// The limit is 300 rows in a section, so 305 changes leave 305 − 300 = 5 for the closing line.
test('a section lists 300 changes and counts the rest', () => {
  const html = renderChanges(comparison({ changes: Array(305).fill(change()) }));
  expect(rowsOf(html)).toHaveLength(300);
  expect(wordsOf(html)).toMatch(/… and 5 more changes in this section\.$/);
});

// A skipped section does not count as a difference, so the callout and the "No differences" block
// appear together.
test('what was not compared is named beside "No differences"', () => {
  const html = renderChanges(comparison({ skipped: [{ section: 'callQueues', reason: 'Denied' }] }));
  expect(wordsOf(html)).toMatch(/Not compared \| Call queues: Denied \| Missing data .* \| No differences/);
});

// The field decides as much as the value. `Cher` is hidden because `assigned` names a person, yet
// `3 → 12` under the same field stays, as it holds no letter. `Lobby`, `Longest idle` and `BE
// Nationaal` stay because their fields describe the set-up. In the agent list the brackets that
// belong to a name, "(student)", must not end the list early.
test.each([
  ['agents 2 → 2 (+Jef Maes (student), Łucja) (−Cher)', 'agents 2 → 2 (+J. M. (S.), Ł.) (−C.)'],
  ['number: tel:+3221234567;ext=567 → —', 'number | +3221234*** | —'],
  ['assigned: Cher → —; location: Lobby → Attic', 'assigned | C. | — | location | Lobby | Attic'],
  ['assigned: 3 → 12', 'assigned | 3 | 12'],
  ['routing: Longest idle → Round robin', 'routing | Longest idle | Round robin'],
  ['voice routing: BE Nationaal → BE Noord', 'voice routing | BE Nationaal | BE Noord'],
  ['timeout action: Disconnect → Ann Peeters', 'timeout action | Disconnect | A. P.'],
])('masked, "%s" reads "%s"', (details, words) => {
  setMasking(true);
  expect(wordsOf(detailChips(details, maskMailbox))).toBe(words);
});

// The section picks the mask for the label: a user is cut to initials, a number loses its last
// digits, and a voice route stays readable. The identity goes through a mask of its own, which
// leaves `route:BE Noord` alone.
test('masked, only people and numbers are hidden among the changed objects', () => {
  const changes = [
    change({ label: 'Ann' }),
    change({ section: 'phoneNumbers', identity: '', label: '+3221234567' }),
    change({ section: 'directRouting', identity: 'route:BE Noord', label: 'Voice route BE Noord' }),
  ];
  setMasking(true);
  expect(rowsOf(renderChanges(comparison({ changes })))).toEqual([
    'Added | A. | a***@acme.example | —',
    'Added | +3221234*** | —',
    'Added | Voice route BE Noord | route:BE Noord | —',
  ]);
});

// Both changes carry the same details. Only the section differs, and it decides whether `Hal
// Noord` is treated as a person or as the name of a queue.
test('masked, a new name is hidden where it is that of a person', () => {
  const details = 'name: Hal Noord → Hal Zuid';
  const changes = [
    change({ kind: 'changed', label: 'Hal Zuid', details }),
    change({ section: 'callQueues', kind: 'changed', identity: '', label: 'Hal Zuid', details }),
  ];
  setMasking(true);
  expect(rowsOf(renderChanges(comparison({ changes })))).toEqual([
    'Changed | H. Z. | a***@acme.example | name | H. N. | H. Z.',
    'Changed | Hal Zuid | name | Hal Noord | Hal Zuid',
  ]);
});

test('masked, a name that holds "; " is one value and hidden whole', () => {
  const tenantWith = (name: string) =>
    snapshot({
      callQueues: [queue({ timeoutDestination: name, agents: [agent({ objectId: name, displayName: name })] })],
      phoneNumbers: [phoneNumber({ assignedDisplayName: name })],
    });
  // Both names contain "; ", which also separates the parts of a details text, and the second adds
  // brackets, which also enclose an agent list.
  const [left, came] = ['Maes; Jef', 'Piot (IT); Ann'];
  // The comparison runs before masking is switched on, so the details hold the full names and the
  // hiding is left to `detailChips`.
  const { changes } = compareSnapshots(tenantWith(left), tenantWith(came), 'en');
  setMasking(true, [left, came]);
  // Inside the agent list a no-break space follows the semicolon. The pattern that finds such
  // lists ends them at a bracket followed by "; " with an ordinary space, so the name stays in one
  // piece.
  expect(changes.map(({ details = '' }) => wordsOf(detailChips(details, maskMailbox)))).toEqual([
    'timeout action | M. J. | P. A. | agents 1 → 1 (+P. (I.);\u00a0A.) (−M.;\u00a0J.)',
    'assigned | M. J. | P. A.',
  ]);
});
