import { norm } from '../core/text';
import { isAssigned } from '../snapshot/counts';
import { displayStr } from '../snapshot/parsing/readers';
import type { PhoneNumber, Snapshot } from '../snapshot/record';

/** Together they are all the tenant's numbers. */
export interface NumberSplit {
  readonly users: number;
  readonly resourceAccounts: number;
  readonly free: number;
}

/** An assigned number is a user's, unless its holder or the number itself is known from a resource account. */
export function splitNumbers({ phoneNumbers, resourceAccounts }: Snapshot): NumberSplit {
  const accountKeys = new Set(
    resourceAccounts.flatMap((account) =>
      [account.userPrincipalName, account.displayName, account.phoneNumber].map(norm),
    ),
  );
  accountKeys.delete('');
  const assigned = phoneNumbers.filter(isAssigned);
  const ofAccounts = assigned.filter(({ assignedTo, assignedDisplayName, telephoneNumber }) =>
    [assignedTo, assignedDisplayName, telephoneNumber].some((key) => accountKeys.has(norm(key))),
  );
  return {
    users: assigned.length - ofAccounts.length,
    resourceAccounts: ofAccounts.length,
    free: phoneNumbers.length - assigned.length,
  };
}

/** Empty for a number without an emergency location. */
export function locationOf(number: PhoneNumber): string {
  return displayStr(number.locationName || number.placeName);
}

export function typeOf(number: PhoneNumber): string | undefined {
  return number.numberType || number.assignmentCategory;
}
