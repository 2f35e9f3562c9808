/*
 * Builds the small demo tenant by hand for a customer profile. The helpers each return a part, and
 * smallTenant joins them into one snapshot, then adds the staff and counts the numbers per
 * location. Parts refer to each other by fixed identities such as aa-1, cq-1 and loc-1, so
 * renaming one means changing it wherever it is used, including in the staff module and the tests.
 */
import type { CustomerProfile } from '../../core/profiles/record';
import { type Draft, definedFields, newId } from '../../core/values';
import {
  type AutoAttendant,
  type CallQueue,
  emptySnapshot,
  type ResourceAccount,
  type Snapshot,
  type VoiceUser,
} from '../record';
import { referenceTo } from '../resolution/linking';
import {
  countNumbersAtLocations,
  demoAccount,
  demoAttendant,
  demoFlow,
  demoNumber,
  demoOption,
  demoQueue,
  openOn,
  RESOURCE_ACCOUNT_LICENSE,
  soundGateway,
  transfer,
  userLine,
  voiceSettings,
  WEEKDAYS,
  wholeDays,
} from './building';
import {
  DEMO_DOMAIN,
  FIRST_USER,
  HEAD_OFFICE_NUMBER,
  PRIMARY_SBC,
  RECEPTION_NUMBER,
  RECOVERY_SBC,
  SECOND_USER,
  samplePrincipalName,
} from './sampleNames';
import { addSampleStaff } from './sampleStaff';

/**
 * Ties the first agent of the reception queue to the first user; the agent carries this id in
 * place of a principal name.
 */
const FIRST_USER_ID = 'agent-guid-an';
const MOBILE_NUMBER = '+32470123456';

/** Hand-made and unresolved. Its flaws and raw cmdlet codes are meant: they give rules and resolution work to do. */
export function smallTenant(profile: CustomerProfile): Draft<Snapshot> {
  // An empty domain in the profile also falls back to the demo domain. The same value goes to
  // accounts, users and staff, so that number assignments match their owners.
  const domain = profile.tenantDomain || DEMO_DOMAIN;
  const { headOffice, reception, support } = accounts(domain);
  const [firstUser, secondUser] = namedUsers(domain);
  // Accounts and users are made beforehand because several parts need them: the numbers take their
  // principal names, and the attendant and queue take references to the accounts.
  const snapshot = emptySnapshot({
    id: newId(),
    profileId: profile.id,
    customerName: profile.name,
    tenantDomain: domain,
    tenantId: profile.tenantId || undefined,
    resourceAccounts: [headOffice, reception, support],
    autoAttendants: [headOfficeAttendant(headOffice), supportAttendant()],
    callQueues: [
      receptionQueue(reception, secondUser),
      demoQueue({ identity: 'cq-2', name: 'Recalibration (empty)', routingMethod: 'RoundRobin' }),
    ],
    users: [firstUser, secondUser],
    ...directRouting(),
    ...premises(profile.name),
    phoneNumbers: [
      demoNumber(HEAD_OFFICE_NUMBER, { assignedTo: headOffice.userPrincipalName, locationId: 'loc-1' }),
      demoNumber(RECEPTION_NUMBER, { assignedTo: reception.userPrincipalName, locationId: 'loc-1' }),
      demoNumber(FIRST_USER.number, { assignedTo: firstUser.userPrincipalName, locationId: 'loc-2' }),
      demoNumber('+3231234599'),
    ],
    callingPolicies: [{ identity: 'Tag:AllowCalling', description: 'Allow calling (default)' }],
  });
  // Comes after the snapshot is built, because it looks up queue cq-1 there to add agents.
  addSampleStaff(snapshot, domain);
  // Counts only what is in the list by now, so it must follow the staff and their numbers.
  countNumbersAtLocations(snapshot);
  // Staff without a location, or a profile without a tenant id, leave undefined values behind
  // until this point.
  return definedFields(snapshot);
}

/**
 * The phone numbers here repeat those in the snapshot's number list, and associatedId repeats the
 * identity of the attendant or queue. The support account has no number, which gives the
 * ra-no-number rule its one finding.
 */
