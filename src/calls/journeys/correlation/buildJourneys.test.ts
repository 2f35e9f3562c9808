/*
 * Runs small made-up data sets through buildJourneys and checks which legs end up together, what
 * outcome and flags they give, and how journeys are ordered. The helpers give rows of one kind the
 * same call identifier by default, so rows group unless a case overrides it. The tables then state
 * the expected result as short text, one entry for each journey.
 */
import { describe, expect, it } from 'vitest';
import { at, callDataset, callRecord, importRun } from '../../../../tests/support/calls/callRecords';
import type { CallRecord, RecordValues } from '../../dataset/record';
import { hash53 } from '../hash53';
import { buildJourneys } from './buildJourneys';

const build = (records: CallRecord[]) => buildJourneys(callDataset(records));
/**
 * Rows made here share call id "C", so two of them are one call; a case passes conferenceId as
 * undefined to take the id away.
 */
const flow = (values: RecordValues, fields?: Partial<CallRecord>) =>
  callRecord('vaac-call-flow', { conferenceId: 'C', ...values }, fields);
/**
 * Without a call id, only start time, leg number and run are left to group by.
 */
const unlinked = (leg?: string, runId = 'run') => callRecord('vaac-call-flow', { leg }, { runId });
const trunk = (values: RecordValues, fields?: Partial<CallRecord>) =>
  callRecord('tac-direct-routing', { correlationId: 'X', callerNumber: '+3225550100', ...values }, fields);
/**
 * Swaps the source and keeps all else, so a row can pose as another export's copy, as mapped by
 * hand, or as a row whose source has no profile.
 */
const from = (source: CallRecord['source'], record: CallRecord) => ({ ...record, source });
const during = (start: string, end: string) => ({ times: { start: at(start), end: at(end) } });
/**
 * The code decides the class: 486 leaves the call not connected, while 503 is a technical failure.
 */
const refused = (finalSipCode: string) => trunk({ success: 'No', finalSipCode });

