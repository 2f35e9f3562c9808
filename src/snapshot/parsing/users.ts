import { normalizePhone } from '../../core/text';
import type { Draft } from '../../core/values';
import type { CallingPolicy, VoiceUser } from '../record';
import { locationIdOf } from './emergency';
import { bool, extractGuid, optionalStr, str, strList } from './readers';

const VOICE_FEATURE = /phone|calling|mco/i;

export function parseUsers(items: readonly unknown[]): Draft<VoiceUser>[] {
  return items.map(parseUser);
}

function parseUser(item: unknown): Draft<VoiceUser> {
  const userPrincipalName = str(item, 'UserPrincipalName');
  const line = normalizePhone(str(item, 'LineURI', 'LineUri', 'TelephoneNumber'));
  const [firstNumber] = strList(item, 'TelephoneNumbers', 'OnPremLineURI');
  const features = strList(item, 'FeatureTypes', 'AssignedPlan');
  return {
    objectId: str(item, 'ObjectId', 'Id', 'Guid') || extractGuid(str(item, 'Identity')),
    displayName: str(item, 'DisplayName') || userPrincipalName,
    userPrincipalName,
    lineUri: line || firstNumber || undefined,
    telephoneNumber: firstNumber || line || undefined,
    extension: extractExtension(line),
    enterpriseVoiceEnabled: bool(item, 'EnterpriseVoiceEnabled'),
    voiceRoutingPolicy: optionalStr(item, 'OnlineVoiceRoutingPolicy', 'VoiceRoutingPolicy'),
    callingPolicy: optionalStr(item, 'TeamsCallingPolicy'),
    dialPlan: optionalStr(item, 'TenantDialPlan', 'DialPlan'),
    emergencyLocation: optionalStr(item, 'LocationPolicy', 'EmergencyLocationDescription'),
    civicAddress: optionalStr(item, 'StreetAddress', 'City'),
    locationId: locationIdOf(item),
    featureTypes: features,
    licenseStatus: features.filter((feature) => VOICE_FEATURE.test(feature)).join(', ') || undefined,
    interpretedUserType: optionalStr(item, 'InterpretedUserType'),
  };
}

export function extractExtension(lineUri?: string): string | undefined {
  return lineUri?.match(/;ext=(\d+)/i)?.[1];
}

export function parseCallingPolicies(items: readonly unknown[]): CallingPolicy[] {
  return items.map((item) => ({ identity: str(item, 'Identity'), description: optionalStr(item, 'Description') }));
}
