/*
 * Adds twelve staff members with their numbers to the small sample, changing the snapshot in
 * place. The snapshot must already hold queue cq-1 for the first four to become its agents;
 * without it that step does nothing.
 */
import type { Draft } from '../../core/values';
import type { Snapshot } from '../record';
import { demoNumber, userLine, voiceSettings } from './building';
import { STAFF, samplePrincipalName } from './sampleNames';

const RECEPTIONISTS = 4;

export function addSampleStaff(snapshot: Draft<Snapshot>, domain: string): void {
  const staff = STAFF.map((name) => ({ displayName: name, userPrincipalName: samplePrincipalName(name, domain) }));
  for (const [index, member] of staff.entries()) {
    // Extensions run from 510 to 521 and are also the last three digits of the number.
    const extension = String(510 + index);
    const number = `+32312345${extension}`;
    const locationId = floorOf(index);
    snapshot.users.push({ ...member, ...userLine(number, extension), ...voiceSettings(), locationId });
    snapshot.phoneNumbers.push(demoNumber(number, { assignedTo: member.userPrincipalName, locationId }));
  }
  // Two numbers without an owner, for the rule on unassigned numbers.
  snapshot.phoneNumbers.push(demoNumber('+3231234597'), demoNumber('+3231234598'));

  const reception = snapshot.callQueues.find(({ identity }) => identity === 'cq-1');
  reception?.agents.push(...staff.slice(0, RECEPTIONISTS).map((member) => ({ ...member, optIn: true })));
}

/** Every fifth member has no location, so that the emergency rule finds somebody. */
function floorOf(index: number): string | undefined {
  // Of twelve members, those at index 4 and 9 go without.
  if (index % 5 === 4) return undefined;
  return index % 2 === 1 ? 'loc-2' : 'loc-1';
}
