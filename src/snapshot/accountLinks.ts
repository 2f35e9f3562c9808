import type { ResourceAccount } from './record';

/** Whether the account names an attendant or queue, be it one that is gone. */
export function isAssociated({ associatedType }: ResourceAccount): boolean {
  return Boolean(associatedType) && associatedType !== 'None';
}

/** Products that are certified for Teams, such as a contact centre, answer under an application id of their own. */
export function isAnsweredElsewhere(account: ResourceAccount): boolean {
  return account.applicationType === 'Resource Account' && !isAssociated(account);
}

/** Whether nothing answers it, as far as is known. */
export function isUnlinked(account: ResourceAccount): boolean {
  return !isAssociated(account) && !isAnsweredElsewhere(account);
}
