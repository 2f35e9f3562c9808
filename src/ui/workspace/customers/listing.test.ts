/*
 * Lists five customers with different filters, orders and queries, and compares the names in
 * sequence. Zulu is the favorite, so it leads wherever it is listed.
 */
import { expect, test } from 'vitest';
import { customer, exportOf, lastExport } from '../../../../tests/support/stores/customers';
import { latestByProfile } from '../../shell/store/history';
import { type Listing, listedCustomers } from './listing';

/**
 * The ages 29 and 31 days lie on either side of the limit for attention. Never and Unknown hold
 * the same two tags in opposite order, so "north gold" finds just one of them.
 */
const profiles = [
  customer('Never', { tags: ['north', 'gold'] }),
  customer('Zulu', { favorite: true, contactEmail: 'ict@zulu.example', ...lastExport(31, 'success') }),
  customer('Unknown', { tags: ['gold', 'north'], ...lastExport(1) }),
  customer('Échange', { tenantDomain: 'change.example', contactName: 'Ann', ...lastExport(29, 'success') }),
  customer('Partial', lastExport(2, 'partial')),
];
/**
 * Never and Unknown have no entry, so by size they come after Échange with its 0 users.
 */
const latest = latestByProfile([
  exportOf('Zulu', 31, { users: 5 }),
  exportOf('Partial', 2, { users: 500 }),
  exportOf('Échange', 29, { users: 0 }),
]);

test.each<[Partial<Listing>, string]>([
  [{}, 'Zulu Échange Never Partial Unknown'],
  [{ sort: 'recent' }, 'Zulu Unknown Partial Échange Never'],
  [{ sort: 'size' }, 'Zulu Partial Échange Never Unknown'],
  [{ filter: 'favorites' }, 'Zulu'],
  [{ filter: 'never' }, 'Never'],
  [{ filter: 'attention' }, 'Zulu Partial Unknown'],
  [{ query: ' GOLD ' }, 'Never Unknown'],
  [{ query: 'north gold' }, 'Never'],
  [{ query: 'example ann' }, 'Échange'],
  [{ query: 'ict@' }, 'Zulu'],
  [{ query: 'gold', filter: 'attention' }, 'Unknown'],
])('%o lists %s', (listing, names) => {
  const listed = listedCustomers(profiles, latest, { query: '', filter: 'all', sort: 'name', ...listing }, 'fr');
  expect(listed.map(({ name }) => name).join(' ')).toBe(names);
});
