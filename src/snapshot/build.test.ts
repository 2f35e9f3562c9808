/*
 * Builds snapshots from collector files that each test writes, and checks the result as a whole,
 * from raw cmdlet items to resolved links. The build helper gives collectors without items an
 * empty list, so a test states only what matters to it. The tests cover missing and failed files,
 * malformed items, and the ways in which accounts, numbers, users, locations and routes find each
 * other.
 */
import { expect, test } from 'vitest';
import { useUserData } from '../../tests/support/stores/userData';
import { buildSnapshot } from './build';
import { COLLECTORS, type Snapshot } from './record';

/**
 * The tenant id and domain here are what a snapshot falls back on when the tenant file gives none.
 */
const PROFILE = { id: 'p1', name: 'Acme', tenantDomain: 'acme.be', tenantId: 'stored', createdAt: '', updatedAt: '' };
const ANN = 'aaaaaaaa-0000-4000-8000-000000000001';

const userData = useUserData();

/** The snapshot, as it is stored, of a collection in which every other collector found nothing. */
function build(itemsOf: Record<string, unknown[]>): Snapshot {
  // An auxiliary collector such as tenant or schedules gets a file only when a test names it. A
  // file that a test wrote before, such as a failed one, then stays as it is.
  for (const collector of [...COLLECTORS, ...Object.keys(itemsOf)]) {
    userData.write(`${collector}.json`, { ok: true, data: itemsOf[collector] ?? [] });
  }
  // The trip through JSON drops keys that are undefined, which the strict comparisons and the
  // checks for absent properties below count on.
  return JSON.parse(JSON.stringify(buildSnapshot(PROFILE, userData.folder)));
}

test('without any file every collector has its error, nothing is assessed and the profile names the tenant', () => {
  const snapshot = buildSnapshot(PROFILE, userData.root);
  expect(snapshot).toMatchObject({ partial: true, profileId: 'p1', tenantDomain: 'acme.be', tenantId: 'stored' });
  // Comparing the entries as a list also fixes their order, which has to be that of COLLECTORS.
  expect(Object.entries(snapshot.errors)).toEqual(COLLECTORS.map((name) => [name, `Bestand ontbreekt: ${name}.json`]));
  expect(snapshot.healthChecks.map((check) => check.reason)).toEqual(
    Array(16).fill(expect.stringMatching(/^Not assessed/)),
  );
});

test('a failure of the tenant or its schedules is kept apart and leaves the snapshot complete', () => {
  userData.write('schedules.json', { ok: false, error: 'Throttled' });
  // The schedules are not named here, so the failed file written above is what the build reads.
  const snapshot = build({ tenant: [] });
  expect([snapshot.auxiliaryErrors, snapshot.errors, snapshot.partial]).toEqual([
    { schedules: 'Throttled' },
    {},
    false,
  ]);
  // Now both files are fine, and the key must be absent rather than hold an empty object.
  expect(build({ tenant: [], schedules: [] })).not.toHaveProperty('auxiliaryErrors');
});

test('odd items never fail a build', () => {
  // Turning this object into text throws, because neither of its own conversion members is a
  // function.
  const hostile = { toString: 1, valueOf: 1 };
  const odd = [null, 0, 'text', true, [], [[null]], {}, hostile];
  const lists = ['Agents', 'CallFlows', 'Schedules', 'DateTimeRanges', 'FeatureTypes', 'OnlinePstnUsages', 'Domains'];
  // The odd values also stand inside the lists that parsers go through, and the identity is a name
  // that would reach the prototype if it were set as a key on a plain object.
  const nested = { ...Object.fromEntries(lists.map((name) => [name, odd])), Identity: '__proto__', Priority: odd };
  const items = [nested, ...odd];
  const snapshot = build(Object.fromEntries([...COLLECTORS, 'tenant', 'schedules'].map((name) => [name, items])));
  expect(snapshot.partial).toBe(false);
  // Even null yields a route: eight odd values and the nested item make nine.
  expect(snapshot.voiceRoutes).toHaveLength(items.length);
  // Index 1 is the account that was made from null.
  expect(snapshot.resourceAccounts[1]).toMatchObject({ displayName: '', associatedType: 'None' });
});

test.each([
  [['acme.com', 'acme.MAIL.onmicrosoft.com', { Name: 'acme.OnMicrosoft.com' }], 'acme.OnMicrosoft.com'],
  [[' ', ' acme.com '], 'acme.com'],
  [[], 'default.com'],
])('of the domains %j the tenant goes by %s', (VerifiedDomains, tenantDomain) => {
  // A domain may be a text or an object with a Name. The onmicrosoft.com domain wins over one
  // listed earlier, but its mail variant does not; without it the first that isn't blank serves,
  // trimmed, and DefaultDomain comes last.
  const snapshot = build({ tenant: [{ TenantId: 'read', VerifiedDomains, DefaultDomain: 'default.com' }] });
  expect(snapshot).toMatchObject({ tenantId: 'read', tenantDomain, partial: false });
});