function accounts(domain: string) {
  return {
    headOffice: demoAccount({
      displayName: 'AA-HeadOffice',
      userPrincipalName: `aa-headoffice@${domain}`,
      phoneNumber: HEAD_OFFICE_NUMBER,
      usageLocation: 'BE',
      licenseStatus: RESOURCE_ACCOUNT_LICENSE,
      associatedType: 'AutoAttendant',
      associatedName: 'Head office AA',
      associatedId: 'aa-1',
    }),
    reception: demoAccount({
      displayName: 'CQ-Reception',
      userPrincipalName: `cq-reception@${domain}`,
      phoneNumber: RECEPTION_NUMBER,
      usageLocation: 'BE',
      licenseStatus: RESOURCE_ACCOUNT_LICENSE,
      associatedType: 'CallQueue',
      associatedName: 'Reception',
      associatedId: 'cq-1',
    }),
    support: demoAccount({
      displayName: 'AA-Support-no-number',
      userPrincipalName: `aa-support@${domain}`,
      usageLocation: 'BE',
      licenseStatus: RESOURCE_ACCOUNT_LICENSE,
      associatedType: 'AutoAttendant',
      associatedName: 'Support AA',
      associatedId: 'aa-2',
    }),
  };
}

/**
 * A tuple, so that the caller can take both without checking for undefined. The second user has no
 * number, extension or location and is the one that the users-no-number rule finds.
 */
function namedUsers(domain: string): [Draft<VoiceUser>, Draft<VoiceUser>] {
  return [
    {
      objectId: FIRST_USER_ID,
      displayName: FIRST_USER.name,
      userPrincipalName: samplePrincipalName(FIRST_USER.name, domain),
      ...userLine(FIRST_USER.number, '501'),
      ...voiceSettings(),
      locationId: 'loc-2',
      licenseStatus: 'PhoneSystem',
    },
    {
      displayName: SECOND_USER.name,
      userPrincipalName: samplePrincipalName(SECOND_USER.name, domain),
      ...voiceSettings(),
    },
  ];
}

/**
 * The default flow uses action names, while the first option of the open flow uses bare codes.
 * Resolution has to turn that option, with tone 100 and destination cq-1, into a transfer to
 * Reception.
 */
function headOfficeAttendant(account: ResourceAccount): Draft<AutoAttendant> {
  // Friday has its own entry because it closes at 16:00, not 17:30, so the first line takes just
  // the four days before it. The staff party gives times as well as dates, since it starts at noon
  // and not at the start of a day.
  return demoAttendant({
    identity: 'aa-1',
    name: 'Head office AA',
    languageId: 'nl-NL',
    businessHours: [
      ...openOn(WEEKDAYS.slice(0, 4), '08:30–12:00', '13:00–17:30'),
      ...openOn(['Friday'], '08:30–12:00', '13:00–16:00'),
      ...openOn(['Saturday'], '09:00–12:00'),
    ],
    holidays: [
      wholeDays('Christmas', '2026-12-25', '2026-12-27'),
      wholeDays('New Year', '2027-01-01', '2027-01-02'),
      { name: 'Staff party', startDate: '2026-11-20T12:00:00', endDate: '2026-11-21T00:00:00' },
    ],
    defaultCallFlow: demoFlow('Default', { greeting: 'Welcome to our demo' }, [
      transfer('1', 'cq-1', { destinationType: 'ApplicationEndpoint' }),
      transfer('2', MOBILE_NUMBER, { destinationType: 'ExternalPstn' }),
      demoOption('0', 'TransferCallToOperator', { destination: 'Operator' }),
    ]),
    businessHoursCallFlow: demoFlow('Open', { greeting: 'Hello, please make a choice.' }, [
      demoOption('100', '2', { destination: 'cq-1', destinationType: '0' }),
      transfer('2', MOBILE_NUMBER),
    ]),
    afterHoursCallFlow: demoFlow('Closed', { greeting: 'Our office is closed.' }, [
      demoOption('1', 'DisconnectCall', { destination: 'Disconnect' }),
    ]),
    resourceAccounts: [referenceTo(account)],
    dialScope: 'Include: 1',
    audioFiles: ['welcome.wav'],
  });
}

