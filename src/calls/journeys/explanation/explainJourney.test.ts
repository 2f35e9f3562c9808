/*
 * Runs whole journeys through the explanation and pins which lines come out and in what order. In
 * the table, a line is flattened to its code and argument values, so `?` marks a value the source
 * lacks and the order of the arguments counts as well. The last test compares full objects,
 * including the fields that the table drops.
 */
import { expect, it } from 'vitest';
import { flowRows, graphRowOf, journeyOf, rowOf, trunkRows } from '../../../../tests/support/calls/journeys';
import type { CallRecord } from '../../dataset/record';
import { explainJourney } from './explainJourney';

// In the second case, legs 3 and 5 leave the gaps 1 to 2 and 4 to 4; bare results are no
// substantive fact, so `insufficient` closes the list. A transfer to self names no unknown target.
// Among the trunk legs, code 503 gives `dr-failed`, a failure without a code only
// `dr-not-connected`, and the leg without a call type reads as inbound.
it.each<[string, CallRecord[], string[]]>([
  [
    'a queue that the attendant does not confirm',
    flowRows({ leg: '1', aaName: 'Main', cqName: 'Sales', cqResult: 'Agent Answered' }),
    [
      'grouping-single',
      'caller-unknown',
      'entered-aa Main aaName',
      'aa-to-cq-unconfirmed',
      'entered-cq Sales cqName',
      'cq-result Agent Answered agent-answered',
      'answered-unknown Agent Answered',
    ],
  ],
  [
    'gaps around bare results',
    flowRows({ leg: '3' }, { leg: '5', aaResult: 'transferred_to_user' }),
    [
      'grouping-identifier conferenceId 2',
      'caller-unknown',
      'missing-leg 1 2',
      'missing-leg 4 4',
      'aa-result transferred_to_user transferred',
      'transfer-target-unknown user',
      'insufficient',
    ],
  ],
  [
    'an attendant that began anew',
    flowRows({ aaName: 'Main', aaResult: 'transferred_to_self' }),
    ['grouping-single', 'caller-unknown', 'entered-aa Main aaName', 'aa-result transferred_to_self transferred'],
  ],
  [
    'trunk legs',
    trunkRows(
      { callerNumber: '+32***', callType: 'dr_in_bot', userUpn: 'aa@x', success: 'Yes' },
      { callType: 'dr_out', success: 'No', finalSipCode: '503' },
      { callType: 'dr_out', userUpn: 'zoe@x', calleeNumber: '+3225550123', success: 'Yes' },
      { success: 'No' },
    ),
    [
      'grouping-correlation 4',
      'caller-masked +32*** callerNumber',
      'dr-inbound +32*** ? aa@x ? dr_in_bot',
      'service-answered aa@x',
      'dr-outbound ? ? ? ? dr_out',
      'dr-failed 503',
      'dr-outbound ? +3225550123 zoe@x ? dr_out',
      'established-no-human +3225550123',
      'dr-inbound ? ? ? ?',
      'dr-not-connected ?',
    ],
  ],
  [
    'a PSTN row, without a word on the caller',
    [
      rowOf('tac-pstn', {
        pstnCallerId: '123',
        userUpn: 'aa@x',
        callType: 'ucap_out',
        operator: 'Microsoft',
        durationSec: '9',
      }),
    ],
    [
      'grouping-single',
      'pstn-row 123 ? aa@x ucap_out',
      'pstn-operator Microsoft CallingPlan',
      'established-no-human ?',
    ],
  ],
  [
    'a session',
    [graphRowOf([{ kind: 'user', id: 'u1', display: 'Ann' }])],
    ['grouping-call-record 1', 'caller-known Ann rowId', 'session-telemetry Ann ?'],
  ],
])('explains %s', (_, records, expected) => {
  const lines = explainJourney(journeyOf(records));
  // Empty arguments at the end, such as a missing phrase, leave spaces that `trim` removes.
  expect(lines.map(({ code, args }) => [code, ...Object.values(args)].join(' ').trim())).toEqual(expected);
});

it('names the source row on the lines about a leg only', () => {
  const records = flowRows({ leg: '1', agentUsername: 'ann', talkTimeSec: '12' });
  // The grouping line is cut off. Strict equality rejects a `legIndex` that is present but
  // undefined, so lines about the whole journey must not carry the field.
  expect(explainJourney({ ...journeyOf(records), provisional: true }).slice(1)).toStrictEqual([
    { code: 'caller-unknown', args: {}, evidence: 'unknown' },
    {
      code: 'answered-by',
      args: { who: 'ann', talk: 12 },
      evidence: 'observed',
      legIndex: 1,
      recordId: records[0]?.id,
    },
    { code: 'provisional', args: {}, evidence: 'observed' },
  ]);
});
