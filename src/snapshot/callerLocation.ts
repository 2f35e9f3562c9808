import type { VoiceUser } from './record';

export function hasNumber(user: VoiceUser): boolean {
  return Boolean(user.lineUri || user.telephoneNumber);
}

/** Teams passes on the location of the caller's number, so whoever has no number needs no location. */
export function lacksEmergencyLocation(user: VoiceUser): boolean {
  const isLocated = user.locationId || user.emergencyLocation || user.sharedCallingPolicy;
  return user.enterpriseVoiceEnabled === true && hasNumber(user) && !isLocated;
}
