/*
 * Turns the raw small and large demo tenants into finished snapshots. Both pass through the same
 * last step.
 */
import type { CustomerProfile } from '../../core/profiles/record';
import { type Draft, newId } from '../../core/values';
import { runHealthChecks } from '../health/checks';
import type { Snapshot } from '../record';
import { resolveSnapshot } from '../resolution/resolve';
import { largeDemoSnapshot } from './large/tenant';
import { smallTenant } from './smallTenant';

export function sampleSnapshot(profile: CustomerProfile): Snapshot {
  return checked(smallTenant(profile));
}

export function largeSampleSnapshot(customerName?: string): Snapshot {
  return checked(largeDemoSnapshot(newId(), 'sample-large', customerName));
}

/** Demo data takes the same road as a collection. */
function checked(snapshot: Draft<Snapshot>): Snapshot {
  // Resolution changes the snapshot in place and must come first, so that the health checks see
  // resolved references.
  resolveSnapshot(snapshot);
  return { ...snapshot, healthChecks: runHealthChecks(snapshot) };
}
