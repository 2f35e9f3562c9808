/*
 * Checks the rows of the circuit on the dashboard: their grouping, filter attributes and
 * positions, and what masking leaves visible. The snapshots build on one attendant with a four-key
 * menu and one queue that times out to voicemail. Several tests switch masking on, and do so after
 * any unmasked rendering they need for comparison.
 */
import { expect, test } from 'vitest';
import { captures, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { account, agent, attendant, flow, option, queue, snapshot } from '../../../../tests/support/records';
import { setMasking } from '../../../markup/masking';
import { circuitRowsHtml } from './circuit';

writeInEnglish();

const phoneNumber = '+3221234567';
/**
 * Each key covers another source of text: a spoken word that differs from the destination, one
 * that equals a person's name, a bare phone number without spoken words, and an automatic choice.
 */
const menuOptions = [
  option({ dtmfResponse: '1', destination: 'Sales', voiceResponses: ['Buy'] }),
  option({ dtmfResponse: '2', destination: 'Bert Claes', voiceResponses: ['Bert Claes'] }),
  option({ dtmfResponse: '3', destination: 'tel:+32470111222' }),
  option({ dtmfResponse: 'auto', action: 'TransferCallToOperator' }),
];
const oneRow = snapshot({
  resourceAccounts: [account({ phoneNumber, associatedType: 'AutoAttendant', associatedId: 'aa-1' })],
  autoAttendants: [
    attendant({
      operator: 'Cleo Maes',
      resourceAccounts: [{ name: 'Front door', upn: '', phoneNumber }],
      defaultCallFlow: flow({ menuOptions }),
    }),
  ],
  callQueues: [
    queue({ agents: [agent()], timeoutSeconds: 60, timeoutAction: 'Voicemail', timeoutDestination: 'Ann Peeters' }),
  ],
});
/**
 * The two added queues are not called by anything, so they form a second group and bring out the
 * group heads and the filter bar.
 */
const threeRows = {
  ...oneRow,
  callQueues: [...oneRow.callQueues, ...['x', 'y'].map((identity) => queue({ identity, name: identity }))],
};

test('a single row has neither group head nor filter bar, and a port for each key', () => {
  const html = circuitRowsHtml(oneRow);
  expect(html).not.toMatch(/rc-group|tx-filter/);
  expect(captures(html, /<span style="left:([\d.]+)%/g)).toEqual(['3.198', '21.617', '37.893', '56.580', '77.945']);
  // The ports lie 50 pixels apart, the pitch of the layout. The first, at 62, equals the menu head
  // of 40 plus half a node height of 44.
  expect(captures(html, /"rc-port" style="top:([\d.]+)px/g)).toEqual(['62.0', '112.0', '162.0', '212.0']);
  expect(wordsOf(html)).toContain('Menu | 4 choices | 1 | Buy | 2 | Bert Claes | 3 | Key 3 | ↻ | Automatic');
});

test('rows stand under the head of their group, flagged for the filter and drawn from their own top', () => {
  const html = circuitRowsHtml(threeRows);
  expect(html).toContain('data-items=".rc-lane"');
  // Stripes follow the number of the row across groups, starting at 1: rows 1 and 3 are odd, and
  // the group head between them does not restart the count.
  expect(captures(html, /class="(rc-group|rc-lane[^"]*)"/g)).toEqual([
    'rc-group',
    'rc-lane odd',
    'rc-group',
    'rc-lane',
    'rc-lane odd',
  ]);
  expect(html).toContain('Not reachable<span>2</span>');
  const rows = html.split('<div class="rc-lane').slice(1);
  expect(rows.map((row) => captures(row, /data-(warn|nonum)/g))).toEqual([[], ['warn', 'nonum'], ['warn', 'nonum']]);
  // The third row lies further down in the circuit, but its blocks must start at 14 from the top
  // of their own row.
  expect(captures(rows[2] ?? '', /top:([\d.]+)px;width/g)).toEqual(['14.0', '14.0']);
});

test('a masked row gives nobody away, not in its search attributes either', () => {
  const personal = /peeters|claes|maes|3221234567|32470111222/gi;
  // Counting 14 matches in the unmasked output first proves that the pattern finds these texts;
  // otherwise the absence checked below would mean nothing.
  expect(circuitRowsHtml(oneRow).match(personal)).toHaveLength(14);
  setMasking(true, ['Bert Claes']);
  const html = circuitRowsHtml(oneRow);
  expect(html).not.toMatch(personal);
  expect(html).toContain('No answer after 1 min → voicemail A. P.');
  expect(captures(html, /data-q="([^"]*)"/g)[0]).toContain('voicemail a. p.');
  // The search attribute for numbers holds them without their last digits, as the masked row shows
  // them. Either order of the two is accepted.
  expect(html).toMatch(/data-d="(3221234 32470111|32470111 3221234)"/);
});

test('a masked key that calls somebody who was not collected does not name them', () => {
  setMasking(true);
  // The destination id matches no record in the snapshot, so the spoken words are the one text
  // left for the key. For a user they are a name and become initials; for a shared voicemail they
  // stay as they are.
  const lost = { destination: '0a1b2c3d-1111-2222-3333-444455556666', voiceResponses: ['Dirk Maes'] };
  const menuOptions = [
    option({ ...lost, dtmfResponse: '1', destinationType: 'User' }),
    option({ ...lost, dtmfResponse: '2', destinationType: 'SharedVoicemail', voiceResponses: ['Leave word'] }),
  ];
  const words = wordsOf(
    circuitRowsHtml(snapshot({ autoAttendants: [attendant({ defaultCallFlow: flow({ menuOptions }) })] })),
  );
  expect(words).toContain('1 | D. M. | 2 | Leave word');
});
