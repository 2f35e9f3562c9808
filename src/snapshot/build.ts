/*
 * Turns a folder with one JSON file per collector into a snapshot. A single caching reader serves
 * the whole build: for the errors, for the items and for the question whether the voice app files
 * tell their accounts. The items are parsed into lists, the draft made of them is resolved in
 * place, and the health checks run last, on the resolved data. Errors of the main collectors make
 * the snapshot partial, while those of the auxiliary ones are only recorded.
 */
import { nowIso } from '../core/clock';
import { APP_VERSION } from '../core/constants';
import { appLang } from '../core/messages/main';
import type { CustomerProfile } from '../core/profiles/record';
import { type Draft, newId } from '../core/values';
import { VOICE_APP_COLLECTORS } from './failedCollector';
import { runHealthChecks } from './health/checks';
import { parseAutoAttendants } from './parsing/attendants/autoAttendants';
import { parseCallQueues } from './parsing/callQueues';
import { type CmdletOutput, collectErrors, readCmdletFile } from './parsing/collectorFile';
import {
  parseDialPlans,
  parseGateways,
  parsePstnUsages,
  parseVoiceRoutes,
  parseVoiceRoutingPolicies,
} from './parsing/directRouting';
import { parseCivicAddresses, parseEmergencyLocations } from './parsing/emergency';
import { parsePhoneNumbers } from './parsing/phoneNumbers';
import { associationsFrom, parseResourceAccounts, tellAccounts } from './parsing/resourceAccounts';
import { parseTenantInfo } from './parsing/tenant';
import { parseCallingPolicies, parseUsers } from './parsing/users';
import {
  AUXILIARY_COLLECTORS,
  type AuxiliaryCollectorName,
  COLLECTORS,
  type CollectorName,
  type Snapshot,
} from './record';
import { linkResourceAccounts } from './resolution/linking';
import { resolveSnapshot } from './resolution/resolve';

/**
 * The items are raw output of unknown shape, so every parser has to check what it gets.
 */
type ItemsOf = (collector: CollectorName | AuxiliaryCollectorName) => readonly unknown[];

type FileReader = (fileName: string) => CmdletOutput;

/** Turns the files of one collection into a resolved and checked snapshot. A failed collector makes it partial. */
export function buildSnapshot(profile: CustomerProfile, folder: string): Snapshot {
  const read = readingOnce(folder);
  const snapshot = parseCollection(profile, folder, read);
  // This looks at the raw items, and one collector that tells its accounts is enough.
  const linksTold = VOICE_APP_COLLECTORS.some((collector) => tellAccounts(read(fileOf(collector)).items));
  // It changes the draft itself, so it has to run before the checks, which would otherwise judge
  // unresolved data.
  resolveSnapshot(snapshot, linksTold);
  return { ...snapshot, healthChecks: runHealthChecks(snapshot, appLang()) };
}

function parseCollection(profile: CustomerProfile, folder: string, read: FileReader): Draft<Snapshot> {
  const itemsOf: ItemsOf = (collector) => read(fileOf(collector)).items;
  const errors = collectErrors(folder, COLLECTORS.map(fileOf), read);
  // These don't count for partial. Without any such error the key is left out of the snapshot,
  // because spreading false adds nothing.
  const auxiliaryErrors = collectErrors(folder, AUXILIARY_COLLECTORS.map(fileOf), read);
  // An empty domain or id gives way to the one in the profile, so a failed tenant file still
  // leaves the snapshot with a tenant if the profile names one.
  const tenant = parseTenantInfo(itemsOf('tenant'));
  return {
    id: newId(),
    profileId: profile.id,
    createdAt: nowIso(),
    customerName: profile.name,
    tenantDomain: tenant.tenantDomain || profile.tenantDomain || '',
    tenantId: tenant.tenantId || profile.tenantId || undefined,
    appVersion: APP_VERSION,
    partial: Object.keys(errors).length > 0,
    errors,
    ...(Object.keys(auxiliaryErrors).length > 0 && { auxiliaryErrors }),
    ...parseLists(itemsOf),
    healthChecks: [],
  };
}

function fileOf(collector: string): string {
  return `${collector}.json`;
}

/** A file is asked for its error and for its items, and parsing it is the dearest step of a build. */
function readingOnce(folder: string): FileReader {
  // The map lives as long as one build, so a later build of the same folder reads its files
  // afresh.
  const outputs = new Map<string, CmdletOutput>();
  return (fileName) => {
    const output = outputs.get(fileName) ?? readCmdletFile(folder, fileName);
    outputs.set(fileName, output);
    return output;
  };
}

/**
 * The order follows from what the parsers need: accounts take the attendants and queues, numbers
 * take users and accounts, emergency locations take users and numbers, civic addresses take those
 * locations, and usages take the routes.
 */
function parseLists(itemsOf: ItemsOf) {
  const autoAttendants = parseAutoAttendants(
    itemsOf('autoAttendants'),
    itemsOf('autoAttendantHolidays'),
    itemsOf('schedules'),
  );
  const callQueues = parseCallQueues(itemsOf('callQueues'));
  const users = parseUsers(itemsOf('users'));
  // The lists of the attendants and queues themselves go before the associations. An account that
  // cq1 lists but that an association gives to aa1 ends up with the attendant.
  const resourceAccounts = parseResourceAccounts(
    itemsOf('resourceAccounts'),
    [
      ...associationsFrom(itemsOf('autoAttendants'), 'AutoAttendant'),
      ...associationsFrom(itemsOf('callQueues'), 'CallQueue'),
      ...itemsOf('associations'),
    ],
    autoAttendants,
    callQueues,
  );
  // Works on the lists in place: the attendants and queues returned below carry their accounts
  // because of this call.
  linkResourceAccounts(resourceAccounts, autoAttendants, callQueues);
  const phoneNumbers = parsePhoneNumbers(itemsOf('phoneNumbers'), users, resourceAccounts);
  const emergencyLocations = parseEmergencyLocations(itemsOf('emergencyLocations'), users, phoneNumbers);
  const voiceRoutes = parseVoiceRoutes(itemsOf('voiceRoutes'));
  return {
    resourceAccounts,
    autoAttendants,
    callQueues,
    users,
    gateways: parseGateways(itemsOf('gateways')),
    voiceRoutes,
    voiceRoutingPolicies: parseVoiceRoutingPolicies(itemsOf('voiceRoutingPolicies')),
    pstnUsages: parsePstnUsages(itemsOf('pstnUsages'), voiceRoutes),
    dialPlans: parseDialPlans(itemsOf('dialPlans')),
    civicAddresses: parseCivicAddresses(itemsOf('civicAddresses'), emergencyLocations),
    emergencyLocations,
    phoneNumbers,
    callingPolicies: parseCallingPolicies(itemsOf('callingPolicies')),
  };
}
