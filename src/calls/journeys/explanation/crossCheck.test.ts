/*
 * Compares journeys built from call flow rows with small configurations and pins the signals and
 * hints that result. A journey is built with the same snapshot that it is later checked against,
 * because the comparison relies on the configuration references its apps carry. In the table, a
 * signal is flattened to its code and argument values.
 */
import { expect, it } from 'vitest';
import { flowRows, journeyOf } from '../../../../tests/support/calls/journeys';
import { account, attendant, flow, option, queue, snapshot } from '../../../../tests/support/records';
import type { RecordValues } from '../../dataset/record';
import { compareWithConfig } from './crossCheck';

const toSupport = option({ dtmfResponse: '1', destination: 'Support' });
const tenant = snapshot({
  createdAt: '2026-01-01T00:00:00.000Z',
  autoAttendants: [
    attendant({
      name: 'Main',
      operator: 'Ann',
      defaultCallFlow: flow({ menuOptions: [toSupport, option({ destinationId: 'CQ-1' })] }),
      afterHoursCallFlow: flow({ menuOptions: [toSupport, option({ dtmfResponse: 'auto', destination: 'Night' })] }),
    }),
  ],
  callQueues: [queue({ timeoutDestination: 'Bo', overflowDestination: '', noAgentDestination: 'Bo' })],
});
const check = (...legs: RecordValues[]) => compareWithConfig(journeyOf(flowRows(...legs), tenant), tenant);

// The first case skips Sales to Sales. In the second, leg 2 is missing and leg 3 names no app, so
// Sales to Main stays unjudged; the queue's empty overflow does not count, which leaves 2 exits.
// In the third, `SUPPORT` matches the configured text despite its case, yet no queue has that
// name. In the fourth, `old@x` is reported three times but gives one signal.
it.each<[RecordValues[], string[]]>([
  [
    [{ aaName: 'Main', cqName: 'Sales' }, { cqName: 'Sales' }, { aaName: 'Main' }],
    ['consistent Main Sales', 'not-in-config Sales Main', 'exit-configured Main 3'],
  ],
  [
    [{ leg: '1', cqName: 'Sales' }, { leg: '3' }, { leg: '4', aaName: 'Main' }, { leg: '5', cqName: 'Sales' }],
    ['consistent Main Sales', 'exit-configured Sales 2'],
  ],
  [[{ aaName: 'Main', cqName: 'SUPPORT' }], ['consistent Main SUPPORT', 'app-not-in-config SUPPORT']],
  [[{ aaName: 'Main', cqResourceAccount: 'old@x' }, { cqResourceAccount: 'old@x' }], ['app-not-in-config old@x']],
])('sets the observed hops beside the configured ones (%#)', (legs, expected) => {
  expect(check(...legs).signals.map(({ code, args }) => [code, ...Object.values(args)].join(' '))).toEqual(expected);
});

// Exits looked up by name could be the attendant's, and the hop to Night would then not count as
// `consistent`.
it('follows a queue by its own exits, also when an attendant has its name', () => {
  const namesakes = snapshot({
    createdAt: tenant.createdAt,
    autoAttendants: [attendant({ name: 'Sales' })],
    callQueues: [queue({ timeoutDestination: 'Night' }), queue({ identity: 'cq-2', name: 'Night' })],
  });
  const journey = journeyOf(flowRows({ cqName: 'Sales' }, { cqName: 'Night' }), namesakes);
  expect(compareWithConfig(journey, namesakes).signals[0]?.code).toBe('consistent');
});

// Support stands in both call flows under key 1 and appears once; the option with only an id gives
// no hint. The strict comparison also demands that the operator hint has no `key` field.
it('gives each named exit of the last app once', () => {
  expect(check({ aaName: 'Main' }).hints).toStrictEqual([
    { from: 'Main', to: 'Support', via: 'menu', key: '1' },
    { from: 'Main', to: 'Night', via: 'default', key: 'auto' },
    { from: 'Main', to: 'Ann', via: 'operator' },
  ]);
});

it('knows a destination by the account that leads to it, and names no id', () => {
  const groupId = '0a1b2c3d-1111-2222-3333-444455556666';
  const config = snapshot({
    createdAt: tenant.createdAt,
    callQueues: [
      queue({
        timeoutAction: 'Forward',
        timeoutDestination: 'RA Night',
        timeoutDestinationId: 'ra-1',
        overflowAction: 'SharedVoicemail',
        overflowDestination: groupId,
      }),
      queue({ identity: 'cq-2', name: 'Night' }),
    ],
    resourceAccounts: [account({ objectId: 'ra-1', associatedType: 'CallQueue', associatedId: 'cq-2' })],
  });
  // `RA Night` is not the name of the queue reached: the hop matches through `ra-1`, whose account
  // leads to `cq-2`.
  const journey = journeyOf(flowRows({ cqName: 'Sales' }, { cqName: 'Night' }), config);
  expect(compareWithConfig(journey, config).signals.map(({ code }) => code)).toEqual(['consistent']);
  // This journey ends at Sales, so the hints are that queue's exits, and the voicemail code
  // replaces the group id.
  const before = journeyOf(flowRows({ cqName: 'Sales' }), config);
  expect(compareWithConfig(before, config).hints.map(({ to }) => to)).toEqual(['RA Night', 'shared-voicemail']);
});

it('warns when there is no snapshot, or only one from after the call', () => {
  const journey = journeyOf(flowRows({}));
  const later = snapshot({ createdAt: '2026-04-01T00:00:00.000Z' });
  expect(compareWithConfig(journey).signals).toEqual([{ code: 'no-snapshot', args: {} }]);
  // The rows name no app, so the date warning is the only signal.
  expect(compareWithConfig(journey, later).signals).toEqual([
    { code: 'snapshot-after-call', args: { at: later.createdAt } },
  ]);
});
