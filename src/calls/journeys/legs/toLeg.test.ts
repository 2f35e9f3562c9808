/*
 * Checks how rows of the various sources become legs through `toLeg`, and how the sessions of a
 * Graph record become several legs through `sessionLegs`. Each test builds a record from a few
 * cells and compares the parts of the leg that those cells decide. The tables cover the limits:
 * delays, zero and unreadable times, and columns that contradict each other.
 */
import { describe, expect, it } from 'vitest';
import { at, callRecord, importRun } from '../../../../tests/support/calls/callRecords';
import { emptyConfigIndex } from '../configIndex';
import { sessionLegs } from './sessionLegs';
import { toLeg } from './toLeg';

describe('a call-flow row', () => {
  it('names the agent who answered, whatever the queue says', () => {
    const values = {
      leg: '2',
      cqResult: 'Abandoned',
      cqFinalAction: 'voicemail',
      agentUsername: 'an',
      talkTimeSec: '0',
    };
    // The agent's name proves an answer even beside "Abandoned" and a talk time of 0. The final
    // action "voicemail" leaves no trace, because the queue result already gave an outcome.
    expect(toLeg(callRecord('vaac-call-flow', values))).toMatchObject({
      outcomes: [{ cls: 'abandoned', field: 'cqResult', scope: 'cq' }],
      durations: [{ kind: 'talk-time', seconds: 0 }],
      answers: [{ kind: 'human', who: { value: 'an' }, legIndex: 2, atUtc: at('10:00'), basis: 'agent-username' }],
    });
  });

  it('proves a person without a name, and misses only what was mapped and reached', () => {
    const run = importRun({ mapping: { aaResult: 'A', cqResult: 'Q', agentUsername: 'U' } });
    const leg = toLeg(callRecord('demo', { cqName: 'Sales', cqResult: 'Agent Answered' }), run);
    // The strict comparison also fails on keys that hold `undefined`, so `who` and `atUtc` must be
    // really absent when no agent is named.
    expect(leg.answers).toStrictEqual([{ kind: 'human', evidence: 'observed', basis: 'cq-result-answered' }]);
    expect(leg.missing).toEqual(['agentUsername']);
  });

  it('falls back on the final action of the queue', () => {
    const { outcomes } = toLeg(callRecord('vaac-call-flow', { cqFinalAction: 'Forward' }));
    expect(outcomes).toMatchObject([{ cls: 'transferred', raw: 'Forward', field: 'cqFinalAction' }]);
  });
});

// The limit itself still counts: an import at 16:00 is provisional, one a second later is not.
// Without a run, the anchor of 11:00 decides. A manual row is not provisional even when imported
// at 10:00.
it.each([
  ['vaac-call-flow', importRun({ importedAt: at('16:00') }), true],
  ['vaac-call-flow', importRun({ importedAt: at('16:00:01') }), false],
  ['vaac-call-flow', importRun({ extractedAt: at('12:00') }), true],
  ['vaac-call-flow', undefined, true],
  ['manual', importRun({ importedAt: at('10:00') }), false],
] as const)('marks a leg within the delay of its source as provisional (%#)', (source, run, provisional) => {
  expect(toLeg(callRecord(source), run, undefined, Date.parse(at('11:00'))).provisional).toBe(provisional);
});

it('reads a Direct Routing row of a resource account, and leaves out what the row lacks', () => {
  const config = emptyConfigIndex();
  // The key is in lower case while the row says "Main", so the match must not depend on case.
  config.byKey.set('main', { kind: 'aa', identity: 'AA-1' });
  const values = { callType: 'dr_in_bot', userDisplayName: 'Main', success: 'Yes', correlationId: 'X' };
  const locator = { file: 'usage.zip', entry: 'dr.csv', row: 7 };
  const leg = toLeg(callRecord('tac-direct-routing', values, { locator }), undefined, config);
  expect(leg).toMatchObject({
    kind: 'direct-routing',
    direction: 'inbound',
    party: { kind: 'resourceAccount', value: 'Main', display: 'Main', field: 'userDisplayName' },
    voiceApps: [{ kind: 'resourceAccount', field: 'userDisplayName', configRef: 'AA-1' }],
    answers: [{ kind: 'service', basis: 'bot-leg-success' }],
    ids: [
      { type: 'drCorrelationId', value: 'X' },
      { type: 'sourceRow', value: 'dr.csv#7' },
    ],
  });
  // `toEqual` passes over the `undefined` fields that JSON drops. It would still fail on a value
  // that JSON changes, such as a Date, or an `undefined` inside an array.
  expect(leg).toEqual(JSON.parse(JSON.stringify(leg)));
});