describe('grouping', () => {
  // Expected texts read as leg count, basis, evidence and, where it applies, "ambiguous".
  const single = '1 single-record observed';
  const ambiguous = `${single} ambiguous`;

  // In the case that links two earlier calls, the third row has no correlation id of its own but
  // names "x" and "Y", which joins all three rows in one set. In the case with differing
  // directions, the two rows have different leg keys, so neither is dropped as a copy and both
  // legs stay.
  it.each([
    ['one call id in any case', [flow({}), flow({ conferenceId: 'c' })], ['2 call-identifier correlated']],
    ['a call id mapped by hand', [from('manual', flow({})), flow({})], ['2 call-identifier inferred']],
    ['one text as two types of id', [flow({}), flow({ conferenceId: undefined, dialogId: 'C' })], [single, single]],
    ['one start time', [unlinked('1'), unlinked('2')], ['2 start-time inferred']],
    ['a repeated leg number', [unlinked('1'), unlinked('1')], [ambiguous, ambiguous]],
    ['a missing leg number', [unlinked('1'), unlinked()], [ambiguous, ambiguous]],
    ['one start time in two runs', [unlinked('1'), unlinked('2', 'other')], [single, single]],
    ['like rows of one export', [trunk({}), trunk({ correlationId: 'x' })], ['2 dr-correlation-id correlated']],
    [
      'exports that differ on the direction',
      [trunk({ callType: 'dr_in' }), from('graph-direct-routing', trunk({ callType: 'ByotOut' }))],
      ['2 dr-correlation-id correlated'],
    ],
    [
      'a row that links two earlier calls',
      [
        trunk({}),
        trunk({ correlationId: 'Y' }),
        trunk({ correlationId: undefined, sharedCorrelationId: 'x', transferCorrelationId: 'Y' }),
      ],
      ['3 dr-shared-correlation-id correlated'],
    ],
    [
      'a correlation id mapped by hand',
      [trunk({}), callRecord('manual', { correlationId: 'X' })],
      ['2 dr-correlation-id inferred'],
    ],
    ['no correlation id', [trunk({ correlationId: undefined }), trunk({ correlationId: undefined })], [single, single]],
    ['two families', [flow({}), from('tac-pstn', flow({}))], [single, single]],
    ['a source from a damaged file', [from('fax' as 'demo', flow({})), flow({})], [single]],
  ])('%s', (_, records, groups) => {
    const found = build(records).map(({ legs, grouping: { basis, evidence, ambiguous } }) =>
      `${legs.length} ${basis} ${evidence} ${ambiguous ? 'ambiguous' : ''}`.trim(),
    );
    // Where a case expects two journeys their texts are equal, so the order that the hashed ids
    // give does not matter.
    expect(found).toEqual(groups);
  });

  it('takes rows without call id as one export has them, whichever brought each first', () => {
    const runs = [importRun({ id: 'old', importedAt: at('11:00') }), importRun({ id: 'new', importedAt: at('23:00') })];
    const groupsOf = (...records: CallRecord[]) =>
      buildJourneys(callDataset(records, runs)).map(({ legs, provisional }) => [
        legs.map(({ id }) => id).sort(),
        provisional,
      ]);
    // First brought by the old run and listed again by the new one, so it counts as a row of both.
    const kept = { ...unlinked('1', 'old'), alsoIn: { new: 7 } };
    const [before, after] = [unlinked('2', 'old'), unlinked('2', 'new')];
    // The two rows have different runs of origin, yet the new export holds both, so they form one
    // journey. It is not provisional, because the row from 11:00 is judged by the export of 23:00.
    expect(groupsOf(kept, after)).toEqual([[[kept.id, after.id].sort(), false]]);
    const changed = groupsOf(kept, before, after);
    expect(changed).toHaveLength(2);
    // Both journeys start at the same time, so their order hangs on hashed ids and the test looks
    // for each one anywhere in the list.
    expect(changed).toContainEqual([[kept.id, after.id].sort(), false]);
    expect(changed).toContainEqual([[before.id], true]);
  });

  it('keeps one leg of a row that two exports list, and names both', () => {
    // The call types differ only in case and give the same leg key. Neither row is further along
    // than the other, so the stable sort keeps the first as the leg, and the second leaves only
    // its source. With one leg left the basis is single-record, but the correlation id is still
    // reported.
    const first = trunk({ callType: 'dr_in' });
    expect(build([first, from('graph-direct-routing', trunk({ callType: 'DR_IN' }))])).toMatchObject([
      {
        legs: [{ id: first.id }],
        grouping: { basis: 'single-record', idType: 'drCorrelationId', value: 'X' },
        sources: ['tac-direct-routing', 'graph-direct-routing'],
      },
    ]);
  });
});

// In the queue case the legs sort as 1, 2, 3. Leg 3 has no result, so leg 2 decides, and there the
// queue's "Timed Out" goes before the attendant's transfer. In the retry case a connected leg
// outranks the 503 of the other.
it.each([
  [
    'an answer on an earlier leg',
    [flow({ leg: '1', agentUsername: 'an' }), flow({ leg: '2', aaResult: 'Transferred (CQ)' })],
    { cls: 'agent-answered', scope: 'cq' },
  ],
  [
    'the queue of the last leg with a result',
    [
      flow({ leg: '2', aaResult: 'transferred_to_cq', cqResult: 'Timed Out' }),
      flow({ leg: '1', cqResult: 'Overflowed' }),
      flow({ leg: '3' }),
    ],
    { cls: 'timeout', raw: 'Timed Out', scope: 'cq' },
  ],
  ['a busy line', [refused('486')], { cls: 'not-connected', raw: 'No', scope: 'leg' }],
  ['the leg that really failed', [refused('486'), refused('503')], { cls: 'failed', raw: '503', scope: 'leg' }],
  [
    'a retry that connects',
    [refused('503'), trunk({ success: 'Yes' })],
    { cls: 'connected', raw: 'Yes', scope: 'leg' },
  ],
  ['no result', [flow({})], { cls: 'unknown', evidence: 'unknown' }],
])('takes the outcome from %s', (_, records, outcome) => {
  // The strict comparison also counts keys that hold undefined, so an answered or unknown outcome
  // must have no raw key at all.
  expect(build(records).map((journey) => journey.outcome)).toStrictEqual([{ evidence: 'observed', ...outcome }]);
});

