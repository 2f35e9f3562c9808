/*
 * Checks the totals, the change in them and the choice of featured customers. The tests share one
 * history of three customers and put further exports in front of it, to show which of them count
 * and where an older figure stands in for a missing one.
 */
import { expect, test } from 'vitest';
import { customer, exportOf, lastExport } from '../../../../../tests/support/stores/customers';
import { lastKnownByProfile, latestByProfile } from '../../../shell/store/history';
import { featuredCustomers, portfolio, portfolioDelta } from './portfolio';

/**
 * The only export of its customer, so it adds to the totals but has nothing to form a delta with.
 */
const once = exportOf('C', 1, { users: 100 });
/**
 * Not in order of age: the entry of 2 days ago is the latest of A although it comes third, so
 * picking by position would fail.
 */
const history = [
  exportOf('A', 9, { users: 40, assignedNumbers: 50, phoneNumbers: 50 }),
  exportOf('A', 20, { users: 1 }),
  exportOf('A', 2, { users: 45, assignedNumbers: 1, phoneNumbers: 5 }),
  exportOf('B', 3, { users: 28, assignedNumbers: 2, phoneNumbers: 2 }),
  exportOf('B', 4, { users: 30 }),
  once,
];

test('the totals add up the latest export of each customer', () => {
  // Users are 45 + 28 + 100. Of 7 numbers 3 are assigned, which is 42.9 percent, rounded to 43.
  expect(portfolio(latestByProfile(history))).toEqual({ users: 173, assigned: 3, numbers: 7, utilisation: 43 });
  // Without any phone numbers the share is 0 and not the NaN of a division by zero.
  expect(portfolio(latestByProfile([once])).utilisation).toBe(0);
});

test('a partial export and a demo leave the totals as they were', () => {
  const uncollected = exportOf('A', 1, { users: 46 }, { partial: true });
  const demo = exportOf('D', 1, { users: 900, phoneNumbers: 900 }, { folder: 'D_demo' });
  const totals = (...entries: typeof history) => portfolio(lastKnownByProfile(entries));
  // The partial export supplies the new user count, 46 for 45. Its missing number counts come from
  // the export before it.
  expect(totals(uncollected, demo, ...history)).toEqual({ users: 174, assigned: 3, numbers: 7, utilisation: 43 });
  // With nothing but a demo, the demo counts.
  expect(totals(demo).users).toBe(900);
  expect(portfolioDelta([exportOf('D', 2, {}, { folder: 'D_demo' }), demo, ...history], 'users')).toBe(3);

  // Numbers that were collected, none of them assigned, are no gap.
  const freed = exportOf('A', 1, { phoneNumbers: 5 }, { partial: true });
  // A now has 5 numbers and 0 assigned, so only the 2 of B remain. The older count of 1 must not
  // be brought back.
  expect(totals(freed, ...history)).toMatchObject({ assigned: 2, numbers: 7 });
});

test('the delta is from the last known count to the newest export, and null when nobody has both', () => {
  // A went from 40 to 45 and B from 30 to 28, which makes 5 - 2. The oldest export of A plays no
  // part.
  expect(portfolioDelta(history, 'users')).toBe(3);
  // Two equal counts are a change of 0, unlike the null of a customer with one export.
  expect(portfolioDelta(history, 'gateways')).toBe(0);
  expect(portfolioDelta([once], 'users')).toBeNull();

  const withoutUsers = exportOf('C', 0.5, {}, { partial: true });
  // The partial export between them has no user count and is passed over, so 90 is compared with
  // 100.
  expect(portfolioDelta([exportOf('C', 0, { users: 90 }), withoutUsers, once], 'users')).toBe(-10);
  // Here the newest export itself lacks the count, and no older one stands in for it.
  expect(portfolioDelta([withoutUsers, once], 'users')).toBeNull();
});

test('six customers are featured: the favourites, then the most recently exported', () => {
  const profiles = [
    customer('never'),
    customer('star', { favorite: true }),
    customer('old-star', { favorite: true, ...lastExport(90) }),
    ...[4, 2, 3, 1].map((days) => customer(String(days), lastExport(days))),
  ];
  // Among the favourites too the exported one leads. The seventh customer, neither favourite nor
  // exported, is cut off.
  expect(featuredCustomers(profiles).map(({ name }) => name)).toEqual(['old-star', 'star', '1', '2', '3', '4']);
});
