/*
 * Checks the order and the matching of the quick export list on six customers, given out of order.
 * Favourites lead, then the latest export, and customers without an export come last in each part.
 */
import { expect, it } from 'vitest';
import type { CustomerProfile } from '../../../core/profiles/record';
import { quickExportList } from './quickExportList';

const PROFILES = [
  { id: 'never', name: 'Acme Corp' },
  { id: 'old', name: 'Bravo', tenantDomain: 'acme.example', lastExportAt: '2025-01-01', favorite: false },
  { id: 'neverToo', name: 'Charlie' },
  { id: 'starred', name: 'Delta', favorite: true },
  { id: 'new', name: 'Echo', lastExportAt: '2025-03-01' },
  { id: 'starredOld', name: 'Foxtrot', favorite: true, lastExportAt: '2024-01-01' },
] as CustomerProfile[];

// "bravo acme" matches across name and domain, whereas "corp acme" fails on "Acme Corp" because
// the query must occur as one piece.
it.each([
  ['', ['starredOld', 'starred', 'new', 'old', 'never', 'neverToo']],
  ['  ACME ', ['old', 'never']],
  ['bravo acme', ['old']],
  ['corp acme', []],
])('lists the customers for %j', (query, ids) => {
  expect(quickExportList(PROFILES, query).map(({ id }) => id)).toEqual(ids);
});
