import { normalizePhone } from '../../core/text';
import type { Draft } from '../../core/values';
import type { PhoneNumber, Snapshot, VoiceUser } from '../record';
import { resolveAttendant } from './attendants';
import { firstMatchBy } from './firstMatch';
import { linkResourceAccountsByName } from './linking';
import { isUnassigned, looksLikeId, NameDirectory, prettyTarget } from './nameDirectory';
import { resolveQueue, userFinder } from './queues';

/** Replaces ids and codes by names, in place. Runs once, on a snapshot that was just parsed or generated. */
export function resolveSnapshot(snapshot: Draft<Snapshot>): void {
  const directory = directoryOf(snapshot);
  linkResourceAccountsByName(snapshot.resourceAccounts, snapshot, directory);
  for (const attendant of snapshot.autoAttendants) resolveAttendant(attendant, directory);
  const findUser = userFinder(snapshot.users);
  for (const queue of snapshot.callQueues) resolveQueue(queue, directory, snapshot.users, findUser);
  for (const number of snapshot.phoneNumbers) resolveNumber(number, directory);
  snapshot.users = withoutResourceAccounts(snapshot);
  locateUsers(snapshot, directory);
}

function directoryOf(snapshot: Snapshot): NameDirectory {
  const directory = new NameDirectory();
  for (const { identity, name } of snapshot.autoAttendants) directory.add(identity, name, 'Auto attendant');
  for (const { identity, name } of snapshot.callQueues) directory.add(identity, name, 'Call queue');
  for (const { objectId, identity, userPrincipalName, displayName } of snapshot.resourceAccounts) {
    directory.addUnder([objectId, identity, userPrincipalName], displayName, 'Resource account');
  }
  for (const { objectId, userPrincipalName, displayName } of snapshot.users) {
    directory.addUnder([objectId, userPrincipalName], displayName, 'Gebruiker');
  }
  for (const { identity, description, location } of snapshot.emergencyLocations) {
    directory.add(identity, description || location || identity, 'Locatie');
  }
  return directory;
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

function withoutResourceAccounts({ users, resourceAccounts }: Draft<Snapshot>): Draft<VoiceUser>[] {
  const findAccount = firstMatchBy(resourceAccounts, (account) => account.userPrincipalName.toLowerCase());
  return users.filter(
    (user) =>
      !findAccount(user.userPrincipalName.toLowerCase()) &&
      !/applicationinstance|resource/i.test(user.interpretedUserType ?? ''),
  );
}

/** Teams keeps the emergency location on the number rather than on the user. */
function locateUsers({ users, phoneNumbers }: Draft<Snapshot>, directory: NameDirectory): void {
  const findNumber = firstMatchBy(
    phoneNumbers,
    (number) => number.assignedPstnTargetId?.toLowerCase(),
    (number) => number.assignedTo?.toLowerCase(),
    (number) => normalizePhone(number.telephoneNumber),
  );
  for (const user of users) {
    if (user.emergencyLocation) continue;
    if (!user.locationId) {
      const line = normalizePhone(user.lineUri || user.telephoneNumber);
      const number = findNumber(user.objectId?.toLowerCase(), user.userPrincipalName.toLowerCase(), line);
      if (!number?.locationId) continue;
      user.locationId = number.locationId;
      user.emergencyLocation = number.locationName;
    }
    user.emergencyLocation ||= directory.resolve(user.locationId)?.name;
  }
}
