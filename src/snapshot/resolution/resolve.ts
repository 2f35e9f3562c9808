import { groupBy } from '../../core/collections';
import { normalizePhone } from '../../core/text';
import type { Draft } from '../../core/values';
import { withoutTag } from '../parsing/directRouting';
import { locationName } from '../parsing/emergency';
import type { PhoneNumber, ResourceAccount, Snapshot, VoiceUser } from '../record';
import { resolveAttendant } from './attendants';
import { firstMatchBy } from './firstMatch';
import { linkResourceAccountsByName } from './linking';
import { isUnassigned, looksLikeId, NameDirectory, prettyTarget } from './nameDirectory';
import { resolveQueue, type UserFinder, userFinder } from './queues';

/** Feature types that let a resource account answer calls. */
const VOICE_LICENCES = ['VoiceApp', 'PhoneSystem'];

/**
 * Replaces ids and codes by names, in place. Runs once, on a snapshot that was just parsed or generated. `linksTold` says
 * that whoever has a resource account is known, also where nobody has one.
 */
export function resolveSnapshot(snapshot: Draft<Snapshot>, linksTold = false): void {
  const directory = directoryOf(snapshot);
  linkResourceAccountsByName(snapshot.resourceAccounts, snapshot, linksTold);
  for (const attendant of snapshot.autoAttendants) resolveAttendant(attendant, directory);
  const findUser = userFinder(snapshot.users);
  for (const queue of snapshot.callQueues) resolveQueue(queue, directory, snapshot.users, findUser);
  for (const number of snapshot.phoneNumbers) resolveNumber(number, directory);
  markLicensed(snapshot.resourceAccounts, findUser);
  snapshot.users = withoutResourceAccounts(snapshot);
  countPolicyUsers(snapshot);
  locateUsers(snapshot, directory);
}

function directoryOf(snapshot: Snapshot): NameDirectory {
  const directory = new NameDirectory();
  for (const { identity, name } of snapshot.autoAttendants) directory.add(identity, name, 'Auto attendant');
  for (const { identity, name } of snapshot.callQueues) directory.add(identity, name, 'Call queue');
  for (const user of snapshot.users) {
    const kind = isApplicationInstance(user) ? 'Resource account' : 'Gebruiker';
    directory.addUnder([user.objectId, user.userPrincipalName], user.displayName, kind);
  }
  for (const location of snapshot.emergencyLocations) {
    directory.add(location.identity, locationName(location), 'Locatie');
  }
  // Last, because the user list holds them too.
  for (const { objectId, identity, userPrincipalName, displayName } of snapshot.resourceAccounts) {
    directory.addUnder([objectId, identity, userPrincipalName], displayName, 'Resource account');
  }
  return directory;
}

function isApplicationInstance({ interpretedUserType = '' }: VoiceUser): boolean {
  return /applicationinstance|resource/i.test(interpretedUserType);
}

function resolveNumber(number: Draft<PhoneNumber>, directory: NameDirectory): void {
  const { assignedTo } = number;
  const holder = prettyTarget(number.assignedPstnTargetId || assignedTo, directory);
  if (holder) {
    number.assignedDisplayName = holder;
    if (!assignedTo || looksLikeId(assignedTo) || isUnassigned(assignedTo)) number.assignedTo = holder;
  }
  if (number.locationId) {
    number.locationName = directory.resolve(number.locationId)?.name || number.placeName || number.locationName;
  }
}

/** The cmdlet for resource accounts tells no licence, but the user list holds them with what they are licensed for. */
function markLicensed(accounts: readonly Draft<ResourceAccount>[], findUser: UserFinder): void {
  for (const account of accounts) {
    const features = findUser(account.objectId, account.userPrincipalName)?.featureTypes;
    if (features?.some((feature) => VOICE_LICENCES.includes(feature))) account.licensed = true;
  }
}

function withoutResourceAccounts({ users, resourceAccounts }: Draft<Snapshot>): Draft<VoiceUser>[] {
  const findAccount = firstMatchBy(resourceAccounts, (account) => account.userPrincipalName.toLowerCase());
  return users.filter((user) => !findAccount(user.userPrincipalName.toLowerCase()) && !isApplicationInstance(user));
}

/** Who has no policy of their own falls under the one named "Global". */
function countPolicyUsers({ users, voiceRoutingPolicies }: Draft<Snapshot>): void {
  const usersOf = groupBy(users, (user) => withoutTag(user.voiceRoutingPolicy) || 'Global');
  for (const policy of voiceRoutingPolicies) {
    policy.assignedUserCount = usersOf.get(withoutTag(policy.identity))?.length ?? 0;
  }
}

/** Teams keeps the emergency location on the number rather than on the user, who may have a private line besides. */
function locateUsers({ users, phoneNumbers }: Draft<Snapshot>, directory: NameDirectory): void {
  const findLine = firstMatchBy(phoneNumbers, (number) => normalizePhone(number.telephoneNumber));
  // The list may leave out the extension of a line.
  const findHeld = firstMatchBy(
    phoneNumbers.filter(({ assignmentCategory }) => assignmentCategory !== 'Private'),
    (number) => number.assignedPstnTargetId?.toLowerCase(),
    (number) => number.assignedTo?.toLowerCase(),
  );
  for (const user of users) {
    if (user.emergencyLocation) continue;
    if (!user.locationId) {
      const number =
        findLine(normalizePhone(user.lineUri || user.telephoneNumber)) ??
        findHeld(user.objectId?.toLowerCase(), user.userPrincipalName.toLowerCase());
      if (!number?.locationId) continue;
      user.locationId = number.locationId;
      user.emergencyLocation = number.locationName;
    }
    user.emergencyLocation ||= directory.resolve(user.locationId)?.name;
  }
}
