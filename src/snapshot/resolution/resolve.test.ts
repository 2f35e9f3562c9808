/*
 * Checks how a whole snapshot is resolved, by parsing small raw records, running `resolveSnapshot`
 * on them and comparing what is left. Using the real parsers means that a change in parsing can
 * fail these tests as well. The cases cover linking by name, menu options, queues, number holders,
 * resource accounts among the users, and emergency locations.
 */
import { expect, test } from 'vitest';
import { parseAutoAttendants } from '../parsing/attendants/autoAttendants';
import { parseCallQueues } from '../parsing/callQueues';
import { parseEmergencyLocations } from '../parsing/emergency';
import { parsePhoneNumbers } from '../parsing/phoneNumbers';
import { parseResourceAccounts } from '../parsing/resourceAccounts';
import { parseUsers } from '../parsing/users';
import { emptySnapshot } from '../record';
import { normalizeLookupName } from './nameDirectory';
import { resolveSnapshot } from './resolve';

/**
 * In lower case, so that tests can pass the upper-case form and show that ids match whatever their
 * case.
 */
const KNOWN = 'aaaaaaaa-0000-4000-8000-000000000001';
const UNKNOWN = 'bbbbbbbb-0000-4000-8000-000000000002';

/**
 * Resolving works in place on the parsed objects, so a test may also inspect the attendants and
 * queues it passed in.
 */
function resolved(fields: Parameters<typeof emptySnapshot>[0]) {
  const snapshot = emptySnapshot(fields);
  resolveSnapshot(snapshot);
  return snapshot;
}

// Role prefixes are removed repeatedly: "AA - " and then "Groep " go, which leaves "reception2".
// No separator is needed after a prefix, so "Aanmelding" loses its "aa". A name that is only a
// prefix gives an empty slug, which linking skips.
test.each([
  ['AA - Groep Réception 2', 'reception2'],
  ['Aanmelding', 'nmelding'],
  ['CQ -', ''],
])('"%s" is looked up as "%s"', (name, slug) => {
  expect(normalizeLookupName(name)).toBe(slug);
});

test('an account is linked by name to an attendant or a queue, once, but not when both match', () => {
  const autoAttendants = parseAutoAttendants([{ Id: 'aa', Name: 'Reception' }, { Name: 'Sales' }], []);
  const callQueues = parseCallQueues([{ Name: 'Sales' }, { Id: 'cq', Name: 'Support' }]);
  // The first account is already listed here under its UPN, so linking must not list it a second
  // time.
  autoAttendants[0]?.resourceAccounts.push({ name: 'Listed', upn: 'AA - Reception' });
  const instances = ['AA - Reception', 'CQ Support', 'Sales'].map((UserPrincipalName) => ({ UserPrincipalName }));
  const { resourceAccounts } = resolved({
    autoAttendants,
    callQueues,
    resourceAccounts: parseResourceAccounts(instances, [], [], []),
  });
  expect(resourceAccounts).toMatchObject([
    { associatedType: 'AutoAttendant', associatedId: 'aa', associatedName: 'Reception' },
    { associatedType: 'CallQueue', associatedId: 'cq', associatedName: 'Support' },
    { associatedType: 'None' },
  ]);
  // In order: Reception keeps its one entry, both namesakes called Sales get none, and Support
  // gains one.
  expect([...autoAttendants, ...callQueues].map((owner) => owner.resourceAccounts.length)).toEqual([1, 0, 0, 1]);
});

// One account with an association is enough to turn off linking by name for all. "CQ Sales" would
// otherwise match the queue "Sales".
test('an account without association answers no call where others have one, whatever it is called', () => {
  const callQueues = parseCallQueues([{ Identity: 'cq', Name: 'Sales' }]);
  const instances = ['CQ Sales', 'Help'].map((UserPrincipalName) => ({ UserPrincipalName }));
  const { resourceAccounts } = resolved({
    callQueues,
    // The queue of this one was not collected, and its namesake is another.
    autoAttendants: parseAutoAttendants([{ Id: 'aa', Name: 'Help' }], []),
    resourceAccounts: parseResourceAccounts(
      instances,
      [{ Identity: 'Help', ConfigurationId: 'gone', ConfigurationType: 'CallQueue' }],
      [],
      callQueues,
    ),
  });
  expect(resourceAccounts).toMatchObject([
    { associatedType: 'None' },
    { associatedType: 'CallQueue', associatedId: 'gone' },
  ]);
});