test('associations link accounts to attendants and queues, whose own lists serve where one is missing', () => {
  const snapshot = build({
    autoAttendants: [{ Identity: 'AA1', Name: 'Reception' }],
    callQueues: [{ Identity: 'cq1', Name: 'Support', ApplicationInstances: [ANN, 'e@x'] }],
    resourceAccounts: [
      { Identity: `CN=${ANN}`, DisplayName: 'Main', UserPrincipalName: 'main@x', PhoneNumber: 'tel:+321' },
      ...['b@x', 'c@x', 'd@x', 'e@x'].map((UserPrincipalName) => ({ UserPrincipalName })),
    ],
    associations: [
      { Id: ANN, ConfigurationId: 'cq1' },
      { Id: ANN.toUpperCase(), ConfigurationId: 'aa1' },
      { Identity: 'b@x', ConfigurationId: 'CQ1', ConfigurationType: 'HuntGroup' },
      { Identity: 'c@x', ConfigurationId: 'gone', ConfigurationType: 1 },
      { Identity: 'd@x', ConfigurationId: 'gone' },
    ],
    phoneNumbers: [{ TelephoneNumber: '+321', AssignedPstnTargetId: ANN }],
  });
  // The first account is named by the queue's own list and by two associations, and goes to the
  // attendant, which is named last. Ids match whatever their case. A target that is gone leaves
  // the type if the association states one, and Unknown if it doesn't; e@x has no association and
  // gets its link from the queue's own list.
  expect(snapshot.resourceAccounts.map((account) => [account.associatedType, account.associatedName])).toEqual([
    ['AutoAttendant', 'Reception'],
    ['CallQueue', 'Support'],
    ['CallQueue', undefined],
    ['Unknown', undefined],
    ['CallQueue', 'Support'],
  ]);
  expect(snapshot.autoAttendants[0]?.resourceAccounts).toEqual([{ name: 'Main', upn: 'main@x', phoneNumber: '+321' }]);
  // The first account is missing although the queue itself lists it, because it was linked to the
  // attendant.
  expect(snapshot.callQueues[0]?.resourceAccounts).toMatchObject([{ upn: 'b@x' }, { upn: 'e@x' }]);
  expect(snapshot.phoneNumbers).toMatchObject([{ assignedTo: 'main@x', assignedDisplayName: 'Main' }]);
});

test('users, numbers and locations find each other, and what has no value is not stored', () => {
  const snapshot = build({
    users: [
      {
        Identity: ANN,
        DisplayName: 'Ann',
        UserPrincipalName: 'ann@x',
        LineUri: 'tel:+321;ext=12',
        TeamsCallingPolicy: null,
        TenantDialPlan: { Authority: 'Tenant', Name: 'BE' },
        FeatureTypes: ['Teams', 'PhoneSystem', 'CallingPlan'],
        SoftDeletionTimestamp: null,
      },
      { DisplayName: 'Deleted', SoftDeletionTimestamp: '2026-03-01T09:00:00Z' },
    ],
    phoneNumbers: [
      { TelephoneNumber: '+321', AssignedPstnTargetId: ANN, LocationId: 'l1' },
      { TelephoneNumber: '+322', AssignedPstnTargetId: 'Unassigned', Capability: 'UserAssignment' },
    ],
    emergencyLocations: [
      { LocationId: 'l1', CivicAddressId: 'c1', Location: 'Floor 2', Description: 'Gent' },
      { LocationId: 'l2', Location: 'Depot', Description: 'Depot' },
    ],
    civicAddresses: [
      { CivicAddressId: 'c1', HouseNumber: '12', HouseNumberSuffix: 'bis', StreetName: 'Kaai' },
      { CivicAddressId: 'C1', PreDirectional: 'N', StreetName: 'Main', StreetSuffix: 'St', PostDirectional: 'E' },
    ],
  });
  // The user has no location id and gets l1 from the assigned number. The policy that is null
  // leaves no key, and the deleted user is left out altogether.
  expect(snapshot.users).toStrictEqual([
    {
      objectId: ANN,
      displayName: 'Ann',
      userPrincipalName: 'ann@x',
      lineUri: '+321;ext=12',
      telephoneNumber: '+321;ext=12',
      extension: '12',
      dialPlan: 'BE',
      emergencyLocation: 'Floor 2 · Gent',
      locationId: 'l1',
      featureTypes: ['Teams', 'PhoneSystem', 'CallingPlan'],
      licenseStatus: 'PhoneSystem, CallingPlan',
    },
  ]);
  expect(snapshot.phoneNumbers[0]).toMatchObject({ assignedTo: 'ann@x', assignedDisplayName: 'Ann' });
  // The target 'Unassigned' is no owner and leaves no key, and a single capability becomes a list.
  expect(snapshot.phoneNumbers[1]).toStrictEqual({ telephoneNumber: '+322', capability: ['UserAssignment'] });
  // Both Ann and her number stand for l1, yet it counts one assignment. A description that equals
  // the location is not repeated.
  expect(snapshot.emergencyLocations).toMatchObject([
    { location: 'Floor 2 · Gent', assignedCount: 1 },
    { location: 'Depot', assignedCount: 0 },
  ]);
  // The two address ids differ only in case, and the location counts for the first alone.
  expect(snapshot.civicAddresses).toMatchObject([
    { street: 'Kaai', houseNumber: '12 bis', locationCount: 1 },
    { street: 'N Main St E', locationCount: 0 },
  ]);
});