// `toMatchObject` compares arrays by length too, so an empty array here demands that nothing was
// recorded. That separates "0", which has an outcome, from "n/a", which has none.
it.each([
  [
    { durationSec: '0', durationSource: 'Operator', operator: 'Proxitel' },
    {
      durations: [{ seconds: 0, suppliedBy: 'operator' }],
      outcomes: [{ cls: 'not-connected', raw: '0' }],
      answers: [],
      connectivity: { value: 'OperatorConnect' },
    },
  ],
  [
    { durationSec: '12,5', operator: 'microsoft' },
    {
      outcomes: [{ cls: 'connected', raw: '12.5' }],
      answers: [{ kind: 'established', basis: 'pstn-connected' }],
      connectivity: { value: 'CallingPlan' },
    },
  ],
  [{ durationSec: 'n/a' }, { durations: [], outcomes: [], answers: [] }],
])('judges a PSTN row by its connected time: %o', (values, leg) => {
  expect(toLeg(callRecord('tac-pstn', values))).toMatchObject(leg);
});

// In the first row the queue's "Timed Out" wins over success "no", which still reaches
// `technical`. In the second, success "ja" supplies the outcome because no queue or attendant
// result exists, and the talk time stays ahead of the telephony duration.
it.each([
  [
    { sbcFqdn: 'sbc.acme.be', cqResult: 'Timed Out', success: 'no', callerNumber: '+32 2 555' },
    {
      kind: 'direct-routing',
      outcomes: [{ cls: 'timeout' }],
      technical: { success: false },
      from: { value: '+322555' },
    },
  ],
  [
    { success: 'ja', connectivity: 'ACS Call', durationSec: '5', talkTimeSec: '3' },
    {
      kind: 'voice-app',
      outcomes: [{ cls: 'connected', scope: 'leg' }],
      connectivity: { value: 'Web', raw: 'ACS Call' },
      durations: [{ kind: 'talk-time' }, { kind: 'invite-to-end' }],
    },
  ],
])('reads both kinds of column in a row mapped by hand: %o', (values, leg) => {
  expect(toLeg(callRecord('manual', values))).toMatchObject(leg);
});

it('makes a leg of each Graph session, also of two with one id, and numbers them by start', () => {
  const session = { id: 's', segmentCount: 1 };
  const sessions = [
    { ...session, endUtc: at('10:05'), callee: { kind: 'unknown' } as const },
    { ...session, startUtc: at('10:01'), endUtc: at('10:02:30'), caller: { kind: 'user', display: 'An' } as const },
    { ...session, startUtc: at('10:00') },
  ];
  const record = callRecord('graph-call-record', { rowId: 'G' }, { id: 'r', graph: { participants: [], sessions } });
  // Ids follow the place in the list, while `index` follows the start: 10:00 is 1, 10:01 is 2, and
  // the session without a start comes last. That one still shows 10:00 as its start, but gets no
  // duration although it has an end.
  expect(sessionLegs(record)).toMatchObject([
    { id: 'r:s0', index: 3, startUtc: at('10:00'), to: { value: '?' }, durations: [] },
    { id: 'r:s1', kind: 'media-session', index: 2, from: { value: 'An' }, durations: [{ seconds: 90 }] },
    { id: 'r:s2', index: 1 },
  ]);
  // Without Graph data the record gives a single leg under its own id, with no session suffix.
  expect(sessionLegs({ ...record, graph: undefined })).toMatchObject([{ id: 'r', kind: 'media-session' }]);
});