// A disconnect drops its target even though "Support" exists. The GUID in braces and capitals is
// still found, and "CQ - support" meets "Support" through its slug, without yielding an id. An
// unknown GUID keeps its spelling as destination, while the extracted id is in lower case.
test.each([
  [
    { Action: 0, DtmfResponse: 100, CallTarget: { Id: 'Support' } },
    { action: 'DisconnectCall', dtmfResponse: 'auto', destination: undefined },
  ],
  [{ Action: 1 }, { action: 'TransferCallToOperator', destination: 'Operator' }],
  [
    { Action: 2, CallTarget: { Id: `{${KNOWN.toUpperCase()}}`, Type: 'ConfigurationEndpoint' } },
    {
      destination: 'Support',
      destinationKind: 'Call queue',
      destinationId: KNOWN,
      destinationType: 'ApplicationEndpoint',
    },
  ],
  [{ CallTarget: { Name: 'CQ - support' } }, { destination: 'Support', destinationId: undefined }],
  [{ CallTarget: { Id: UNKNOWN.toUpperCase() } }, { destination: UNKNOWN.toUpperCase(), destinationId: UNKNOWN }],
])('the menu option %j', (option, expected) => {
  const flow = { Name: 'Open, closed and holiday', Menu: { MenuOptions: [option] } };
  const { autoAttendants } = resolved({
    autoAttendants: parseAutoAttendants([{ DefaultCallFlow: flow, CallFlows: [flow] }], []),
    callQueues: parseCallQueues([{ Identity: KNOWN, Name: 'Support' }]),
  });
  // One flow serves as the default and in the list, so the same menu is expected in all four
  // places. A flow that was passed over would still show its raw values.
  const menu = { menuOptions: [expected] };
  expect(autoAttendants).toMatchObject([
    { defaultCallFlow: menu, businessHoursCallFlow: menu, afterHoursCallFlow: menu, holidayCallFlow: menu },
  ]);
});

test('a queue gets names for its codes, targets and agents', () => {
  const queue = {
    RoutingMethod: 3,
    TimeoutAction: 1,
    TimeoutActionTarget: { Id: KNOWN },
    OverflowActionTarget: 0,
    NoAgentAction: 'Queue',
    Agents: [{ ObjectId: KNOWN.toUpperCase() }, { SipAddress: 'ANN@x', Name: 'Own' }, { ObjectId: UNKNOWN }, 'bare'],
  };
  const { callQueues } = resolved({
    callQueues: parseCallQueues([queue]),
    users: parseUsers([{ DisplayName: 'No UPN' }, { Identity: KNOWN, DisplayName: 'Ann', UserPrincipalName: 'ann@x' }]),
  });
  // The overflow target "0" has no readable form and stays, and a rule without a target keeps an
  // empty one.
  expect(callQueues[0]).toMatchObject({
    routingMethod: 'LongestIdle',
    timeoutAction: 'Forward',
    timeoutDestination: 'Ann',
    overflowDestination: '0',
    noAgentAction: 'Queue',
    noAgentDestination: '',
    timeoutDestinationId: KNOWN,
  });
  // The first agent is found by id, the second by UPN, keeping its own name. The third has an
  // unknown id and gets no name. The last has neither id nor UPN and must not match the user
  // without a UPN, since empty keys match nothing. `toEqual` passes over fields that are
  // undefined.
  expect(callQueues[0]?.agents).toEqual([
    { objectId: KNOWN.toUpperCase(), displayName: 'Ann', userPrincipalName: 'ann@x' },
    { displayName: 'Own', userPrincipalName: 'ann@x' },
    { objectId: UNKNOWN, userPrincipalName: '' },
    { userPrincipalName: '' },
  ]);
});