test('a policy that comes through a group stands only among the effective assignments', () => {
  const through = (PolicyType: string, displayName: string) => ({ PolicyType, PolicyAssignment: { displayName } });
  const EffectivePolicyAssignments = [
    through('TeamsMeetingPolicy', 'Webinars'),
    through('TeamsVoiceRoutingPolicy', 'BE'),
    through('teamsCallingPolicy', 'Desk'),
    through('TenantDialPlan', 'Ghent'),
    through('TeamsSharedCallingRoutingPolicy', 'Global'),
  ];
  // The user's own calling policy must win over the one that comes through a group, while the
  // voice routing policy and dial plan have only the group to come from.
  const { users } = build({ users: [{ TeamsCallingPolicy: 'Own', EffectivePolicyAssignments }] });
  expect(users).toMatchObject([{ voiceRoutingPolicy: 'BE', callingPolicy: 'Own', dialPlan: 'Ghent' }]);
  // A shared calling policy named Global counts as having none.
  expect(users[0]).not.toHaveProperty('sharedCallingPolicy');
});

test('a location id of all zeros leaves a user without emergency location', () => {
  const LocationId = '00000000-0000-0000-0000-000000000000';
  // Both the user and the number carry the id, so neither source may count as a location. Ann has
  // Enterprise Voice and a number, the two things that lacksEmergencyLocation requires.
  const { healthChecks } = build({
    users: [{ DisplayName: 'Ann', LineUri: '+321', EnterpriseVoiceEnabled: true, LocationId }],
    phoneNumbers: [{ TelephoneNumber: '+321', LocationId }],
  });
  expect(healthChecks.find((check) => check.id === 'users-no-e911')?.items).toEqual(['Ann']);
});

test.each([
  [
    { WelcomeMusicFileName: 'hi.wav', MusicOnHoldFileName: 'hold.wav', UseDefaultMusicOnHold: false },
    { greeting: 'hi.wav', greetingType: 'Audio', musicOnHold: 'hold.wav', musicOnHoldType: 'Custom' },
  ],
  [
    { WelcomeTextToSpeechPrompt: 'Hi', MusicOnHoldFileName: 'hold.wav', UseDefaultMusicOnHold: true },
    { greeting: 'Hi', greetingType: 'TextToSpeech', musicOnHoldType: 'Default' },
  ],
])('the sounds of the queue %j', (queue, expected) => {
  // In the second case a file for the music on hold is still named, but the flag for the default
  // music decides the type.
  expect(build({ callQueues: [queue] }).callQueues).toMatchObject([expected]);
});

test('Direct Routing: usages know their routes and policies their users', () => {
  const snapshot = build({
    gateways: [{ Identity: 'sbc', FailoverTimeSeconds: 0, SendSipOptions: 'False' }, { Fqdn: 'other' }],
    voiceRoutes: [
      { Identity: 'r1', OnlinePstnUsages: ['Intl', 'BE', 'BE'] },
      { Identity: 'r2', OnlinePstnUsages: 'BE' },
    ],
    pstnUsages: [{ Identity: 'Global', Usage: ['BE', ''] }],
    voiceRoutingPolicies: [{ Identity: 'Tag:BE' }, { Identity: 'Global' }],
    resourceAccounts: [{ UserPrincipalName: 'desk@x' }],
    users: [
      ...['BE', 'Tag:BE', 'tag:BE', null].map((OnlineVoiceRoutingPolicy) => ({ OnlineVoiceRoutingPolicy })),
      { UserPrincipalName: 'desk@x', OnlineVoiceRoutingPolicy: 'BE' },
      { UserPrincipalName: 'bot@x', InterpretedUserType: 'PureOnlineApplicationInstance' },
    ],
  });
  // Identity serves as the host name where Fqdn is missing, but not the other way round. The text
  // 'False' has to be read as false, although a filled string is truthy.
  expect(snapshot.gateways).toStrictEqual([
    { identity: 'sbc', fqdn: 'sbc', failoverEnabled: true, sendSipOptions: false },
    { identity: '', fqdn: 'other' },
  ]);
  // Intl is known only from a route and is listed all the same. The double BE in r1 links that
  // route once, the single text in r2 counts as a list of one, and the empty usage is dropped.
  expect(snapshot.pstnUsages).toEqual([
    { identity: 'BE', linkedRoutes: ['r1', 'r2'] },
    { identity: 'Intl', linkedRoutes: ['r1'] },
  ]);
  // No user names Global, so its count comes from a user without a policy.
  expect(snapshot.voiceRoutingPolicies.map((policy) => policy.assignedUserCount)).toEqual([2, 1]);
});
