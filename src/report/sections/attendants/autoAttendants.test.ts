/*
 * Checks the attendant section as a reader would see it: HTML is rendered from small records,
 * reduced to its words and compared with text joined by " | ". Most tests go through a helper that
 * adds one queue and a second attendant, so that the menu keys have something to lead to. The
 * tests cover the path of a call, masking, escaping, the extra lane for the default flow,
 * collector errors and the order of holidays. Where words are not enough, the lane classes are
 * read from the markup.
 */
import { expect, test } from 'vitest';
import { captures, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { attendant, flow, option, queue, snapshot } from '../../../../tests/support/records';
import { setMasking } from '../../../markup/masking';
import type { AutoAttendant } from '../../../snapshot/record';
import { renderAutoAttendants } from './autoAttendants';
import { holidayTiles } from './holidayTiles';

writeInEnglish();

const businessHours = [{ day: 'Monday', ranges: ['08:00–17:00'] }];
const transfer = (destination: string) => flow({ menuOptions: [option({ destination })] });

/**
 * The set of new identities holds 'aa-1', which is what puts "New" on the first card. The queue's
 * timeout supplies "No answer after 30 s → Ann Peeters", and the attendant "Night" makes key 2
 * resolve to another menu.
 */
function section(subject: AutoAttendant): string {
  const callQueues = [queue({ timeoutSeconds: 30, timeoutAction: 'Forward', timeoutDestination: 'Ann Peeters' })];
  const autoAttendants = [subject, attendant({ identity: 'aa-2', name: 'Night' })];
  return renderAutoAttendants({ ...snapshot(), autoAttendants, callQueues }, new Set(['aa-1']));
}

/**
 * The lookahead keeps each <article tag with its card. Item 0 is the markup before the first card,
 * so item 1 is the card of the subject.
 */
const firstCard = (subject: AutoAttendant) => section(subject).split(/(?=<article)/)[1] ?? '';

/**
 * The four keys lead to four kinds of destination: a queue, another attendant, a person and the
 * operator. The after-hours flow adds an outside number that is reached without a key.
 */
const reception = attendant({
  operator: 'Cleo Maes',
  enableVoiceResponse: false,
  businessHours,
  resourceAccounts: [{ name: 'Front door', upn: '', phoneNumber: 'tel:+3221234567' }],
  businessHoursCallFlow: flow({
    greeting: 'Welcome',
    menuOptions: [
      option({ dtmfResponse: '1', destination: 'Sales', voiceResponses: ['Buy'] }),
      option({ dtmfResponse: '2', destination: 'Night' }),
      option({ dtmfResponse: '3', destination: 'Bert Claes' }),
      option({ dtmfResponse: '0', action: 'TransferCallToOperator' }),
    ],
  }),
  afterHoursCallFlow: transfer('+32470111222'),
});

test('a card follows the call through each period and ends with the settings', () => {
  // Only the part after the diagram's title is compared. Monday from 08:00 to 17:00 gives the "9h
  // per week".
  expect(wordsOf(firstCard(reception)).split('What happens when someone calls? | ')[1]).toBe(
    [
      '+3221234567 | Main menu | When is the call made?',
      'During business hours | Mon · 9h per week | “Welcome”',
      '1 | Buy | Sales | Nobody in this queue | No answer after 30 s → Ann Peeters',
      '2 | Key 2 | Night | Another menu | 3 | Key 3 | Bert Claes | Person | 0 | Key 0 | Operator | Cleo Maes',
      'Outside business hours | All other times | ↻ | Connect straight away | +32470111222 | External number',
      'Settings | Dial-in number | Front door · | +3221234567 | Language | — | Time zone | — | Voice | —',
      'Operator | Cleo Maes | Speech recognition | Off | Dial scope | —',
    ].join(' | '),
  );
});

test('a caller who hears a message and is hung up on is not connected', () => {
  const defaultCallFlow = flow({ greeting: 'Closed', menuOptions: [option({ action: 'DisconnectCall' })] });
  expect(wordsOf(firstCard(attendant({ defaultCallFlow })))).toContain('“Closed” | ↻ | Automatic | Call ends');
});

test('a masked card keeps no name or number', () => {
  setMasking(true);
  // For the numbers only the last digits are searched, so masking may leave the leading ones
  // readable. The whole section is checked, not just the first card.
  expect(section(reception)).not.toMatch(/Peeters|Claes|Maes|1234567|111222/);
});

test('a masked card says in full that its operator is unknown', () => {
  setMasking(true);
  const words = wordsOf(firstCard(attendant({ operator: '0a1b2c3d-1111-2222-3333-444455556666' })));
  expect(words).toContain('Operator | unknown destination');
});

test('an account without a number names the card, but is no way in', () => {
  const resourceAccounts = [{ name: 'Front door', upn: '' }];
  // The name doubles as a test of escaping: its tags must arrive as entities both in the card's
  // head and in the diagram.
  const words = wordsOf(firstCard(attendant({ name: '</script><b>x', resourceAccounts })));
  expect(words).toMatch(/^AA \| &lt;\/script&gt;&lt;b&gt;x \| New \| Front door/);
  expect(words).toContain('No dial-in number | &lt;/script&gt;&lt;b&gt;x');
  expect(words).toContain('No business hours set | Not configured | Settings');
});

test('the default flow gets a lane of its own only when no period uses it', () => {
  const lanes = (html: string) => captures(html, /cfp-lane t-(\w+)/g);
  // transfer('Dirk') makes a fresh record that no period refers to, hence the third lane. Once the
  // business hours flow is taken away below, the open period falls back on that record and the
  // extra lane goes.
  const unused = { ...reception, defaultCallFlow: transfer('Dirk') };
  expect(lanes(firstCard(unused))).toEqual(['open', 'closed', 'default']);
  expect(wordsOf(firstCard(unused))).toContain('Default call flow | ↻ | Connect straight away | Dirk');
  expect(lanes(firstCard({ ...unused, businessHoursCallFlow: undefined }))).toEqual(['open', 'closed']);
});

test('a failed collector is not shown as a tenant without attendants', () => {
  const words = (errors = {}) => wordsOf(renderAutoAttendants(snapshot({ errors }), new Set()));
  // A failure in collecting holidays leaves the usual empty note in place; only an error under
  // autoAttendants replaces the section's content.
  expect(words({ autoAttendantHolidays: 'Timed out' })).toMatch(/No auto attendants found.$/);
  expect(words({ autoAttendants: 'Access denied' })).toMatch(/data not available \| Access denied$/);
});

test('holidays stand in order of date, past as seen from the snapshot', () => {
  // Spring ends at the start of 4 March, so its last day is the 3rd and it counts 4 days; on 2
  // March it is not past. Christmas starts and ends on one date and still counts 1 day. New Year
  // has no end, so no number of days is shown.
  const holidays = [
    { name: 'Christmas', startDate: '2026-12-25', endDate: '2026-12-25' },
    { name: 'Spring', startDate: '28/02/2026', endDate: '04/03/2026' },
    { name: 'New Year', startDate: '2026-01-01' },
    { name: 'Some day', startDate: 'soon' },
  ];
  // The pattern matches the class "hd" alone or followed by another class, but not "hd-grid" or
  // "hd-leaf". The first piece is the grid's opening tag and is cut off.
  const tiles = holidayTiles(attendant({ holidays }), '2026-03-02T09:00:00Z').split(/(?=<div class="hd[ "])/);
  expect(tiles.slice(1).map(wordsOf)).toEqual([
    'Some day | soon',
    'Jan | 1 | New Year | 1 Jan 2026 | Past',
    'Feb | 28 | Spring | 28 Feb 2026 → 3 Mar 2026 | 4 days',
    'Dec | 25 | Christmas | 25 Dec 2026 | 1 day',
  ]);
});
