/*
 * Builds resource accounts from application instances and links each to the attendant or queue it
 * serves. Associations are indexed under every account key they carry, and each instance then
 * looks itself up by its own ids. The link's type and name come from the association together with
 * the names of the parsed attendants and queues. Associations can also be derived from the account
 * lists of attendants and queues, in the same shape as the cmdlet's.
 */
import { normalizePhone } from '../../core/text';
import type { AutoAttendant, CallQueue, ResourceAccount } from '../record';
import { inferAppType, mapAssociationType } from './codes';
import { extractGuid, optionalStr, rec, str, strList } from './readers';

type Link = Pick<ResourceAccount, 'associatedType' | 'associatedName' | 'associatedId'>;
type NamesById = ReadonlyMap<string | undefined, string | undefined>;

const ACCOUNT_KEYS = ['ObjectId', 'Identity', 'ApplicationId', 'Id', 'AssociatedIdentity'];

export function parseResourceAccounts(
  instances: readonly unknown[],
  associations: readonly unknown[],
  attendants: readonly AutoAttendant[],
  queues: readonly CallQueue[],
): ResourceAccount[] {
  const associationOf = indexAssociations(associations);
  const attendantNames = namesById(attendants);
  const queueNames = namesById(queues);
  return instances.map((item) => {
    const account = parseInstance(item);
    // The principal name is read from the item again because the parsed one may hold the
    // ApplicationId instead, which is also an index key and could match another account's
    // association. Blank keys find nothing, since the index has none.
    const association = [account.objectId, str(item, 'UserPrincipalName'), account.identity]
      .map((key) => associationOf.get(key.toLowerCase()))
      .find(Boolean);
    return { ...account, ...parseLink(association, attendantNames, queueNames) };
  });
}

/** Attendants and queues list their accounts too, which serves where an association could not be read. */
export function associationsFrom(applications: readonly unknown[], type: 'AutoAttendant' | 'CallQueue'): unknown[] {
  // Gives one association per listed account, under property names that indexAssociations and
  // parseLink read.
  return applications.flatMap((application) =>
    strList(application, 'ApplicationInstances').map((account) => ({
      Id: account,
      ConfigurationId: str(application, 'Identity', 'Id', 'Guid'),
      ConfigurationType: type,
    })),
  );
}

/** Whether they do, be it with an empty list. */
export function tellAccounts(applications: readonly unknown[]): boolean {
  // The in operator throws on a primitive, hence rec. It looks for this exact spelling and counts
  // a null or empty value as told.
  return applications.some((application) => 'ApplicationInstances' in rec(application));
}

function parseInstance(item: unknown): Omit<ResourceAccount, keyof Link> {
  const identity = str(item, 'Identity');
  const applicationId = str(item, 'ApplicationId');
  // Without an id property, objectId becomes the GUID found inside the identity, in lower case, or
  // else the whole identity.
  return {
    identity,
    objectId: str(item, 'ObjectId', 'Id', 'Guid') || extractGuid(identity) || identity,
    displayName: str(item, 'DisplayName') || str(item, 'UserPrincipalName'),
    userPrincipalName: str(item, 'UserPrincipalName', 'ApplicationId'),
    phoneNumber: normalizePhone(str(item, 'PhoneNumber', 'TelephoneNumber', 'LineURI')) || undefined,
    applicationId,
    applicationType: inferAppType(applicationId),
    usageLocation: optionalStr(item, 'UsageLocation'),
    licenseStatus: optionalStr(item, 'AccountType', 'LicenseStatus'),
  };
}

function indexAssociations(associations: readonly unknown[]): Map<string, unknown> {
  const index = new Map<string, unknown>();
  for (const association of associations) {
    // One association is stored under up to five keys, so any of them finds it. Where two share a
    // key, the later one replaces the earlier.
    for (const property of ACCOUNT_KEYS) {
      const key = str(association, property).toLowerCase();
      if (key) index.set(key, association);
    }
  }
  return index;
}

function namesById(applications: readonly (AutoAttendant | CallQueue)[]): NamesById {
  return new Map(applications.map(({ identity, name }) => [identity.toLowerCase(), name || undefined]));
}

function parseLink(association: unknown, attendantNames: NamesById, queueNames: NamesById): Link {
  const associatedId = optionalStr(association, 'ConfigurationId', 'AssociatedId', 'ConfigurationIdentity');
  const type = mapAssociationType(str(association, 'ConfigurationType', 'Type'));
  const key = associatedId?.toLowerCase();
  // Either the stated type or a known id is enough. Attendants are tested first, so an id found
  // among them wins even over a stated type of CallQueue. The name stays undefined when only the
  // type matched.
  if (type === 'AutoAttendant' || attendantNames.has(key)) {
    return { associatedType: 'AutoAttendant', associatedName: attendantNames.get(key), associatedId };
  }
  if (type === 'CallQueue' || queueNames.has(key)) {
    return { associatedType: 'CallQueue', associatedName: queueNames.get(key), associatedId };
  }
  // An id that fits neither kind is kept as Unknown; None means that there is no id at all.
  return { associatedType: associatedId ? 'Unknown' : 'None', associatedName: undefined, associatedId };
}
