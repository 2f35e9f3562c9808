/*
 * Turns imported rows into journeys and checks who is left to call back. The first test mixes the
 * reasons for exclusion in one list, so that they must be told apart by their counts. The second
 * keeps one missed call and varies the call flows behind a later call that an attendant accepted.
 */
import { expect, it } from 'vitest';
import { journeysOf, rowOf, trunkRows } from '../../../../tests/support/calls/journeys';
import { callbackCandidates } from './callbacks';

it('lists the unanswered whole numbers that were not in touch afterwards', () => {
  const missed = (callerNumber?: string, finalSipCode = '480') =>
    rowOf('tac-direct-routing', { callerNumber, success: 'No', finalSipCode });
  // Seconds place the contact relative to the missed calls. At -600 and 0 it is not later, so the
  // caller ending in 0003 stays listed; at 600 it is.
  const reached = (seconds: number, field: string, number: string) =>
    rowOf('tac-direct-routing', { [field]: number, success: 'Yes' }, seconds);
  const { candidates, excluded } = callbackCandidates(
    journeysOf([
      ...['+3225550001', '+3225550002', '+3225550003', '+3225550004', '+32***', '1234', undefined].map((number) =>
        missed(number),
      ),
      missed('+3225550005', '503'),
      missed('+3225550008'),
      rowOf('tac-pstn', { callType: 'user_out', pstnDestinationNumber: '3225550008', durationSec: '5' }, 600),
      reached(-600, 'callerNumber', '+3225550001'),
      reached(600, 'callerNumber', '+3225550001'),
      reached(600, 'calleeNumber', '+3225550002'),
      reached(0, 'callerNumber', '+3225550003'),
      // The customer's own call to a busy line, and a caller who was forwarded to one.
      ...trunkRows({ callerNumber: '+3225550006', callType: 'dr_out', success: 'No', finalSipCode: '486' }),
      ...trunkRows(
        { correlationId: 'in', callType: 'dr_in', callerNumber: '+3225550007', success: 'No', finalSipCode: '480' },
        { correlationId: 'in', callType: 'dr_out_user_forwarding', success: 'No', finalSipCode: '486' },
      ),
    ]),
  );
  expect(candidates.map(({ number }) => number).sort()).toEqual(['+3225550003', '+3225550004', '+3225550007']);
  // Contacted later are the numbers ending in 0001, 0002 and 0008, the last through a PSTN row
  // without the plus. The 503 call and the outbound call are filtered out before the counting, so
  // they appear in neither result.
  expect(excluded).toEqual({ masked: 1, unknownCaller: 1, notNumber: 1, contactedLater: 3 });
});

it.each([
  ['no call flow', [], 0],
  ['one that ended in the attendant', ['service_terminated'], 1],
  ['one that an agent may have answered', ['service_terminated', 'transferred_to_user'], 0],
])('takes a call that an attendant accepted for a contact by its call flow: %s', (_, results, listed) => {
  const caller = { callerNumber: '+3225550001' };
  const { candidates } = callbackCandidates(
    journeysOf([
      rowOf('tac-direct-routing', { ...caller, success: 'No', finalSipCode: '480' }),
      rowOf('tac-direct-routing', { ...caller, callType: 'dr_in_bot', userUpn: 'main@x', success: 'Yes' }, 60),
      ...results.map((aaResult, call) =>
        rowOf('vaac-call-flow', { conferenceId: `${call}`, aaResourceAccount: 'main', aaResult }, 62),
      ),
    ]),
  );
  // Zero means that the accepted call counted as a contact. The missed call stays listed when
  // there are candidate flows and none of them may have reached a person.
  expect(candidates).toHaveLength(listed);
});
