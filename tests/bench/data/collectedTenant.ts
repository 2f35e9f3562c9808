/*
 * Builds the raw collector output of an invented tenant whose size follows from the number of
 * users. Ids are made from a kind and an index, so separate lists refer to each other by computing
 * the same id again: numbers to users and locations, queues to agents, attendants to queues.
 * Remainders of the index sprinkle in the exceptions, which makes each tenant of a given size the
 * same.
 */
import type { CollectorName } from '../../../src/snapshot/record';
import { guid, line, times } from './series';

/** A real user has about a hundred properties; a lean one has little more than those that are read. */
export type UserShape = 'full' | 'lean';

const NO_LOCATION = '00000000-0000-0000-0000-000000000000';

/**
 * Eighty fillers bring the fifteen properties of `user` to 95. Names vary in length and end in
 * their index, which keeps them unique: index 7 gives `TeamsPolicyP7`. Values rotate through null,
 * false and a text.
 */
const UNREAD_PROPERTIES = Object.fromEntries(
  times(80, (index) => [`${'Teams'.padEnd(5 + (index % 20), 'Policy')}${index}`, [null, false, 'Global'][index % 3]]),
);

/**
 * Every tenth name has a non-ASCII letter, every seventh line an extension, and every twentieth
 * user no routing policy. User 14, for example, gets `;ext=14`.
 */
function user(index: number) {
  return {
    Identity: guid('user', index),
    DisplayName: `${index % 10 === 0 ? 'Zoë' : 'Lotte'} Peeters ${index}`,
    UserPrincipalName: `lotte.peeters${index}@example.com`,
    SipAddress: `sip:lotte.peeters${index}@example.com`,
    LineUri: `tel:${line(index)}${index % 7 === 0 ? `;ext=${index}` : ''}`,
    OnPremLineURI: null,
    AccountEnabled: true,
    EnterpriseVoiceEnabled: true,
    OnlineVoiceRoutingPolicy: index % 20 === 0 ? null : { Authority: 'Tenant', Name: `Policy ${index % 10}` },
    TeamsCallingPolicy: null,
    TenantDialPlan: { Authority: 'Tenant', Name: 'Belgium' },
    City: 'Gent',
    UsageLocation: 'BE',
    FeatureTypes: ['Teams', 'PhoneSystem'],
    InterpretedUserType: 'PureOnlineTeamsOnlyUser',
  };
}

/**
 * Shares `line(index)` with the user of the same index, so number and user match. Every 25th has
 * no target, and every third takes `NO_LOCATION`. `locations` must be above zero, as it is a
 * divisor.
 */
function phoneNumber(index: number, locations: number) {
  return {
    TelephoneNumber: line(index),
    NumberType: 'DirectRouting',
    ActivationState: 'Activated',
    AssignedPstnTargetId: index % 25 === 0 ? null : guid('user', index),
    AssignmentCategory: 'Primary',
    Capability: ['UserAssignment', 'VoiceApplicationAssignment'],
    City: 'Gent',
    IsoCountryCode: 'BE',
    LocationId: index % 3 === 0 ? NO_LOCATION : guid('location', index % locations),
    PstnAssignmentStatus: 'UserAssigned',
  };
}

function attendant(index: number) {
  const hours = [{ Start: { Hours: 8, Minutes: 30 }, End: { Hours: 17, Minutes: 0 } }];
  // Key 0 leads to the queue with the same index, keys 1 to 4 to users: key 3 of attendant 2
  // reaches user 13.
  const options = times(5, (key) => ({
    Action: 2,
    DtmfResponse: key,
    CallTarget: { Id: key === 0 ? guid('queue', index) : guid('user', index * 5 + key), Type: key === 0 ? 0 : 1 },
  }));
  return {
    Identity: guid('attendant', index),
    Name: `Reception ${index}`,
    DefaultCallFlow: { Greetings: [{ TextToSpeechPrompt: 'Welcome' }], Menu: { MenuOptions: options } },
    CallFlows: [{ Id: 'closed', Name: 'After hours', Menu: { MenuOptions: [{ Action: 0, DtmfResponse: 100 }] } }],
    Schedules: [{ WeeklyRecurrentSchedule: { MondayHours: hours, TuesdayHours: hours, ComplementEnabled: true } }],
  };
}

/**
 * Queue 2 takes users 180 to 194 as agents. On a timeout it goes to the attendant of the same
 * index, whose key 0 leads back to this queue.
 */
function queue(index: number) {
  return {
    Identity: guid('queue', index),
    Name: `Support ${index}`,
    RoutingMethod: 2,
    Agents: times(15, (agent) => ({ ObjectId: guid('user', index * 90 + agent), OptIn: true })),
    TimeoutAction: 1,
    TimeoutActionTarget: { Id: guid('attendant', index) },
  };
}

/** The items of each collector for a tenant in which everything grows with the number of users. */
export function collectedTenant(users: number, shape: UserShape): Record<CollectorName, unknown[]> {
  // One site per hundred users, so `users` should be a multiple of 100. With 1,000 users there are
  // 10 sites and 20 resource accounts: 0 to 9 for attendants, each with an association, and 10 to
  // 19 for queues, without one. From that size on, the ten policy names given to users all exist
  // as well.
  const sites = users / 100;
  const unread = shape === 'full' ? UNREAD_PROPERTIES : {};
  return {
    resourceAccounts: times(2 * sites, (index) => ({
      ObjectId: guid('account', index),
      DisplayName: index < sites ? `AA - Reception ${index}` : `CQ - Support ${index - sites}`,
      UserPrincipalName: `account${index}@example.com`,
    })),
    associations: times(sites, (index) => ({ Id: guid('account', index), ConfigurationId: guid('attendant', index) })),
    autoAttendants: times(sites, attendant),
    autoAttendantHolidays: times(5 * sites, (index) => ({
      AutoAttendantId: guid('attendant', index % sites),
      DateTimeRanges: [{ Start: '/Date(1735081200000)/', End: '/Date(1735167600000)/' }],
    })),
    callQueues: times(sites, queue),
    phoneNumbers: times(users, (index) => phoneNumber(index, sites)),
    users: times(users, (index) => ({ ...user(index), ...unread })),
    civicAddresses: times(sites, (index) => ({ CivicAddressId: guid('address', index), City: 'Gent' })),
    emergencyLocations: times(sites, (index) => ({
      LocationId: guid('location', index),
      CivicAddressId: guid('address', index),
      Description: `Site ${index}`,
    })),
    gateways: [{ Identity: 'sbc.example.com', Enabled: true }],
    voiceRoutes: times(sites, (index) => ({ Identity: `Route ${index}`, OnlinePstnUsages: [`Usage ${index}`] })),
    voiceRoutingPolicies: times(sites, (index) => ({ Identity: `Tag:Policy ${index}`, OnlinePstnUsages: ['Usage 0'] })),
    pstnUsages: [{ Identity: 'Global', Usage: times(sites, (index) => `Usage ${index}`) }],
    dialPlans: [{ Identity: 'Tag:Belgium' }],
    callingPolicies: [{ Identity: 'Global' }],
  };
}
