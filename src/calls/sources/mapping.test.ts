/*
 * Tests how headers are matched to fields and to kinds of export, against the real profiles and
 * their aliases. A change to the columns or signature of a profile can therefore move the expected
 * mappings, scores and order here.
 */
import { expect, it } from 'vitest';
import { aggregateHeaders } from './aggregates';
import { detectProfiles, guessManualMapping, suggestMapping } from './mapping';
import { PROFILES, profileOf } from './profiles';

it('maps headers in any spelling, by the first alias and the later of two equal headers', () => {
  expect(suggestMapping(['agent  username', 'Leg', 'leg', 'start_time'], profileOf('demo'))).toEqual({
    startTime: 'start_time',
    leg: 'leg',
    agentUsername: 'agent  username',
  });
  expect(suggestMapping(['Duration', 'Duration (seconds)'], PROFILES['tac-direct-routing'])).toEqual({
    durationSec: 'Duration (seconds)',
  });
});

it('ranks kinds by their signature before their score', () => {
  const sharedWithPstn = ['UPN', 'Call type', 'Start time', 'End time', 'Caller ID', 'Operator', 'Call ID'];
  // The call flow export wins with 3 of 17 fields against 7 of 17, because its signature is
  // complete and the other lacks `usageId`.
  expect(detectProfiles([...sharedWithPstn, 'Leg', 'Agent Username'])).toMatchObject([
    { source: 'vaac-call-flow', matched: ['startTime', 'leg', 'agentUsername'], missingSignature: [], score: 3 / 17 },
    { source: 'tac-pstn', missingSignature: ['usageId'], score: 7 / 17 },
    { source: 'tac-direct-routing' },
  ]);
  // Two missing signature fields come before three. The other two kinds tie at three missing and a
  // score of 0, so the stable sort leaves them in their listed order.
  expect(detectProfiles(['Call ID']).map(({ source }) => source)).toEqual([
    'tac-pstn',
    'vaac-call-flow',
    'tac-direct-routing',
  ]);
});

it('knows a Calling Plans export from before it named the operator', () => {
  const older = ['UsageId', 'Call ID', 'Conference ID', 'UPN', 'Caller ID', 'Call Type', 'Start Time', 'Currency'];
  expect(detectProfiles(older)[0]).toMatchObject({ source: 'tac-pstn', missingSignature: [] });
});

it('gives a field or header of an unknown table to the first kind that claims it', () => {
  // 'startDateTime' comes first in the table but stays unmapped, as an earlier profile has already
  // filled `startTime` from 'Start Time'.
  expect(guessManualMapping(['startDateTime', 'Start Time', 'callerNumber', 'id'])).toEqual({
    startTime: 'Start Time',
    rowId: 'id',
    callerNumber: 'callerNumber',
  });
});

it('tells the headers of totals from those of calls', () => {
  const totals = ['Call Count', 'Average Wait Time (seconds)', 'TotalCallCount', 'MM-DD', 'Avg_wait'];
  // 'Averages' and 'Call counts' are near misses, one letter too long for their patterns.
  expect(aggregateHeaders(['Averages', ...totals, 'Call counts', 'Call Duration (seconds)'])).toEqual(totals);
});
