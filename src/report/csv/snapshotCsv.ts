/*
 * Turns the lists of a snapshot into CSV files, one for each collector in `SOURCES`. Every list
 * comes with a set of columns: the keys are the headers, and the functions each read one cell from
 * an item. The inner `write` applies them to all items and leaves quoting and saving to
 * `writeCsv`. A collector's error suppresses its file, whereas an empty list still gives one with
 * headers.
 */
import type { CollectorName, Snapshot } from '../../snapshot/record';
import { type CsvValue, writeCsv } from './csvFile';

/** The value of each column, by its header. */
type Columns<Item> = Readonly<Record<string, (item: Item) => CsvValue>>;

/** The collector behind each file. */
const SOURCES = {
  'resource-accounts.csv': 'resourceAccounts',
  'auto-attendants.csv': 'autoAttendants',
  'call-queues.csv': 'callQueues',
  'users.csv': 'users',
  'phone-numbers.csv': 'phoneNumbers',
  'gateways.csv': 'gateways',
} as const satisfies Record<string, CollectorName>;

/**
 * Holds all the possible names, also those that a particular export leaves out.
 */
export const SNAPSHOT_CSV_NAMES: readonly string[] = Object.keys(SOURCES);

/** Writes the snapshot's raw values as six files, without those of lists that were not collected. Answers their paths. */
export function exportAllCsv(snapshot: Snapshot, folder: string): string[] {
  // Answers no path or one, in an array, so that the caller can spread it. Headers and cells line
  // up because `Object.keys` and `Object.values` follow the same order, that in which the columns
  // are written. A header that reads as a whole number would break this order by moving to the
  // front.
  const write = <Item>(name: keyof typeof SOURCES, items: readonly Item[], columns: Columns<Item>) => {
    // Without this check, a failed collection would look like a tenant that has no such items.
    if (snapshot.errors[SOURCES[name]]) return [];
    const rows = items.map((item) => Object.values(columns).map((cellOf) => cellOf(item)));
    return [writeCsv(folder, name, Object.keys(columns), rows)];
  };
  return [
    ...write('resource-accounts.csv', snapshot.resourceAccounts, {
      DisplayName: (account) => account.displayName,
      UPN: (account) => account.userPrincipalName,
      Phone: (account) => account.phoneNumber,
      AssociatedType: (account) => account.associatedType,
      AssociatedName: (account) => account.associatedName,
      ApplicationType: (account) => account.applicationType,
    }),
    ...write('auto-attendants.csv', snapshot.autoAttendants, {
      Name: (attendant) => attendant.name,
      Identity: (attendant) => attendant.identity,
      Language: (attendant) => attendant.languageId,
      TimeZone: (attendant) => attendant.timeZone,
      ResourceAccounts: (attendant) => attendant.resourceAccounts.map((ref) => ref.phoneNumber || ref.upn).join('; '),
    }),
    ...write('call-queues.csv', snapshot.callQueues, {
      Name: (queue) => queue.name,
      Identity: (queue) => queue.identity,
      Routing: (queue) => queue.routingMethod,
      // The number of agents, not their names: two agents give `2`.
      Agents: (queue) => queue.agents.length,
      Timeout: (queue) => queue.timeoutAction,
      Overflow: (queue) => queue.overflowAction,
    }),
    ...write('users.csv', snapshot.users, {
      DisplayName: (user) => user.displayName,
      UPN: (user) => user.userPrincipalName,
      LineURI: (user) => user.lineUri,
      // Stays a boolean, so that `false` is written as such and differs from the empty cell of an
      // unknown value.
      EV: (user) => user.enterpriseVoiceEnabled,
      VoiceRoutingPolicy: (user) => user.voiceRoutingPolicy,
      CallingPolicy: (user) => user.callingPolicy,
      DialPlan: (user) => user.dialPlan,
      LocationId: (user) => user.locationId,
    }),
    ...write('phone-numbers.csv', snapshot.phoneNumbers, {
      Number: (number) => number.telephoneNumber,
      Type: (number) => number.numberType,
      AssignedTo: (number) => number.assignedTo,
      LocationId: (number) => number.locationId,
      ActivationState: (number) => number.activationState,
    }),
    ...write('gateways.csv', snapshot.gateways, {
      FQDN: (gateway) => gateway.fqdn,
      Enabled: (gateway) => gateway.enabled,
      SipPort: (gateway) => gateway.sipSignalingPort,
      // A limit of 0 is written as `0`; an absent one leaves the cell empty.
      MaxSessions: (gateway) => gateway.maxConcurrentSessions,
      MediaBypass: (gateway) => gateway.mediaBypass,
      SendSipOptions: (gateway) => gateway.sendSipOptions,
    }),
  ];
}