test('a number names its holder, but never by a short code', () => {
  const numbers = [KNOWN, UNKNOWN, '12'].map((AssignedPstnTargetId) => ({ AssignedPstnTargetId }));
  const { phoneNumbers } = resolved({
    callQueues: parseCallQueues([{ Identity: KNOWN, Name: 'Support' }]),
    phoneNumbers: parsePhoneNumbers(numbers, [], []),
  });
  // An unknown id is shown as it is, also as display name. A short code yields no holder, so "12"
  // stays in place and no display name is set.
  expect(phoneNumbers.map((number) => [number.assignedTo, number.assignedDisplayName])).toEqual([
    ['Support', 'Support'],
    [UNKNOWN, UNKNOWN],
    ['12', undefined],
  ]);
});

test('resource accounts leave the user list, which still tells their licence, and stay what a target names', () => {
  const account = { ObjectId: KNOWN, DisplayName: 'Desk', UserPrincipalName: 'desk@x' };
  const callQueues = parseCallQueues([{ Identity: UNKNOWN, Name: 'Sales' }]);
  const { users, autoAttendants, resourceAccounts } = resolved({
    autoAttendants: parseAutoAttendants([{ DefaultCallFlow: { Menu: { MenuOptions: { Prompt: KNOWN } } } }], []),
    resourceAccounts: parseResourceAccounts([account], [{ Id: KNOWN, ConfigurationId: UNKNOWN }], [], callQueues),
    users: parseUsers([
      { ...account, UserPrincipalName: 'DESK@x', FeatureTypes: ['VoiceApp'] },
      { DisplayName: 'Bot', InterpretedUserType: 'PureOnlineApplicationInstance' },
      { DisplayName: 'Ann' },
    ]),
  });
  // Desk leaves because its UPN is that of a resource account, apart from case, and Bot because of
  // its user type.
  expect(users.map((user) => user.displayName)).toEqual(['Ann']);
  expect(resourceAccounts).toMatchObject([{ associatedName: 'Sales', licensed: true }]);
  // The directory holds Desk twice under one id, first as a user. Resource accounts are added
  // last, so their kind wins.
  expect(autoAttendants[0]?.defaultCallFlow?.menuOptions[0]?.destinationKind).toBe('Resource account');
});

// A number with the user's line goes before one they merely hold: "+323" gives l2, though "+322"
// stands earlier. With ";ext=5" the line no longer equals "+321", and without an id nothing is
// held either. A location id of their own goes before both.
test.each([
  ['the number with their line', { LineUri: 'tel:+321' }, 'l1', 'Gent'],
  ['no number when the line has an extension', { LineUri: 'tel:+321;ext=5' }, undefined, undefined],
  ["their number's place when its location is unknown", { ObjectId: 'ANN' }, 'l9', 'Aalst'],
  ['their own line, wherever a private one stands', { ObjectId: 'ann', LineUri: '+323' }, 'l2', 'l2'],
  ['their own location id', { LocationId: 'l2', LineUri: '+321' }, 'l2', 'l2'],
])('users are located by %s', (_, user, locationId, emergencyLocation) => {
  // "+320" comes first for "ann" but is private, so the search by holder passes on to "+322".
  const numbers = [
    { TelephoneNumber: '+320', AssignedPstnTargetId: 'ann', AssignmentCategory: 'Private' },
    { TelephoneNumber: '+321', LocationId: 'l1' },
    { TelephoneNumber: '+322', LocationId: 'l9', PlaceName: 'Aalst', AssignedPstnTargetId: 'ann' },
    { TelephoneNumber: '+323', LocationId: 'l2', AssignedPstnTargetId: 'ann' },
  ];
  const { users } = resolved({
    users: parseUsers([user]),
    phoneNumbers: parsePhoneNumbers(numbers, [], []),
    emergencyLocations: parseEmergencyLocations([{ Id: 'l1', Description: 'Gent' }, { Id: 'l2' }], [], []),
  });
  expect(users).toMatchObject([{ locationId, emergencyLocation }]);
});
