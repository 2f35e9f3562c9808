/*
 * Checks which journeys name each other as possible second views of one call: by resource account
 * and time, by an equal start within one run, and with so many calls that the lists are cut. In
 * all three cases a link must appear on both journeys.
 */
import { expect, it } from 'vitest';
import { journeysOf, rowOf } from '../../../../tests/support/calls/journeys';

it('links the calls to its accounts within three minutes, both ways, once, in the order of import', () => {
  const toAccount = (seconds: number, userUpn = 'MAIN-aa@other') =>
    rowOf('tac-pstn', { callType: 'ucap_in', userUpn }, seconds);
  // Offsets are rounded to whole seconds before they are compared with 180: 180.5 becomes 181 and
  // drops out, -180.5 becomes -180 and stays, -180.6 becomes -181 and drops out.
  const journeys = journeysOf([
    ...[180, -180.6, 0, 180.5, -180.5].map((seconds) => toAccount(seconds)),
    toAccount(5, 'sales@x'),
    toAccount(6, 'support@x'),
    rowOf('tac-pstn', { callType: 'user_in', userUpn: 'main-aa@x' }, 7),
    rowOf('vaac-call-flow', { leg: '1', conferenceId: 'c', aaResourceAccount: 'main-aa@x', cqName: 'Sales' }),
    rowOf('vaac-call-flow', { leg: '2', conferenceId: 'c', cqResourceAccount: 'main-aa@x' }),
  ]);
  const flow = journeys.find(({ legs }) => legs.length === 2);
  // The 5 comes from the queue's name: without an account, `Sales` is matched with the username in
  // `sales@x`. The second leg names `main-aa` again but adds no second link.
  expect(flow?.candidates.map(({ deltaSec }) => deltaSec)).toEqual([180, 0, -180, 5]);
  expect(flow?.candidates.map(({ journeyId }) => journeys.find(({ id }) => id === journeyId)?.candidates)).toEqual(
    [-180, 0, 180, -5].map((deltaSec) => [
      { journeyId: flow?.id, basis: 'time-and-resource-account', deltaSec, evidence: 'inferred' },
    ]),
  );
});

it('links the rows of one run that start together and cannot be told apart', () => {
  const row = (runId: string) => ({ ...rowOf('vaac-call-flow', { leg: '1' }), runId });
  const journeys = journeysOf(['a', 'a', 'a', 'b', 'b', 'c'].map(row));
  for (const { id, legs, candidates } of journeys) {
    // Run `a` has three such rows, so each of its journeys names two others; the single row of `c`
    // names none.
    const others = journeys.filter((other) => other.id !== id && other.legs[0]?.runId === legs[0]?.runId);
    expect(candidates.map(({ journeyId, basis }) => `${journeyId} ${basis}`).sort()).toEqual(
      others.map((other) => `${other.id} same-start-time`),
    );
  }
  expect(journeys).toHaveLength(6);
});

it.each([
  ['same-start-time', 3000, () => [rowOf('vaac-call-flow', { leg: '1' })]],
  [
    'time-and-resource-account',
    2000,
    (at: number) => [
      rowOf('vaac-call-flow', { leg: '1', conferenceId: `c${at}`, aaResourceAccount: 'main@x' }),
      rowOf('tac-pstn', { callType: 'ucap_in', userUpn: 'main@x' }),
    ],
  ],
])('lists a share of thousands that start together, still both ways: %s', (_, calls, rowsOf) => {
  const journeys = journeysOf(Array.from({ length: calls }, (_, at) => rowsOf(at)).flat());
  const flow = journeys.findLast(({ sources }) => sources.includes('vaac-call-flow'));
  // 3000 equal starts want 3000 × 2999 links, above the limit of 2,000,000, so each journey may
  // have at most 667. The 2000 flows want 2000 arrivals each and get 1000, exactly half.
  expect(flow?.candidates.length).toBeGreaterThan(100);
  expect(flow?.candidates.length).toBeLessThanOrEqual(calls / 2);
  const namingIt = journeys.filter(({ candidates }) => candidates.some(({ journeyId }) => journeyId === flow?.id));
  expect(namingIt.map(({ id }) => id).sort()).toEqual(flow?.candidates.map(({ journeyId }) => journeyId).sort());
});
