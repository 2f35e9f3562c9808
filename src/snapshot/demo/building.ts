/*
 * Builds draft records for demo snapshots from a few given fields and fills in the rest with fixed
 * defaults. Menu options made by demoOption or transfer go into demoFlow, and the slots of openOn
 * and the entries of wholeDays fit the hours and holidays of an attendant. The builders return new
 * objects and keep no state, whereas countNumbersAtLocations changes a whole draft and depends on
 * its lists being filled first.
 */
import { groupBy } from '../../core/collections';
import { type Draft, definedFields } from '../../core/values';
import type {
  AutoAttendant,
  BusinessHoursSlot,
  CallFlow,
  CallQueue,
  HolidayEntry,
  MenuOption,
  PhoneNumber,
  PstnGateway,
  ResourceAccount,
  Snapshot,
} from '../record';

// The pieces from which both demo tenants are put together.

/** A record of which only the named fields must be given. */
export type Given<Item, Key extends keyof Draft<Item>> = Pick<Draft<Item>, Key> & Partial<Draft<Item>>;

/**
 * Settings are spread last, so they win over the defaults, and a key given as undefined does so
 * too. The default arrays are made anew in each call, so no two records share one.
 */
export function demoAttendant({
  identity,
  name,
  ...settings
}: Given<AutoAttendant, 'identity' | 'name'>): Draft<AutoAttendant> {
  return {
    identity,
    name,
    languageId: 'nl-BE',
    timeZone: 'Romance Standard Time',
    businessHours: [],
    holidays: [],
    resourceAccounts: [],
    audioFiles: [],
    ...settings,
  };
}

export function demoQueue({ identity, name, ...settings }: Given<CallQueue, 'identity' | 'name'>): Draft<CallQueue> {
  return {
    identity,
    name,
    agents: [],
    timeoutDestination: '',
    overflowDestination: '',
    noAgentDestination: '',
    resourceAccounts: [],
    ...settings,
  };
}

export function demoFlow(
  name: string,
  { greeting, menuPrompt }: Pick<CallFlow, 'greeting' | 'menuPrompt'>,
  menuOptions: Draft<MenuOption>[],
): Draft<CallFlow> {
  return definedFields({ name, greeting, greetingType: greeting && 'TextToSpeech', menuPrompt, menuOptions });
}

type Target = Pick<MenuOption, 'destination' | 'destinationType' | 'destinationId'>;

export function demoOption(key: string, action: string, target: Target = {}): Draft<MenuOption> {
  return { dtmfResponse: key, voiceResponses: [], action, ...target };
}

export function transfer(key: string, destination: string, target: Target = {}): Draft<MenuOption> {
  return demoOption(key, 'TransferCallToTarget', { destination, ...target });
}

export const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'] as const;

/**
 * Copies the ranges for each day, so that changing one slot of the draft leaves the other days
 * alone. One range over WEEKDAYS gives five slots.
 */
export function openOn(days: readonly string[], ...ranges: string[]): Draft<BusinessHoursSlot>[] {
  return days.map((day) => ({ day, ranges: [...ranges] }));
}

/** From the midnight that starts one date to the midnight that starts the other. */
export function wholeDays(name: string, from: string, until: string): Draft<HolidayEntry> {
  return { name, startDate: `${from}T00:00:00`, endDate: `${until}T00:00:00` };
}

export function demoAccount({
  objectId = '',
  displayName,
  userPrincipalName,
  phoneNumber,
  ...rest
}: Given<ResourceAccount, 'displayName' | 'userPrincipalName' | 'associatedType'>): Draft<ResourceAccount> {
  // An associatedType other than 'AutoAttendant' gives 'Call Queue'. rest comes last, so a caller
  // can still set another applicationType.
  return definedFields({
    identity: '',
    objectId,
    displayName,
    userPrincipalName,
    phoneNumber,
    applicationId: '',
    applicationType: rest.associatedType === 'AutoAttendant' ? 'Auto Attendant' : 'Call Queue',
    ...rest,
  });
}

export const RESOURCE_ACCOUNT_LICENSE = 'Teams Phone Resource Account';

/**
 * Without an assignment the number has no holder, so isAssigned counts it as unassigned.
 */
export function demoNumber(telephoneNumber: string, assignment: Partial<Draft<PhoneNumber>> = {}): Draft<PhoneNumber> {
  return { telephoneNumber, numberType: 'DirectRouting', capability: [], ...assignment };
}

/**
 * Must run after the numbers and locations are in the draft, as it overwrites each assignedCount
 * in place with how many phone numbers have the location's identity as their locationId. Three
 * such numbers give 3, none gives 0.
 */
export function countNumbersAtLocations({ emergencyLocations, phoneNumbers }: Draft<Snapshot>): void {
  const numbersAt = groupBy(phoneNumbers, ({ locationId }) => locationId);
  for (const location of emergencyLocations) {
    location.assignedCount = numbersAt.get(location.identity)?.length ?? 0;
  }
}

export function voiceSettings(voiceRoutingPolicy = 'BE-National') {
  return {
    enterpriseVoiceEnabled: true,
    voiceRoutingPolicy,
    callingPolicy: 'AllowCalling',
    dialPlan: 'BE',
    featureTypes: ['PhoneSystem'],
  };
}

/**
 * userLine('+321', '9') gives the lineUri "tel:+321;ext=9" and keeps both parts as separate fields
 * too.
 */
export function userLine(number: string, extension: string) {
  return { lineUri: `tel:${number};ext=${extension}`, telephoneNumber: number, extension };
}

/** An SBC with nothing to remark on. */
export function soundGateway(identity: string, fqdn: string, maxConcurrentSessions: number): PstnGateway {
  return {
    identity,
    fqdn,
    enabled: true,
    sipSignalingPort: 5061,
    maxConcurrentSessions,
    mediaBypass: true,
    failoverEnabled: true,
    forwardPai: true,
    sendSipOptions: true,
  };
}
