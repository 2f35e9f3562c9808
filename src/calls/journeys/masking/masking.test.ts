/*
 * Checks the masking rules from single texts up to whole journeys, their explanations and the
 * comparison with the configuration. The tests look from both sides: personal texts must disappear
 * everywhere, and texts that name nobody must survive. Most build a journey from rows, mask it and
 * inspect the result.
 */
import { expect, it } from 'vitest';
import { flowRows, graphRowOf, journeyOf, rowOf, trunkRows } from '../../../../tests/support/calls/journeys';
import { attendant, flow, option, queue, snapshot } from '../../../../tests/support/records';
import type { CallRecord } from '../../dataset/record';
import { compareWithConfig } from '../explanation/crossCheck';
import { explainJourney } from '../explanation/explainJourney';
import type { PartyKind } from '../legs/record';
import { maskCrossCheck } from './maskCrossCheck';
import { maskIdentityValue } from './maskIdentity';
import { maskJourney } from './maskJourney';
import { maskValues } from './maskValues';

const GUID = '11111111-2222-3333-4444-555555555555';
const NUMBER = '+3225550123';

// "123456" loses its last three digits, while "12345" is too short to lose any. A number that
// already has stars stays as it is, and a SIP address is masked as an address because of its "@".
it.each<[PartyKind, value: string, display: string | undefined, masked: string]>([
  ['phone', '123456', undefined, '123***'],
  ['phone', '12345', undefined, '12345'],
  ['phone', '+32***0123', undefined, '+32***0123'],
  ['phone', 'sip:+3225550123@x', undefined, 's***@x'],
  ['user', 'anna@x', 'front.desk_team-two  b', 'F. D. T. T. B.'],
  ['user', 'anna@x', '---', '—'],
  ['user', 'anna@x@rest', undefined, 'a***@x'],
  ['user', 'Anna de Wit', undefined, 'A. D. W.'],
  ['user', '+32 2 555 01 23', undefined, '+32 2 555 01***'],
  ['user', GUID, undefined, GUID],
  ['agentUsername', 'agent7', undefined, 'a***'],
  ['resourceAccount', 'aa@x', 'Main line', 'Main line'],
  ['unknown', 'call-12345', undefined, 'call-12***'],
  ['unknown', 'anonymous', undefined, 'anonymous'],
])('shows the %s %s (%s) as %s', (kind, value, display, masked) => {
  const party = {
    kind,
    value,
    display,
    sourceMasked: false,
    e164: false,
    field: 'rowId',
    evidence: 'observed',
  } as const;
  // With masking off, the display name is shown if there is one, otherwise the value.
  expect([maskIdentityValue(party, true), maskIdentityValue(party, false)]).toEqual([masked, display ?? value]);
});

// The rows reach the same person or number by different routes: with an extension, as a SIP
// address, by name alone, or by an id with a name. Each must end in the same masked form in the
// route.
it.each<[string, CallRecord[], labels: string[]]>([
  [
    'a trunk call',
    trunkRows({
      callerNumber: NUMBER,
      calleeNumber: NUMBER,
      sbcFqdn: 'sbc.x',
      userUpn: 'piot@x',
      userDisplayName: 'Anna Piot',
      success: 'Yes',
    }),
    ['+3225550***', 'sbc.x', 'A. P.'],
  ],
  [
    'a trunk call with more than plain numbers',
    trunkRows({
      callerNumber: `${NUMBER};ext=1234`,
      calleeNumber: `sip:${NUMBER}@x`,
      userDisplayName: 'Anna',
      success: 'Yes',
    }),
    ['+3225550***', 'A.'],
  ],
  [
    'a user known by name only',
    [
      rowOf('tac-pstn', {
        pstnCallerId: NUMBER,
        pstnDestinationNumber: NUMBER,
        userDisplayName: 'Anna Piot',
        durationSec: '5',
      }),
    ],
    ['A. P.', '+3225550***'],
  ],
  [
    'a queue call',
    [rowOf('manual', { callerNumber: NUMBER, cqName: 'Sales', cqResourceAccount: 'piot@x', agentUsername: 'anna' })],
    ['+3225550***', 'Sales', 'a***'],
  ],
  [
    'sessions',
    [
      graphRowOf(
        [
          { kind: 'user', display: 'Anna' },
          { kind: 'user', id: GUID, display: 'Bo Piot' },
        ],
        [{ kind: 'phone', id: NUMBER }],
      ),
    ],
    ['A.', 'B. P.', '+3225550***'],
  ],
])('leaves no name or number in the journey and explanation of %s', (_, records, labels) => {
  const journey = journeyOf(records);
  // Taken before masking, so that the last comparison also fails if masking changed the original
  // journey.
  const before = structuredClone(journey);
  const masked = maskJourney(journey, true);
  const values = records.map((record) => maskValues(record.values, true));
  // Searches the whole output at once, so a name left in a forgotten field is found too. The
  // pattern holds the last seven digits of the number, which "+3225550***" no longer contains.
  expect(JSON.stringify([masked, explainJourney(masked), values])).not.toMatch(/anna|piot|5550123/i);
  // Guards the other side: labels must stay useful and in order, and not simply vanish.
  expect(masked.route.nodes.map(({ label }) => label)).toEqual(labels);
  expect(maskJourney(journey, false)).toStrictEqual(before);
});

it('keeps what is not personal', () => {
  const journey = journeyOf([graphRowOf([{ kind: 'user', id: GUID }])]);
  expect(explainJourney(maskJourney(journey, true))).toEqual(explainJourney(journey));
  const kept = { cqResult: 'Timed Out', sbcFqdn: 'sbc.x', startTime: '20260310' };
  // The start time has eight digits, like a number, but its column has no rule, so it stays.
  expect(maskValues({ ...kept, userObjectId: GUID }, true)).toStrictEqual({ ...kept, userObjectId: '•' });
});

it('masks the people and numbers of configured exits, and leaves attendants, queues and the operator', () => {
  // One exit for each way of writing a target. "Sales" is a queue in this snapshot and keeps its
  // name, while "Anna" looks just the same but matches nothing and is masked.
  const destinations = ['Sales', 'Operator', 'Anna Piot', 'Anna', 'anna@x', `tel:${NUMBER}`, GUID];
  const menuOptions = destinations.map((destination) => option({ destination }));
  const tenant = snapshot({
    autoAttendants: [attendant({ name: 'Main', operator: 'Main', defaultCallFlow: flow({ menuOptions }) })],
    callQueues: [queue({ identity: 'CQ-1', name: 'Sales' })],
  });
  const journey = journeyOf(flowRows({ aaName: 'Main' }, { cqResourceAccount: 'old@x' }, { aaName: 'Main' }), tenant);
  const { signals, hints } = maskCrossCheck(compareWithConfig(journey, tenant), tenant, true);
  // The exit given as a GUID arrives as "party", a general word that must not be shortened like a
  // name. The last entry comes from the attendant's operator, which is "Main" itself.
  expect(hints.map(({ to }) => to)).toEqual([
    'Sales',
    'Operator',
    'A. P.',
    'A.',
    'a***@x',
    '+3225550***',
    'party',
    'Main',
  ]);
  // An account that the configuration lacks is named by its address, so the signal has to be
  // masked as well as the hints.
  expect(signals).toContainEqual({ code: 'app-not-in-config', args: { name: 'o***@x' } });
});
