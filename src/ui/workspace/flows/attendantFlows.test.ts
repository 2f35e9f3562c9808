/*
 * Checks which flows an attendant's card shows and which queue a menu option leads to. Both are
 * tables of cases run against small records, where each case overrides only the fields that matter
 * to it.
 */
import { expect, it } from 'vitest';
import { account, attendant, flow, option, queue, snapshot } from '../../../../tests/support/records';
import { queueOf, shownFlows } from './attendantFlows';

/**
 * The destination sets two menus apart here; the name only tells which flow was returned.
 */
const leadingTo = (destination: string, name: string) => flow({ name, menuOptions: [option({ destination })] });

// The names stand in the order open, closed, holiday, and then default if it is shown. In the
// first case the open period borrows the default flow; in the second a different name and greeting
// do not make another menu.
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
  [{ destination: 'Front door', destinationId: 'ra-1' }, 'cq-2'],
  [{ destination: 'Main menu' }, undefined],
  [{ action: 'Announcement', destination: 'Sales' }, undefined],
  [{ action: 'TransferCallToOperator', destination: 'Operator' }, 'cq-2'],
  [{}, undefined],
])('finds for the option %j the queue %s', (fields, identity) => {
  // The operator's name and id point to different queues: 'Sales' by name is cq-1, while ra-1
  // belongs to cq-2. The expected cq-2 thus shows that the id decides.
  const menu = attendant({ operator: 'Sales', operatorId: 'ra-1' });
  // The queues named 'Main menu' and 'Operator' are decoys: no case may find them, although
  // options name them as destination.
  const tenant = snapshot({
    autoAttendants: [menu],
    callQueues: [
      queue(),
      queue({ identity: 'cq-2' }),
      queue({ identity: 'cq-3', name: 'Main menu' }),
      queue({ identity: 'cq-4', name: 'Operator' }),
    ],
    resourceAccounts: [account({ associatedType: 'CallQueue', associatedId: 'cq-2' })],
  });
  expect(queueOf(option(fields), menu, tenant)?.identity).toBe(identity);
});
