import { expect, it } from 'vitest';
import { flowRows, journeyOf } from '../../../../tests/support/calls/journeys';
import { attendant, flow, option, queue, snapshot } from '../../../../tests/support/records';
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

it.each<[RecordValues[], string[]]>([
  [
    [{ aaName: 'Main', cqName: 'Sales' }, { cqName: 'Sales' }],
    ['consistent Main Sales', 'not-in-config Sales Sales', 'exit-configured Sales 2'],
  ],
  [[{ aaName: 'Main', cqName: 'SUPPORT' }], ['consistent Main SUPPORT', 'app-not-in-config SUPPORT']],
  [[{ aaName: 'Main', cqResourceAccount: 'old@x' }, { cqResourceAccount: 'old@x' }], ['app-not-in-config old@x']],
])('sets the observed hops beside the configured ones (%#)', (legs, expected) => {
  expect(check(...legs).signals.map(({ code, args }) => [code, ...Object.values(args)].join(' '))).toEqual(expected);
});

it('gives each named exit of the last app once', () => {
  expect(check({ aaName: 'Main' }).hints).toStrictEqual([
    { from: 'Main', to: 'Support', via: 'menu', key: '1' },
    { from: 'Main', to: 'Night', via: 'default', key: 'auto' },
    { from: 'Main', to: 'Ann', via: 'operator' },
  ]);
});

it('warns when there is no snapshot, or only one from after the call', () => {
  const journey = journeyOf(flowRows({}));
  const later = snapshot({ createdAt: '2026-04-01T00:00:00.000Z' });
  expect(compareWithConfig(journey).signals).toEqual([{ code: 'no-snapshot', args: {} }]);
  expect(compareWithConfig(journey, later).signals).toEqual([
    { code: 'snapshot-after-call', args: { at: later.createdAt } },
  ]);
});
