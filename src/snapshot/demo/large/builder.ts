import type { Draft } from '../../../core/values';
import type { AutoAttendant, CallQueue, MenuOption, QueueAgent, ResourceAccountRef, Snapshot } from '../../record';
import { referenceTo } from '../../resolution/linking';
import {
  demoAccount,
  demoAttendant,
  demoNumber,
  demoQueue,
  type Given,
  RESOURCE_ACCOUNT_LICENSE,
  transfer,
} from '../building';
import { HEAD_OFFICE } from './premises';
import { draw } from './random';
import { principalName, type StaffMember } from './staff';

/** The large tenant under construction. Every draw moves the generator on, so the order of building matters. */
export interface GrowingTenant {
  readonly snapshot: Draft<Snapshot>;
  readonly staff: readonly StaffMember[];
  readonly rand: () => number;
}

/** An attendant or queue that a menu option can lead to. */
export interface VoiceApp {
  readonly identity: string;
  readonly name: string;
}

export function keyTo(key: string, { identity, name }: VoiceApp): Draft<MenuOption> {
  return transfer(key, name, { destinationId: identity });
}

/** From one site, or from all staff. A member drawn twice is not replaced, so there can be fewer than asked. */
export function agentsOf({ staff, rand }: GrowingTenant, site: number | undefined, count: number): QueueAgent[] {
  const pool = site === undefined ? staff : staff.filter((member) => member.site === site);
  const agents = new Map<string, QueueAgent>();
  for (let turn = 0; turn < count; turn++) {
    const { objectId, displayName, userPrincipalName } = draw(rand, pool);
    if (agents.has(userPrincipalName)) continue;
    agents.set(userPrincipalName, { objectId, displayName, userPrincipalName, optIn: rand() > 0.12 });
  }
  return [...agents.values()];
}

export function addRa(
  { snapshot }: GrowingTenant,
  displayName: string,
  phoneNumber: string | undefined,
  associatedType: 'AutoAttendant' | 'CallQueue',
  associatedId: string,
  associatedName: string,
): ResourceAccountRef {
  const userPrincipalName = principalName(displayName, snapshot.tenantDomain);
  const account = demoAccount({
    objectId: `ra-${associatedId}`,
    displayName,
    userPrincipalName,
    phoneNumber,
    licenseStatus: RESOURCE_ACCOUNT_LICENSE,
    associatedType,
    associatedName,
    associatedId,
  });
  snapshot.resourceAccounts.push(account);
  if (phoneNumber) {
    const assignment = { assignedTo: userPrincipalName, assignedDisplayName: displayName, locationId: HEAD_OFFICE };
    snapshot.phoneNumbers.push(demoNumber(phoneNumber, assignment));
  }
  return referenceTo(account);
}

function accountName(prefix: string, { name }: VoiceApp): string {
  return prefix + name.replaceAll(' ', '');
}

/** A queue gets a resource account only with a number. */
export function addQueue(
  tenant: GrowingTenant,
  { number, ...settings }: Given<CallQueue, 'identity' | 'name'> & { number?: string },
): VoiceApp {
  const queue = demoQueue(settings);
  if (number) {
    const account = addRa(tenant, accountName('RA-CQ-', queue), number, 'CallQueue', queue.identity, queue.name);
    queue.resourceAccounts.push(account);
  }
  tenant.snapshot.callQueues.push(queue);
  return queue;
}

/** An attendant always gets a resource account, with or without a number. */
export function addAttendant(
  tenant: GrowingTenant,
  { number, ...settings }: Given<AutoAttendant, 'identity' | 'name'> & { number?: string },
): VoiceApp {
  const { identity, name } = settings;
  const account = addRa(tenant, accountName('RA-AA-', settings), number, 'AutoAttendant', identity, name);
  tenant.snapshot.autoAttendants.push(demoAttendant({ ...settings, resourceAccounts: [account] }));
  return { identity, name };
}
