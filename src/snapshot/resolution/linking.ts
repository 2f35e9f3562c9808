import type { Draft } from '../../core/values';
import { callersKnown } from '../failedCollector';
import type { AutoAttendant, CallQueue, ResourceAccount, ResourceAccountRef, Snapshot } from '../record';
import { firstMatchBy } from './firstMatch';
import { normalizeLookupName } from './nameDirectory';

type VoiceApplication = Draft<AutoAttendant | CallQueue>;

export function referenceTo(account: ResourceAccount): ResourceAccountRef {
  return { name: account.displayName, upn: account.userPrincipalName, phoneNumber: account.phoneNumber };
}

function finderById(applications: readonly VoiceApplication[]) {
  return firstMatchBy(applications, (application) => application.identity.toLowerCase());
}

function finderBySlug(applications: readonly VoiceApplication[]) {
  return firstMatchBy(applications, (application) => normalizeLookupName(application.name));
}

/** Lists each account on the attendant or queue that its association names. */
export function linkResourceAccounts(
  accounts: readonly Draft<ResourceAccount>[],
  attendants: readonly Draft<AutoAttendant>[],
  queues: readonly Draft<CallQueue>[],
): void {
  const finders = new Map([
    ['AutoAttendant', finderById(attendants)],
    ['CallQueue', finderById(queues)],
  ]);
  for (const account of accounts) {
    const application = finders.get(account.associatedType)?.(account.associatedId?.toLowerCase());
    if (!application) continue;
    account.associatedName = application.name || undefined;
    application.resourceAccounts.push(referenceTo(account));
  }
}

/**
 * Only where nothing tells the links does an account that is named like an attendant or a queue, not both, belong to it.
 * Where they are told, an account without one answers no call, whatever it is called.
 */
export function linkResourceAccountsByName(
  accounts: readonly Draft<ResourceAccount>[],
  snapshot: Draft<Snapshot>,
  linksTold = false,
): void {
  const isTold = linksTold || accounts.some(({ associatedType }) => associatedType !== 'None');
  // The right namesake may be in the list that failed.
  if (isTold || !callersKnown(snapshot)) return;
  const findAttendant = finderBySlug(snapshot.autoAttendants);
  const findQueue = finderBySlug(snapshot.callQueues);
  for (const account of accounts) {
    const slug = normalizeLookupName(account.displayName);
    if (!slug) continue;
    const attendant = findAttendant(slug);
    const queue = findQueue(slug);
    if (attendant && !queue) link(account, 'AutoAttendant', attendant);
    if (queue && !attendant) link(account, 'CallQueue', queue);
  }
}

function link(account: Draft<ResourceAccount>, type: 'AutoAttendant' | 'CallQueue', application: VoiceApplication) {
  account.associatedType = type;
  account.associatedName = application.name;
  account.associatedId = application.identity || undefined;
  const isListed = application.resourceAccounts.some(({ upn }) => upn === account.userPrincipalName);
  if (!isListed) application.resourceAccounts.push(referenceTo(account));
}
