import { firstFailedCollector } from '../snapshot/failedCollector';
import type { Snapshot } from '../snapshot/record';
import { namesOfPeople } from './namesOfPeople';

/** Each alone tells an item from all others: an address can change, an id cannot. The report marks it by the first. */
type Identities = readonly (string | undefined)[];

/** Each list bears the name of its collector. */
const IDENTITIES = {
  resourceAccounts: (snapshot) =>
    snapshot.resourceAccounts.map((item) => [item.userPrincipalName || item.identity, item.objectId]),
  autoAttendants: (snapshot) => snapshot.autoAttendants.map((item) => [item.identity]),
  callQueues: (snapshot) => snapshot.callQueues.map((item) => [item.identity]),
  users: (snapshot) => snapshot.users.map((item) => [item.userPrincipalName, item.objectId]),
  phoneNumbers: (snapshot) => snapshot.phoneNumbers.map((item) => [item.telephoneNumber]),
  gateways: (snapshot) => snapshot.gateways.map((item) => [item.fqdn || item.identity]),
} satisfies Record<string, (snapshot: Snapshot) => Identities[]>;

export type IdentityList = keyof typeof IDENTITIES;

const LISTS = Object.keys(IDENTITIES) as IdentityList[];

export function isIdentityList(list: string): list is IdentityList {
  return Object.hasOwn(IDENTITIES, list);
}

/** What a report knows of the previous export. Without it, nothing is marked new. */
export interface PreviousItems {
  readonly previousIdentities?: ReadonlySet<string>;
  /** The lists that could not be collected then: nobody knows which of their items are new. */
  readonly previousFailedLists?: readonly IdentityList[];
  /** The changes chapter quotes old values, and with them people who have since left or been renamed. */
  readonly previousPeople?: readonly string[];
}

/** The stable identities of a snapshot's items, exactly as they are stored. One of an older version may lack a list. */
export function collectIdentities(snapshot: Snapshot): Set<string> {
  const identities = LISTS.flatMap((list): Identities[] => (snapshot[list] ? IDENTITIES[list](snapshot) : []));
  return new Set(identities.flat().flatMap((identity) => identity || []));
}

/** The options that make a report mark what is new since that snapshot; to be spread into `ReportOptions`. */
export function previousOptions(previous: Snapshot | undefined): PreviousItems {
  if (!previous) return {};
  return {
    previousIdentities: collectIdentities(previous),
    previousFailedLists: LISTS.filter((list) => !previous[list] || firstFailedCollector(previous.errors, [list])),
    previousPeople: namesOfPeople(previous),
  };
}

/** Per list, because a resource account can also stand among the users. */
export function newIdentities(list: IdentityList, snapshot: Snapshot, previous: PreviousItems): Set<string> {
  const { previousIdentities, previousFailedLists } = previous;
  if (!previousIdentities || previousFailedLists?.includes(list)) return new Set();
  const isKnown = (identity?: string) => identity && previousIdentities.has(identity);
  const added = IDENTITIES[list](snapshot).filter((identities: Identities) => !identities.some(isKnown));
  return new Set(added.flatMap(([identity]) => identity || []));
}
