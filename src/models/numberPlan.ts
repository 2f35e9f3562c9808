import { norm } from '../core/text';
import { isAssigned } from '../snapshot/counts';
import { displayStr } from '../snapshot/parsing/readers';
import type { PhoneNumber, Snapshot } from '../snapshot/record';
import { holderName, readableTarget } from '../snapshot/targetText';

/** Together they are all the tenant's numbers. Whose the assigned ones are is unknown without the resource accounts. */
export interface NumberSplit {
  readonly users: number | undefined;
  readonly resourceAccounts: number | undefined;
  /** Of conference bridges and policies. */
  readonly other: number;
  readonly free: number;
}

const OTHER_HOLDERS = ['ConferenceAssigned', 'PolicyAssigned'];

/** An assigned number is a user's, unless its holder or the number itself is known from a resource account. */
export function splitNumbers({ phoneNumbers, resourceAccounts, errors }: Snapshot): NumberSplit {
  const accountKeys = new Set(
    resourceAccounts.flatMap((account) =>
      [account.objectId, account.userPrincipalName, account.displayName, account.phoneNumber].map(norm),
    ),
  );
  accountKeys.delete('');
  const held = phoneNumbers.filter(isAssigned);
  const assigned = held.filter(({ pstnAssignmentStatus = '' }) => !OTHER_HOLDERS.includes(pstnAssignmentStatus));
  const ofAccounts = assigned.filter((number) =>
    [...holderKeys(number), number.telephoneNumber].some((key) => accountKeys.has(norm(key))),
  );
  const rest = { other: held.length - assigned.length, free: phoneNumbers.length - held.length };
  if (errors.resourceAccounts) return { users: undefined, resourceAccounts: undefined, ...rest };
  return { users: assigned.length - ofAccounts.length, resourceAccounts: ofAccounts.length, ...rest };
}

/** What tells who holds a number: an id or address, and a name only where there is no id, since names repeat. */
export function holderKeys({ assignedPstnTargetId: id, assignedTo = '', assignedDisplayName }: PhoneNumber): string[] {
  const keys = id ? [id, assignedTo.includes('@') ? assignedTo : ''] : [assignedTo, assignedDisplayName ?? ''];
  return keys.filter(Boolean);
}

/** Empty for a free number, and where only the id of its holder is known. */
export function holderOf(number: PhoneNumber): string {
  return readableTarget(holderName(number));
}

/** Empty for a number without an emergency location, and a dash where only the id of its location is known. */
export function locationOf(number: PhoneNumber): string {
  return displayStr(number.locationName || number.placeName) || (number.locationId ? '—' : '');
}

export function typeOf(number: PhoneNumber): string | undefined {
  return number.numberType || number.assignmentCategory;
}
