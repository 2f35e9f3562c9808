import { oncePer } from '../core/collections';
import { norm } from '../core/text';
import { entryOf } from '../core/values';
import { accountIds } from './accountIds';
import { isAnsweredElsewhere } from './accountLinks';
import { extractGuid } from './parsing/readers';
import type { CollectorName, MenuOption, ResourceAccount, Snapshot } from './record';

/** The first of the collectors that failed; what depends on it is not assessed rather than empty. */
export function firstFailedCollector(
  errors: Snapshot['errors'] | undefined,
  collectors: readonly CollectorName[],
): CollectorName | undefined {
  return collectors.find((collector) => errors?.[collector]);
}

/** They tell which resource accounts an attendant or queue has. */
export const ACCOUNT_COLLECTORS: readonly CollectorName[] = ['resourceAccounts', 'associations'];

/** They tell whose the resource accounts are, and what leads to whom. */
export const VOICE_APP_COLLECTORS: readonly CollectorName[] = ['autoAttendants', 'callQueues'];

/** Whether an attendant or queue without a resource account really has none. */
export function accountsKnown({ errors }: Pick<Snapshot, 'errors'>): boolean {
  return !firstFailedCollector(errors, ACCOUNT_COLLECTORS);
}

/** Whether an attendant or queue to which no menu and no queue leads is really unused. */
export function callersKnown({ errors }: Pick<Snapshot, 'errors'>): boolean {
  return !firstFailedCollector(errors, VOICE_APP_COLLECTORS);
}

/** The failed collector that could have told where a resource account leads; none when that is known. */
export function collectorMissingForLink(account: ResourceAccount, snapshot: Snapshot): CollectorName | undefined {
  const { associatedType } = account;
  const { errors } = snapshot;
  if (isAnsweredElsewhere(account)) return undefined;
  if (associatedType === 'AutoAttendant') return firstFailedCollector(errors, ['autoAttendants']);
  if (associatedType === 'CallQueue') return firstFailedCollector(errors, ['callQueues']);
  const missing = firstFailedCollector(errors, ['associations', ...VOICE_APP_COLLECTORS]);
  return missing && associatedType === 'None' && collected(snapshot).associationsRead ? undefined : missing;
}

/** Where a menu, an operator or a queue's rule sends a call. */
export type Destination = Partial<Pick<MenuOption, 'destination' | 'destinationId' | 'destinationType'>>;

const ANY_HOLDER: readonly CollectorName[] = ['resourceAccounts', 'users', ...VOICE_APP_COLLECTORS];

/** Which lists can hold a destination, by its type. */
const HOLDERS: Readonly<Record<string, readonly CollectorName[]>> = {
  User: ['users'],
  ApplicationEndpoint: ['resourceAccounts', ...VOICE_APP_COLLECTORS],
  ExternalPstn: [],
  // It belongs to a group, and groups are not collected.
  SharedVoicemail: [],
};

/** The failed collector that could have told where a call to this destination goes; none when that is known. */
export function collectorMissingFor(
  { destination, destinationId, destinationType }: Destination,
  snapshot: Snapshot,
): CollectorName | undefined {
  const id = norm(destinationId || extractGuid(destination));
  if (!id || !firstFailedCollector(snapshot.errors, ['associations', ...ANY_HOLDER])) return undefined;
  const { accounts, others } = collected(snapshot);
  const account = accounts.get(id);
  if (account) return collectorMissingForLink(account, snapshot);
  if (others.has(id)) return undefined;
  return firstFailedCollector(snapshot.errors, entryOf(HOLDERS, destinationType) ?? ANY_HOLDER);
}

/** What a partial snapshot does tell, by folded id. */
const collected = oncePer(({ errors, resourceAccounts, autoAttendants, callQueues, users }: Snapshot) => {
  const failedTypes = [errors.autoAttendants && 'AutoAttendant', errors.callQueues && 'CallQueue'];
  return {
    accounts: new Map(resourceAccounts.flatMap((account) => accountIds(account).map((id) => [id, account]))),
    others: new Set(
      [...autoAttendants, ...callQueues]
        .map(({ identity }) => identity)
        .concat(users.map(({ objectId = '' }) => objectId))
        .map(norm),
    ),
    // Refused associations leave an empty list and no error. Attendants and queues tell their accounts too, so only a
    // link to a list that failed shows that the associations were read.
    associationsRead:
      !errors.associations && resourceAccounts.some(({ associatedType }) => failedTypes.includes(associatedType)),
  };
});
