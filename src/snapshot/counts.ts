import type { PhoneNumber, Snapshot } from './record';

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
