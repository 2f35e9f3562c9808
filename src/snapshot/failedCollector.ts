import { entryOf } from '../core/values';
import type { CollectorName, ResourceAccount, Snapshot } from './record';

/** The first of the collectors that failed; what depends on it is not assessed rather than empty. */
export function firstFailedCollector(
  errors: Snapshot['errors'] | undefined,
  collectors: readonly CollectorName[],
): CollectorName | undefined {
  return collectors.find((collector) => errors?.[collector]);
}

/** Whether an attendant or queue without a resource account really has none. */
export function accountsKnown({ errors }: Pick<Snapshot, 'errors'>): boolean {
  return !firstFailedCollector(errors, ['resourceAccounts', 'associations']);
}

/** Whether a resource account that leads nowhere really does. */
export function linkKnown({ associatedType }: ResourceAccount, { errors }: Pick<Snapshot, 'errors'>): boolean {
  const sources = { AutoAttendant: 'autoAttendants', CallQueue: 'callQueues' } as const;
  return !errors[entryOf(sources, associatedType) ?? 'associations'];
}

/** They name the targets that are no attendant or queue. */
export const NAMING_COLLECTORS: readonly CollectorName[] = ['resourceAccounts', 'users'];

/** The failed collector that could have named a target which stayed an id. Without a type, the target can be either. */
export function collectorMissingFor(destinationType: string | undefined, errors?: Snapshot['errors']) {
  if (destinationType === 'User') return firstFailedCollector(errors, ['users']);
  if (destinationType === 'ApplicationEndpoint') return firstFailedCollector(errors, ['resourceAccounts']);
  return firstFailedCollector(errors, NAMING_COLLECTORS);
}
