import { expect, it } from 'vitest';
import { attendant, flow, option, queue } from '../../../../tests/support/records';
import { queueOf, shownFlows } from './attendantFlows';

const leadingTo = (destination: string, name: string) => flow({ name, menuOptions: [option({ destination })] });

it.each([
  ['no flow for business hours', undefined, ['Default', undefined, undefined]],
  ['the same menu', { ...leadingTo('Ann', 'Open'), greeting: 'Hi' }, ['Open', undefined, undefined]],
  ['another menu', leadingTo('Bob', 'Open'), ['Open', undefined, undefined, 'Default']],
])('shows the default flow once at most, with %s', (_, businessHoursCallFlow, names) => {
  const shown = shownFlows(attendant({ defaultCallFlow: leadingTo('Ann', 'Default'), businessHoursCallFlow }));
  expect(shown.map(({ flow }) => flow?.name)).toEqual(names);
});

it.each([
  [{ destination: 'SALES' }, 'cq-1'],
  [{ destination: 'Sales', destinationId: 'CQ-2' }, 'cq-2'],
  [{ destination: 'Sales', destinationKind: 'Auto attendant' }, undefined],
  [{}, undefined],
])('finds for the option %j the queue %s', (fields, identity) => {
  const queues = [queue(), queue({ identity: 'cq-2' }), queue({ identity: 'cq-3', name: '' })];
  expect(queueOf(option(fields), queues)?.identity).toBe(identity);
});
