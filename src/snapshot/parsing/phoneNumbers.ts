/*
 * Turns the phone number items that a cmdlet returned into number records and names the holder of
 * each. Items are read one by one through the shared readers, while the users and resource
 * accounts, already parsed by then, serve as lookup lists. Both lists go into one finder that is
 * built once and used for every item.
 */
import { normalizePhone } from '../../core/text';
import type { Draft } from '../../core/values';
import type { PhoneNumber, ResourceAccount, VoiceUser } from '../record';
import { firstMatchBy } from '../resolution/firstMatch';
import { isUnassigned } from '../resolution/nameDirectory';
import { locationIdOf } from './emergency';
import { optionalStr, str, strList } from './readers';

export function parsePhoneNumbers(
  items: readonly unknown[],
  users: readonly VoiceUser[],
  accounts: readonly ResourceAccount[],
): Draft<PhoneNumber>[] {
  const holderOf = holderFinder(users, accounts);
  return items.map((item) => {
    // The first of the three properties with a value wins, so Id is read only when both number
    // properties are blank.
    const telephoneNumber = normalizePhone(str(item, 'TelephoneNumber', 'Number', 'Id'));
    const target = targetOf(item);
    return {
      telephoneNumber,
      numberType: optionalStr(item, 'NumberType'),
      activationState: optionalStr(item, 'ActivationState'),
      assignedPstnTargetId: target,
      assignedTo: target && holderOf(target, telephoneNumber),
      assignmentCategory: optionalStr(item, 'AssignmentCategory', 'CapabilityAssignment'),
      pstnAssignmentStatus: optionalStr(item, 'PstnAssignmentStatus'),
      isoCountryCode: optionalStr(item, 'IsoCountryCode'),
      placeName: optionalStr(item, 'PlaceName'),
      locationId: locationIdOf(item),
      capability: strList(item, 'Capability', 'NumberRangeFriendlyName'),
    };
  });
}

function targetOf(item: unknown): string | undefined {
  const target = str(item, 'AssignedPstnTargetId');
  // A blank target and one that counts as unassigned both become undefined, which leaves
  // assignedTo undefined as well.
  return target && !isUnassigned(target) ? target : undefined;
}

/** Finds the user principal name of whoever holds a number; an unknown target stands for itself. */
function holderFinder(users: readonly VoiceUser[], accounts: readonly ResourceAccount[]) {
  const findUser = firstMatchBy(
    users,
    (user) => user.objectId,
    (user) => user.userPrincipalName,
    (user) => user.lineUri,
  );
  const findAccount = firstMatchBy(
    accounts,
    (account) => account.objectId,
    (account) => account.phoneNumber,
  );
  // The arguments follow the order of the selectors: the target is compared with a user's object
  // id and principal name, the number with the line. The || also passes over a match whose
  // principal name is empty, so the search goes on to the accounts and ends at the target itself.
  return (target: string, number: string): string =>
    findUser(target, target, number)?.userPrincipalName || findAccount(target, number)?.userPrincipalName || target;
}