// Leg numbers are checked from 1: legs 2 and 3 lack the first, and legs 3 and 1 sort to 1 and 3
// with a gap of two. A leg without a number sorts last and opens no gap. For overlap, 10:01 falls
// before the other leg's end at 10:02, while a start at exactly 10:02 does not.
it.each([
  [[flow({ leg: '2' }), flow({ leg: '3' })], 'missing-leg caller-unknown'],
  [[flow({ leg: '3' }), flow({ leg: '1' })], 'missing-leg caller-unknown'],
  [[flow({}), flow({ leg: '1' }), flow({ leg: '2' })], 'caller-unknown'],
  [
    [flow({ cqResult: 'Agent Answered', aaResult: 'service_declined' })],
    'unknown-agent technical-failure caller-unknown',
  ],
  [[trunk({ callType: 'dr_in_bot', userUpn: '0a1b2c3d-0000-4000-8000-00000000abcd' })], 'unknown-voice-app'],
  [[refused('503'), trunk({ success: 'Yes' })], 'no-human-proof technical-failure'],
  [[trunk({}, during('10:01', '10:03')), trunk({}, during('10:00', '10:02'))], 'concurrent-legs'],
  [[trunk({}, during('10:00', '10:02')), trunk({}, during('10:02', '10:03'))], ''],
  [[trunk({ callerNumber: '+32255501**' })], 'caller-masked'],
  [[callRecord('tac-pstn', { pstnCallerId: '+3225550100' })], 'pstn-roles-ambiguous'],
])('flags journey %#', (records, flags) => {
  // Flags are compared in their listed order, and a journey without flags gives an empty text.
  expect(build(records).map((journey) => journey.flags.join(' '))).toEqual([flags]);
});

it('assembles a journey from its legs in time order, under an id that the order does not touch', () => {
  const bot = { callType: 'dr_in_bot', userUpn: 'main@acme.be' };
  // Leg b comes first although it is listed second, because its invite at 10:00 counts before its
  // start at 10:02. Leg a has no end, so its failure at 10:09 closes the journey. Both legs name
  // the same app, which is listed once.
  const records = [
    trunk({ ...bot, callerNumber: '111' }, { id: 'a', times: { start: at('10:01'), failure: at('10:09') } }),
    trunk({ ...bot, calleeNumber: '222' }, { id: 'b', times: { start: at('10:02'), invite: at('10:00') } }),
  ];
  expect(buildJourneys(callDataset(records, [importRun({ demo: true, importedAt: at('12:00') })]))).toMatchObject([
    {
      id: `j${hash53('a|b')}`,
      legs: [{ id: 'b' }, { id: 'a' }],
      startUtc: at('10:00'),
      endUtc: at('10:09'),
      caller: { value: '+3225550100' },
      dialed: { value: '222' },
      voiceApps: [{ resourceAccount: 'main@acme.be' }],
      flags: ['provisional'],
      demo: true,
    },
  ]);
});

it('names the caller of a call that is forwarded in the second in which it comes in', () => {
  const cameIn = trunk({ callType: 'dr_in', callerNumber: '+32470000001', calleeNumber: '+3225550100' });
  const wentOut = trunk({ callType: 'dr_out_user_forwarding', calleeNumber: '+32470000002' });
  // Both rows start at the same time, so only the direction can put the incoming leg first; each
  // import order is tried to show that the tie is not left to chance.
  for (const records of [
    [cameIn, wentOut],
    [wentOut, cameIn],
  ])
    expect(build(records)).toMatchObject([{ caller: { value: '+32470000001' }, dialed: { value: '+3225550100' } }]);
});

it('orders journeys by start and then by id, whatever the order of the records', () => {
  // The Graph record has no sessions and so no start, which sorts before every time. The two PSTN
  // rows tie at 10:00 and fall back on their ids.
  const records = [
    callRecord('tac-pstn'),
    callRecord('tac-pstn'),
    flow({}, during('09:00', '11:00')),
    callRecord('graph-call-record', {}, { graph: { participants: [], sessions: [] } }),
  ];
  const journeys = build(records);
  expect(journeys.map(({ startUtc }) => startUtc)).toEqual([undefined, at('09:00'), at('10:00'), at('10:00')]);
  expect(build(records.toReversed())).toEqual(journeys);
});