/**
 * The destination matches no record in the sample, and no resource account is listed, although the
 * support account names aa-2. This is the attendant behind the aa-no-ra finding.
 */
function supportAttendant(): Draft<AutoAttendant> {
  return demoAttendant({
    identity: 'aa-2',
    name: 'Support AA',
    languageId: 'nl-NL',
    defaultCallFlow: demoFlow('Default', {}, [transfer('1', 'missing-guid-0000')]),
  });
}

/**
 * The timeout is written as code 1 with identity aa-1, which resolves to a forward to Head office
 * AA. That menu leads back to this queue, so the two refer to each other and neither can be
 * renamed alone. The second agent has opted out; the receptionists that addSampleStaff appends
 * have opted in.
 */
function receptionQueue(account: ResourceAccount, { displayName, userPrincipalName }: VoiceUser): Draft<CallQueue> {
  return demoQueue({
    identity: 'cq-1',
    name: 'Reception',
    languageId: 'nl-NL',
    routingMethod: 'Attendant',
    conferenceMode: true,
    presenceBasedRouting: true,
    allowOptOut: true,
    agents: [
      { objectId: FIRST_USER_ID, userPrincipalName: FIRST_USER_ID, optIn: true },
      { displayName, userPrincipalName, optIn: false },
    ],
    greeting: 'Please hold, we are connecting you.',
    greetingType: 'TextToSpeech',
    musicOnHoldType: 'Default',
    timeoutSeconds: 45,
    timeoutAction: '1',
    timeoutDestination: 'aa-1',
    overflowThreshold: 8,
    overflowAction: 'Disconnect',
    noAgentAction: 'Disconnect',
    resourceAccounts: [referenceTo(account)],
  });
}

/**
 * The gateway names are constants and do not follow the customer's domain. The recovery gateway is
 * written out in full because it sends no SIP options, which is what the sbc-no-options rule
 * finds. It is in no route. The dial plan turns a national number into the form that the route
 * expects: 031234567 loses its 0 and becomes +3231234567, which matches the +32 pattern.
 */
function directRouting(): Partial<Draft<Snapshot>> {
  return {
    gateways: [
      soundGateway(PRIMARY_SBC, PRIMARY_SBC, 50),
      {
        identity: RECOVERY_SBC,
        fqdn: RECOVERY_SBC,
        enabled: true,
        sipSignalingPort: 5061,
        maxConcurrentSessions: 25,
        mediaBypass: false,
        sendSipOptions: false,
      },
    ],
    voiceRoutes: [
      {
        identity: 'BE-National',
        priority: 1,
        numberPattern: '^\\+32',
        pstnUsages: ['BE-National'],
        onlinePstnGatewayList: [PRIMARY_SBC],
      },
    ],
    voiceRoutingPolicies: [{ identity: 'Tag:BE-National', pstnUsages: ['BE-National'], assignedUserCount: 0 }],
    pstnUsages: [{ identity: 'BE-National', linkedRoutes: ['BE-National'] }],
    dialPlans: [
      {
        identity: 'Tag:BE',
        simpleName: 'Belgium',
        normalizationRules: [{ name: 'BE-National', pattern: '^0(\\d+)$', translation: '+32$1' }],
      },
    ],
  };
}

/**
 * The address states two locations, so a third one below would need locationCount raised. Each
 * assignedCount starts at 0 and is filled in when smallTenant counts the numbers.
 */
function premises(companyName: string): Partial<Draft<Snapshot>> {
  return {
    civicAddresses: [
      {
        identity: 'civic-1',
        companyName,
        houseNumber: '12',
        street: 'Scheldelichtstraat',
        city: 'Antwerpen',
        postalCode: '2000',
        country: 'BE',
        locationCount: 2,
      },
    ],
    emergencyLocations: [
      { identity: 'loc-1', civicAddressId: 'civic-1', description: 'Ground floor', assignedCount: 0 },
      { identity: 'loc-2', civicAddressId: 'civic-1', description: 'Second floor', assignedCount: 0 },
    ],
  };
}
