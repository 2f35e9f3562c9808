/*
 * Builds one small tenant, turns it into a call flow and checks the rows that flowRoutes makes of
 * it, first all of them and then those that a search leaves. Most tests share the routes for all
 * periods; the one about holidays builds its own.
 */
import { expect, it } from 'vitest';
import { account, attendant, flow, option, queue, snapshot } from '../../../../../tests/support/records';
import { buildCallFlow } from '../../../../models/circuit/build';
import { laneMatcher } from '../search';
import { type FlowRoute, flowRoutes, routeMatches } from './flowRoutes';

/**
 * Two numbers lead to the first attendant, so its lane has two entries. The second attendant has
 * no account, and the last account has no association.
 */
const tenant = snapshot({
  autoAttendants: [
    attendant({
      businessHours: [{ day: 'Monday', ranges: ['09:00–17:00'] }],
      businessHoursCallFlow: flow({
        menuPrompt: 'For invoices, press 1.',
        menuOptions: [
          option({ dtmfResponse: '1', destination: 'Bob' }),
          option({ dtmfResponse: '2', action: 'DisconnectCall' }),
        ],
      }),
      holidayCallFlow: flow({ greeting: 'Closed' }),
    }),
    attendant({ identity: 'old', name: 'Old menu' }),
  ],
  callQueues: [queue()],
  resourceAccounts: [
    account({ phoneNumber: '+1', associatedType: 'AutoAttendant', associatedId: 'aa-1' }),
    account({ phoneNumber: '+2', associatedType: 'AutoAttendant', associatedId: 'aa-1' }),
    account({ phoneNumber: '+3', associatedType: 'CallQueue', associatedId: 'cq-1' }),
    account({ phoneNumber: '+4', displayName: 'Spare', associatedType: 'None' }),
  ],
});
const routes = flowRoutes(buildCallFlow(tenant, 'all', 'en'));
/**
 * Missing parts become empty text in the join, so "2|+3|||Sales" is a row without period and key.
 */
const line = ({ lane, entry, period, key, dest }: FlowRoute) =>
  [lane, entry.label, period?.label, key, dest?.label].join('|');

it('writes out every way from every number', () => {
  expect(routes.map(line)).toEqual([
    ...['+1', '+2'].flatMap((number) => [
      `1|${number}|During business hours|1|Bob`,
      `1|${number}|During business hours|2|Call ends`,
      `1|${number}|Outside business hours||Not configured`,
      `1|${number}|On holidays|auto|No action configured`,
    ]),
    '2|+3|||Sales',
    '3|+4|||Not associated',
    '4|No dial-in number|Always (24/7)||Not configured',
  ]);
});

// The second attendant has no holidays, so its period has no flow below it and the row ends
// without a destination.
it('keeps a row for a moment that has no flow', () => {
  const onHolidays = flowRoutes(buildCallFlow(tenant, 'holiday', 'en'));
  expect(onHolidays.map(line).at(-1)).toBe('4|No dial-in number|No holidays set||');
});

it.each([
  ['invoices', 2],
  ['bob', 2],
  ['outside', 2],
  ['main menu', 8],
  ['+4', 1],
])('a search for "%s" leaves %d rows', (query, count) => {
  // "main menu" is the main block of lane 1, whose two numbers have four endings each: 8 rows.
  // "invoices" is only in the hint of key 1, once per number: 2 rows.
  const match = laneMatcher(query);
  expect(routes.filter((route) => match && routeMatches(route, match))).toHaveLength(count);
});
