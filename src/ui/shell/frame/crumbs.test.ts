/*
 * Checks the trail and its snapshot flag for the customer, export, viewer and comparison pages,
 * including the fallbacks for a deleted customer, a missing report and a missing comparison.
 */
import { expect, it } from 'vitest';
import { historyEntry } from '../../../../tests/support/stores/historyEntry';
import { useUiPage } from '../../../../tests/support/uiPage';
import type { CustomerProfile } from '../../../core/profiles/record';
import { build } from '../language/dictionary';
import type { LoadedComparison, StoreFields } from '../store/state';
import { store } from '../store/useStore';
import { trailOf } from './crumbs';

useUiPage();

/**
 * Cast because the trail reads just the id and the name of a profile.
 */
const profiles = [
  { id: 'acme', name: 'Acme Corp' },
  { id: 'new', name: 'Newco' },
] as CustomerProfile[];
/**
 * The newer entry stands second, so the expected "01 Mar 2025" shows that the latest one is taken
 * and not the first.
 */
const history = [
  historyEntry('old', 'exports', { createdAt: '2025-01-01T10:00' }),
  historyEntry('last', 'exports', { createdAt: '2025-03-01T10:00' }),
];
const diff = { diff: { customerName: 'Acme' } } as LoadedComparison;

// Each case gives the store fields to override, then the expected crumbs and flag.
it.each<[Partial<StoreFields>, string[], boolean]>([
  [{ view: 'customer', detailProfileId: 'acme' }, ['Customers', 'Acme Corp', 'Snapshot 01 Mar 2025, 10:00'], true],
  [{ view: 'customer', detailProfileId: 'new' }, ['Customers', 'Newco'], false],
  [{ view: 'customer', detailProfileId: 'deleted' }, ['Customers', 'Customer'], false],
  [{ view: 'export' }, ['Export'], false],
  [{ view: 'viewer', viewerHistoryId: 'old' }, ['Exports', 'Acme'], true],
  [{ view: 'viewer' }, ['Exports', 'Report'], true],
  [{ view: 'diff', diff }, ['Exports', 'Comparison · Acme'], true],
  [{ view: 'diff' }, ['Exports', 'Comparison'], true],
])('shows %j as %j', (place, crumbs, moment) => {
  // `place` is spread last, so that it wins over the store's own values.
  expect(trailOf({ ...store(), profiles, history, ...place }, build('en'))).toEqual({ crumbs, moment });
});
