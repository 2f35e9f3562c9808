/*
 * Turns user items into voice users and reads calling policies. Deleted users are dropped first;
 * the rest get their numbers, policies and features from whichever property spelling is filled.
 * Policies come from the user's own property or else from the effective assignments, matched by a
 * reduced type name.
 */
import { normalizePhone } from '../../core/text';
import type { Draft } from '../../core/values';
import type { CallingPolicy, VoiceUser } from '../record';
import { locationIdOf } from './emergency';
import { bool, extractGuid, list, optionalStr, pick, str, strList } from './readers';

/**
 * Matches anywhere in a feature name; the matching features are joined into licenseStatus.
 */
const VOICE_FEATURE = /phone|calling|mco/i;

/** Cmdlets and modules differ in whether the type of a policy has them. */
const POLICY_PREFIX = /teams|online/g;

/** Without those who were deleted: the cmdlet lists them for another 30 days. */
export function parseUsers(items: readonly unknown[]): Draft<VoiceUser>[] {
  return items.filter((item) => !pick(item, 'SoftDeletionTimestamp')).map(parseUser);
}

function parseUser(item: unknown): Draft<VoiceUser> {
  const userPrincipalName = str(item, 'UserPrincipalName');
  const line = normalizePhone(str(item, 'LineURI', 'LineUri', 'TelephoneNumber'));
  const [firstNumber] = strList(item, 'TelephoneNumbers', 'OnPremLineURI');
  const features = strList(item, 'FeatureTypes', 'AssignedPlan');
  // The two number fields fill in for each other: lineUri prefers the line, telephoneNumber the
  // first listed number. The extension is taken from the line alone, so a user with only a listed
  // number has none.
  return {
    objectId: str(item, 'ObjectId', 'Id', 'Guid') || extractGuid(str(item, 'Identity')),
    displayName: str(item, 'DisplayName') || userPrincipalName,
    userPrincipalName,
    lineUri: line || firstNumber || undefined,
    telephoneNumber: firstNumber || line || undefined,
    extension: extractExtension(line),
    enterpriseVoiceEnabled: bool(item, 'EnterpriseVoiceEnabled'),
    voiceRoutingPolicy: policyOf(item, 'OnlineVoiceRoutingPolicy', 'VoiceRoutingPolicy'),
    callingPolicy: policyOf(item, 'TeamsCallingPolicy'),
    dialPlan: policyOf(item, 'TenantDialPlan', 'DialPlan'),
    sharedCallingPolicy: policyOf(item, 'TeamsSharedCallingRoutingPolicy'),
    emergencyLocation: optionalStr(item, 'LocationPolicy', 'EmergencyLocationDescription'),
    civicAddress: optionalStr(item, 'StreetAddress', 'City'),
    locationId: locationIdOf(item),
    featureTypes: features,
    licenseStatus: features.filter((feature) => VOICE_FEATURE.test(feature)).join(', ') || undefined,
    interpretedUserType: optionalStr(item, 'InterpretedUserType'),
  };
}

/** The property of a policy is blank where the user has it through a group; the effective assignments then tell. */
function policyOf(user: unknown, ...types: string[]): string | undefined {
  const own = optionalStr(user, ...types);
  if (own) return own;
  // Both sides go through policyType, so "OnlineVoiceRoutingPolicy" and "VoiceRoutingPolicy" each
  // become "voiceroutingpolicy" and match.
  const wanted = types.map(policyType);
  const effective = list(user, 'EffectivePolicyAssignments').find((assignment) =>
    wanted.includes(policyType(str(assignment, 'PolicyType'))),
  );
  const name = optionalStr(pick(effective, 'PolicyAssignment'), 'DisplayName');
  // An effective policy named Global is reported like no assignment. Only this path drops the
  // name; a value in the user's own property is returned as it stands.
  return name === 'Global' ? undefined : name;
}

function policyType(name: string): string {
  // Lower case has to come first, as the prefix pattern has only small letters.
  return name.toLowerCase().replace(POLICY_PREFIX, '');
}

export function extractExtension(lineUri?: string): string | undefined {
  // "+3291;ext=45" gives "45"; a line without an extension, or no line, gives undefined.
  return lineUri?.match(/;ext=(\d+)/i)?.[1];
}

export function parseCallingPolicies(items: readonly unknown[]): CallingPolicy[] {
  return items.map((item) => ({ identity: str(item, 'Identity'), description: optionalStr(item, 'Description') }));
}
