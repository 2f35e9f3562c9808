/*
 * Counts the lists of a snapshot and leaves out the counts that cannot be relied on.
 * collectedCounts starts from a snapshot and looks at its errors, while knownCounts has only
 * stored counts and a partial flag to go by. Both look up in SOURCES which list a count rests on
 * and filter with countsWhere. An absent key then means unknown, which countChange reads as no
 * change.
 */
import type { CollectorName, PhoneNumber, Snapshot } from './record';

export interface SnapshotCounts {
  readonly resourceAccounts: number;
  readonly autoAttendants: number;
  readonly callQueues: number;
  readonly users: number;
  readonly gateways: number;
  readonly phoneNumbers: number;
  readonly assignedNumbers: number;
  readonly unassignedNumbers: number;
  readonly emergencyLocations: number;
  readonly civicAddresses: number;
}

/** A count that is not known is absent. */
export type KnownCounts = Partial<SnapshotCounts>;

export function isAssigned(number: PhoneNumber): boolean {
  return Boolean(number.assignedTo || number.assignedPstnTargetId);
}

export function snapshotCounts(snapshot: Snapshot): SnapshotCounts {
  const assigned = snapshot.phoneNumbers.filter(isAssigned).length;
  return {
    resourceAccounts: snapshot.resourceAccounts.length,
    autoAttendants: snapshot.autoAttendants.length,
    callQueues: snapshot.callQueues.length,
    users: snapshot.users.length,
    gateways: snapshot.gateways.length,
    phoneNumbers: snapshot.phoneNumbers.length,
    assignedNumbers: assigned,
    unassignedNumbers: snapshot.phoneNumbers.length - assigned,
    emergencyLocations: snapshot.emergencyLocations.length,
    civicAddresses: snapshot.civicAddresses.length,
  };
}

/**
 * The type demands that a source is itself a count, because knownCounts looks up the number stored
 * for it.
 */
const SOURCES: Readonly<Record<keyof SnapshotCounts, CollectorName & keyof SnapshotCounts>> = {
  resourceAccounts: 'resourceAccounts',
  autoAttendants: 'autoAttendants',
  callQueues: 'callQueues',
  users: 'users',
  gateways: 'gateways',
  phoneNumbers: 'phoneNumbers',
  assignedNumbers: 'phoneNumbers',
  unassignedNumbers: 'phoneNumbers',
  emergencyLocations: 'emergencyLocations',
  civicAddresses: 'civicAddresses',
};

/** Without the counts whose collector failed. */
export function collectedCounts(snapshot: Snapshot): KnownCounts {
  return countsWhere(snapshotCounts(snapshot), (key) => !snapshot.errors[SOURCES[key]]);
}

/** Of an export in the history. An empty list of a partial one may be a failed cmdlet, so it tells nothing. */
export function knownCounts({ partial, counts }: { partial: boolean; counts: KnownCounts }): KnownCounts {
  // The count of the source decides, not the count itself: with 12 phone numbers an
  // unassignedNumbers of 0 stays, with 0 phone numbers all three number counts go.
  return partial ? countsWhere(counts, (key) => counts[SOURCES[key]] !== 0) : counts;
}

/** Zero also where one side is not known. */
export function countChange(key: keyof SnapshotCounts, counts: KnownCounts, previous: KnownCounts): number {
  const value = counts[key];
  // A missing previous value is replaced by the value itself: 12 against 10 gives 2, and 12
  // against nothing gives 12 - 12 = 0.
  return value === undefined ? 0 : value - (previous[key] ?? value);
}

function countsWhere(counts: KnownCounts, isKnown: (key: keyof SnapshotCounts) => boolean): KnownCounts {
  return Object.fromEntries(Object.entries(counts).filter(([key]) => isKnown(key as keyof SnapshotCounts)));
}
