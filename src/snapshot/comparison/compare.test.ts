/*
 * Runs pairs of snapshots through compareSnapshots and checks the changes and skipped sections
 * that come back, worded in English. Each case builds an older and a newer tenant from small
 * records that spell out little more than the fields it is about. The cases go from the wording of
 * details to targets that were renamed or replaced, the order of the list, snapshots of older
 * versions and collectors that failed. The last group also resolves its snapshots first, because
 * there the names have to be found from ids.
 */
import { describe, expect, test } from 'vitest';
import {
  account,
  agent,
  attendant,
  emergencyLocation,
  flow,
  gateway,
  option,
  phoneNumber,
  policy,
  queue,
  route,
  snapshot,
  user,
} from '../../../tests/support/records';
import type { Draft } from '../../core/values';
import type { AutoAttendant, CallFlow, CollectorName, Snapshot } from '../record';
import { resolveSnapshot } from '../resolution/resolve';
import { compareSnapshots } from './compare';

/**
 * Just the parts a case is about; the snapshot helper turns them into a whole snapshot before the
 * comparison.
 */
type Tenant = Partial<Draft<Snapshot>>;

const compare = (older: Tenant, newer: Tenant) => compareSnapshots(snapshot(older), snapshot(newer), 'en');
/**
 * One entry per changed item, in the order reported, so an expected empty list also rules out
 * added and removed items.
 */
const detailsOf = (older: Tenant, newer: Tenant) => compare(older, newer).changes.map(({ details }) => details);
const linesOf = (older: Tenant, newer: Tenant) =>
  compare(older, newer).changes.map(({ kind, identity, label }) => `${kind} ${identity} (${label})`);

/**
 * Stands where a name would be. Having no readable name for it, the texts speak of an unknown
 * agent, an unknown destination or another shared voicemail.
 */
const ID = '0a1b2c3d-1111-2222-3333-444455556666';
const monday = (...ranges: string[]) => ({ day: 'Monday', ranges });
const toSales = option({ dtmfResponse: '1', destination: 'Sales' });
const toSupport = option({ dtmfResponse: '2', destination: 'Support' });
/**
 * Builds the two fields of one queue rule: toAnn('timeout', 'Forward') gives timeoutAction
 * "Forward" and timeoutDestination "Ann".
 */
const toAnn = (rule: string, action: string) => ({ [`${rule}Action`]: action, [`${rule}Destination`]: 'Ann' });
/**
 * Without an argument the option has no text, as in a snapshot of an older version.
 */
const announcing = (destination?: string) => flow({ menuOptions: [option({ action: 'Announcement', destination })] });

// The first column is both the title and the whole expected text. A dash stands for a missing
// value, while 0 is a value of its own, as in "overflow: 0 → —". A timeout of 300 seconds reads as
// 5 minutes, but 90 seconds stay seconds. Agents are matched one by one, so 2 → 2 can still hide
// one added and one removed. Where a record has two sources for a value, the rows fix which one
// wins: lineUri over telephoneNumber, the display name over assignedTo, and locationName over
// placeName.
test.each<[string, Tenant, Tenant]>([
  [
    'number: — → +321; associated: Old → New; licence: Phone → —',
    { resourceAccounts: [account({ associatedName: 'Old', licenseStatus: 'Phone' })] },
    { resourceAccounts: [account({ associatedName: 'New', phoneNumber: '+321' })] },
  ],
  [
    'time zone: Amsterdam (CET) → Brussels (CET); operator: — → Ann; business hours changed; holidays changed; after-hours flow changed; default flow changed',
    {
      autoAttendants: [
        attendant({
          timeZone: 'W. Europe Standard Time',
          businessHours: [monday('08:00–17:00')],
          holidays: [{ name: 'Easter', endDate: '2026-04-06' }],
          defaultCallFlow: flow({ menuOptions: [toSales] }),
          afterHoursCallFlow: flow(),
        }),
      ],
    },
    {
      autoAttendants: [
        attendant({
          timeZone: 'Romance Standard Time',
          operator: 'Ann',
          businessHours: [monday('08:00–18:00')],
          holidays: [{ name: 'Easter', endDate: '2026-04-07' }],
          defaultCallFlow: flow({ menuOptions: [{ ...toSales, destination: 'Support' }] }),
        }),
      ],
    },
  ],
  [
    'timeout: 5 minutes → 90 seconds; timeout action: disconnect → Ann; overflow: 0 → —; agents 2 → 2 (+Cis) (−bob@acme.example)',
    {
      callQueues: [
        queue({
          timeoutSeconds: 300,
          timeoutAction: 'Disconnect',
          overflowThreshold: 0,
          agents: [agent(), agent({ userPrincipalName: 'bob@acme.example' })],
        }),
      ],
    },
    {
      callQueues: [
        queue({
          timeoutSeconds: 90,
          timeoutAction: 'Forward',
          timeoutDestination: 'Ann',
          agents: [agent({ objectId: 'c', displayName: 'Cis' }), agent()],
        }),
      ],
    },
  ],
  [
    'timeout action: shared voicemail → another shared voicemail; agents 0 → 1 (+unknown)',
    { callQueues: [queue({ timeoutAction: 'SharedVoicemail', timeoutDestination: ID })] },
    {
      callQueues: [
        queue({
          timeoutAction: 'SharedVoicemail',
          timeoutDestination: ID.replace('0a', '0b'),
          overflowAction: 'DisconnectWithBusy',
          agents: [agent({ objectId: ID, userPrincipalName: '' })],
        }),
      ],
    },
  ],
  [
    'timeout action: Ann → voicemail; overflow action: voicemail → Ann',
    { callQueues: [queue({ ...toAnn('timeout', 'Forward'), ...toAnn('overflow', 'Voicemail') })] },
    { callQueues: [queue({ ...toAnn('timeout', 'Voicemail'), ...toAnn('overflow', 'Forward') })] },
  ],
  [
    'assigned: — → Nina',
    { phoneNumbers: [phoneNumber()] },
    { phoneNumbers: [phoneNumber({ assignedDisplayName: 'Nina', assignedPstnTargetId: 'new here' })] },
  ],
  [
    'no-agents action: keep waiting in the queue → disconnect',
    { callQueues: [queue({ noAgentAction: 'Queue' })] },
    { callQueues: [queue({ noAgentAction: 'Disconnect' })] },
  ],
  [
    'default flow changed',
    { autoAttendants: [attendant({ defaultCallFlow: announcing('We moved') })] },
    { autoAttendants: [attendant({ defaultCallFlow: announcing('We moved again') })] },
  ],
  [
    'number: +321 → +322; dial plan: — → BE',
    { users: [user({ telephoneNumber: '+321' })] },
    { users: [user({ telephoneNumber: '+321', lineUri: '+322', dialPlan: 'BE' })] },
  ],
  [
    'enabled: no → yes; sip options: — → no',
    { gateways: [gateway({ enabled: false })] },
    { gateways: [gateway({ enabled: true, sendSipOptions: false })] },
  ],
  [
    'priority: 0 → 1; gateways: — → a, b',
    { voiceRoutes: [route({ priority: 0 })] },
    { voiceRoutes: [route({ priority: 1, onlinePstnGatewayList: ['a', 'b'] })] },
  ],
  ['usages:  → BE', { voiceRoutingPolicies: [policy()] }, { voiceRoutingPolicies: [policy({ pstnUsages: ['BE'] })] }],
  [
    'assigned: ann → Bob; location: Gent → Hall',
    { phoneNumbers: [phoneNumber({ assignedTo: 'ann', placeName: 'Gent' })] },
    {
      phoneNumbers: [
        phoneNumber({ assignedTo: 'bob', assignedDisplayName: 'Bob', placeName: 'Gent', locationName: 'Hall' }),
      ],
    },
  ],
  [
    'assigned: 0 → 2',
    { emergencyLocations: [emergencyLocation()] },
    { emergencyLocations: [emergencyLocation({ assignedCount: 2 })] },
  ],
])('describes a change as "%s"', (details, older, newer) => {
  // The list around the text matters: exactly one item may have changed, and all its differences
  // have to be in that one text.
  expect(detailsOf(older, newer)).toEqual([details]);
});

// Both users are called Ann, so the names alone cannot show the difference. What decides is
// whether the old and the new target exist side by side.
test('a target that makes way for its namesake shows, and one that was only made anew does not', () => {
  // By default both users are present in both snapshots, and only the id that the operator, the
  // menu option, the queue and the number point to differs.
  const tenant = (id: string, ids = ['ann-1', 'ann-2']): Tenant => ({
    users: ids.map((objectId) => user({ objectId })),
    autoAttendants: [
      attendant({
        operator: 'Ann',
        operatorId: id,
        defaultCallFlow: flow({ menuOptions: [option({ destination: 'Ann', destinationId: id })] }),
      }),
    ],
    callQueues: [queue({ ...toAnn('timeout', 'Forward'), timeoutDestinationId: id })],
    phoneNumbers: [phoneNumber({ assignedDisplayName: 'Ann', assignedPstnTargetId: id })],
  });
  // The target moved from ann-1 to ann-2 while both were there, so it is a real change, and
  // "another" keeps the text from reading "Ann → Ann".
  expect(detailsOf(tenant('ann-1'), tenant('ann-2'))).toEqual([
    'operator: Ann → another Ann; default flow changed',
    'timeout action: Ann → another Ann',
    'assigned: Ann → another Ann',
  ]);
  // Here ann-1 exists only before and ann-2 only after, which counts as the same target made anew.
  // What remains is one user added and one removed; nothing that points to them is reported.
  const anew = compare(tenant('ann-1', ['ann-1']), tenant('ann-2', ['ann-2'])).changes;
  expect(anew.map(({ section }) => section)).toEqual(['users', 'users']);
});

// The ids stay and the names change, so a new name is told once, at the item that bears it, and
// not again at everything that points to it.
describe('whoever got a new name is still the same', () => {
  // The person appears as operator, timeout target, agent, user and holder of a number, and the
  // desk as linked attendant and menu destination. With ids set to false only the operator and the
  // timeout target lose their id; the other references keep theirs.
  const tenant = (person: string, desk: string, ids = true): Tenant => ({
    resourceAccounts: [account({ displayName: `RA ${desk}`, associatedName: desk, associatedId: 'aa-2' })],
    autoAttendants: [
      attendant({
        operator: person,
        operatorId: ids ? 'an' : undefined,
        defaultCallFlow: flow({ menuOptions: [option({ destination: desk, destinationId: 'aa-2' })] }),
      }),
      attendant({ identity: 'aa-2', name: desk }),
    ],
    callQueues: [
      queue({
        name: `CQ ${desk}`,
        timeoutAction: 'Forward',
        timeoutDestination: person,
        timeoutDestinationId: ids ? 'an' : undefined,
        agents: [agent({ objectId: 'an', displayName: person })],
      }),
    ],
    users: [user({ objectId: 'an', displayName: person })],
    phoneNumbers: [phoneNumber({ assignedDisplayName: person, assignedPstnTargetId: 'an' })],
  });

  // Older versions kept no id of an operator or of a queue's targets.
  test.each([true, false])('with ids in the older snapshot: %s', (ids) => {
    // The newer tenant has its ids in both runs. Without ids in the older one, "An Peeters" has to
    // be recognised as the person who is now "An Janssens" by way of the name. The attendant with
    // the operator, the user's number and the agent list must not add a line.
    expect(detailsOf(tenant('An Peeters', 'Onthaal', ids), tenant('An Janssens', 'Receptie'))).toEqual([
      'name: RA Onthaal → RA Receptie',
      'name: Onthaal → Receptie',
      'name: CQ Onthaal → CQ Receptie',
      'name: An Peeters → An Janssens',
    ]);
  });

  test('but whoever left the tenant is no target any more', () => {
    // The newer snapshot has neither the user nor a readable name, only an id in its place. The
    // operator and the queue still point to "an", but that no longer leads to anyone.
    const { changes } = compare(tenant('An', 'Onthaal'), { ...tenant(ID, 'Onthaal'), users: [] });
    // The match is with a whole text, so it also proves that the agent with the unchanged id is
    // not reported for the queue.
    expect(changes.map(({ details }) => details)).toContain('timeout action: An → unknown destination');
  });

  // Makes one attendant for each entry and links the account to the one with the given id, under
  // the name it has in that snapshot.
  const linkedTo = (associatedId: string, names: Readonly<Record<string, string>>): Tenant => ({
    autoAttendants: Object.entries(names).map(([identity, name]) => attendant({ identity, name })),
    resourceAccounts: [account({ associatedId, associatedName: names[associatedId] })],
  });

  // In the first row attendant "a" still exists under the name Receptie, so the link to "b" is a
  // real change and no renaming. In the second, "b" was there before as Onthaal 2, so it took over
  // the name. In the third, "a" is gone and "b" is new under the same name, which counts as made
  // anew.
  test.each([
    [
      'one that is called like the old one now',
      'associated: Onthaal → Receptie',
      linkedTo('a', { a: 'Onthaal' }),
      linkedTo('b', { a: 'Receptie', b: 'Receptie' }),
    ],
    [
      'one that took over the name',
      'associated: Onthaal → another Onthaal',
      linkedTo('a', { a: 'Onthaal', b: 'Onthaal 2' }),
      linkedTo('b', { b: 'Onthaal' }),
    ],
    ['but not when it was only made anew', undefined, linkedTo('a', { a: 'Onthaal' }), linkedTo('b', { b: 'Onthaal' })],
  ])('and an account that leads to another menu is told of: %s', (_, details, older, newer) => {
    const { changes } = compare(older, newer);
    // Only the account is looked at, since the attendants have changes of their own in these rows.
    // Without a change in that section find gives undefined, which is what the last row expects.
    expect(changes.find(({ section }) => section === 'resourceAccounts')?.details).toBe(details);
  });
});

// The id serves as name and id alike, so the kind of target is all there is to put into words.
test('an operator of which an older version kept no type is the same, and another one is not', () => {
  const voicemail = (end: string, operatorType?: string): Tenant => {
    const id = `0a1b2c3d-0000-4000-8000-00000000${end}`;
    return { autoAttendants: [attendant({ operator: id, operatorId: id, operatorType })] };
  };
  const now = voicemail('0a01', 'SharedVoicemail');
  expect(detailsOf(voicemail('0a01'), now)).toEqual([]);
  // With another id the older operator may not borrow the type of the newer one, so it stays an
  // unknown destination. With the same id it does, and both sides read alike.
  expect(detailsOf(voicemail('0a02'), now)).toEqual(['operator: unknown destination → shared voicemail']);
});

test('letter case, outer blanks, order, prompts and ids are no change', () => {
  // Each record has a counterpart in the newer tenant that differs only in a way that must not
  // count.
  const older: Tenant = {
    resourceAccounts: [account({ phoneNumber: '+321' })],
    callQueues: [queue({ routingMethod: 'Serial' })],
    voiceRoutes: [route({ onlinePstnGatewayList: ['a', 'b'] })],
    users: [user({ locationId: 'l1', emergencyLocation: 'Ghent' })],
    phoneNumbers: [phoneNumber({ locationId: 'l1', locationName: 'Ghent' })],
    autoAttendants: [
      attendant({
        businessHours: [monday('08:00–12:00', '13:00–17:00')],
        defaultCallFlow: flow({ menuOptions: [toSales, toSupport] }),
      }),
    ],
  };
  // The queue has to be found again by an identity in capitals, or it would show as removed and
  // added. Both places are the same by their id, whatever their names say. The swapped hours and
  // menu options are sorted before they are compared, and the name and the prompt of a flow are
  // not part of its signature. An id that only the newer option has does not outweigh an equal
  // name.
  const newer: Tenant = {
    resourceAccounts: [account({ phoneNumber: ' +321 ' })],
    callQueues: [queue({ identity: 'CQ-1', routingMethod: 'SERIAL' })],
    voiceRoutes: [route({ onlinePstnGatewayList: ['B', 'a'] })],
    // Older versions named a place after its address.
    users: [user({ locationId: 'L1', emergencyLocation: 'Hall · Ghent' })],
    phoneNumbers: [phoneNumber({ locationId: 'L1', locationName: 'Hall · Ghent' })],
    autoAttendants: [
      attendant({
        businessHours: [monday('13:00–17:00', '08:00–12:00')],
        defaultCallFlow: flow({
          name: 'New',
          menuPrompt: 'Choose',
          menuOptions: [toSupport, { ...toSales, destinationId: 'x' }],
        }),
      }),
    ],
  };
  expect(compare(older, newer).changes).toEqual([]);
});

// The tenants list their collections in another order than expected below, so the order of the
// result cannot come from the input.
test('lists changes section by section and list by list, the removed items last', () => {
  const older: Tenant = {
    emergencyLocations: [emergencyLocation({ location: 'Hall' })],
    voiceRoutingPolicies: [policy({ identity: 'TAG:Old' })],
    gateways: [gateway({ fqdn: 'gone' }), gateway({ fqdn: 'kept' })],
    users: [user({ objectId: 'first' })],
  };
  const newer: Tenant = {
    phoneNumbers: [phoneNumber({ telephoneNumber: '+321' })],
    voiceRoutes: [route()],
    gateways: [gateway({ fqdn: 'KEPT', enabled: true }), gateway({ fqdn: 'new' })],
    users: [user({ objectId: 'second' })],
  };
  // Within a list the newer snapshot sets the order, and what is only in the older one follows:
  // "gone" comes last although it stood first. The gateway is matched despite its capitals and
  // shown as the newer snapshot writes it. Routes and policies share a section with the gateways
  // and carry a prefix in their identity.
  expect(linesOf(older, newer)).toEqual([
    'added second (Ann)',
    'removed first (Ann)',
    'changed KEPT (KEPT)',
    'added new (new)',
    'removed gone (gone)',
    'added route:National (Voice route National)',
    'removed policy:TAG:Old (Policy Old)',
    'added +321 (+321)',
    'removed loc-1 (Hall)',
  ]);
});

test('compares the later of two items with one identity, and none without identity', () => {
  // The first two users have one identity, so the later one with BE counts, and it equals the
  // newer user. If the earlier one counted, NL → BE would show. The user with a blank principal
  // name would show as removed if it took part.
  const older = { users: [user({ dialPlan: 'NL' }), user({ dialPlan: 'BE' }), user({ userPrincipalName: ' ' })] };
  expect(compare(older, { users: [user({ dialPlan: 'BE' })] }).changes).toEqual([]);
});

// A snapshot that does not hold a detail is no proof that the detail was different, so such pairs
// have to come out equal. Other rows check that a real change is still seen.
describe('an attendant of an older version', () => {
  const christmas = flow({ greeting: 'Merry Christmas' });
  const mobile = flow({ menuOptions: [toSales] });
  // Names the holidays by position, so that equal positions on both sides are the same holiday.
  const holidays = (...flows: Draft<CallFlow>[]) =>
    flows.map((callFlow, index) => ({ name: `Holiday ${index}`, callFlow }));

  // A row without a fourth element expects no change. The greeting "None" equals its type and so
  // counts as no greeting. In the row on flows of their own, the older side has only "mobile" for
  // all holidays, and the newer side still uses it for Holiday 1. In the last row both sides know
  // the flow of each holiday, and Holiday 1 goes from "christmas" to "mobile", which the equal
  // holidayCallFlow alone would not show.
  test.each<[string, Partial<Draft<AutoAttendant>>, Partial<Draft<AutoAttendant>>, string?]>([
    ['closed all week', {}, { alwaysClosed: true }],
    ['open again', { alwaysClosed: true }, { alwaysClosed: false }, 'business hours changed'],
    ['midnight', { businessHours: [monday('18:00–00:00')] }, { businessHours: [monday('18:00–24:00')] }],
    ['no greeting', { defaultCallFlow: flow({ greeting: 'None', greetingType: 'None' }) }, { defaultCallFlow: flow() }],
    ['an announcement', { defaultCallFlow: announcing() }, { defaultCallFlow: announcing('We moved') }],
    [
      'dial by name',
      { defaultCallFlow: flow({ directorySearch: 'None' }) },
      { defaultCallFlow: flow({ directorySearch: 'ByName' }) },
      'default flow changed',
    ],
    [
      'a flow of their own for holidays',
      { holidays: [{ name: 'Holiday 0' }, { name: 'Holiday 1' }], holidayCallFlow: mobile },
      { holidays: holidays(christmas, mobile), holidayCallFlow: christmas },
    ],
    [
      'the flow of the second holiday',
      { holidays: holidays(christmas, christmas), holidayCallFlow: christmas },
      { holidays: holidays(christmas, mobile), holidayCallFlow: christmas },
      'holiday flow changed',
    ],
  ])('differs from a new one only in what both tell: %s', (_, older, newer, details) => {
    const changes = detailsOf({ autoAttendants: [attendant(older)] }, { autoAttendants: [attendant(newer)] });
    expect(changes).toEqual(details ? [details] : []);
  });
});

describe('missing data is no removal', () => {
  // The older tenant has a user that the newer one could not collect, and it must not show as
  // removed. Direct routing lacks a source on each side, and the reason given is that of the older
  // side. The added queue shows that the other sections are still compared.
  test('a section with a failed source is skipped, naming the older side first', () => {
    const { changes, skipped } = compare(
      { errors: { pstnUsages: 'denied' }, users: [user()], gateways: [gateway()] },
      { errors: { users: 'denied', gateways: 'denied' }, callQueues: [queue()] },
    );
    expect(changes.map(({ section }) => section)).toEqual(['callQueues']);
    expect(skipped).toEqual([
      { section: 'users', reason: 'Enterprise Voice users could not be collected in the newer export' },
      { section: 'directRouting', reason: 'PSTN usages could not be collected in the older export' },
    ]);
  });

  // The second column is for the partial snapshot as the newer one, the third for the reverse.
  // Failed associations hide only the associated name, and failed holidays only the holiday count;
  // the number and the language still show in all rows.
  test.each([
    [
      'associations',
      ['number: +321 → —', 'language: nl-BE → —; holidays: 1 → 0'],
      ['number: — → +321', 'language: — → nl-BE; holidays: 0 → 1'],
    ],
    [
      'autoAttendantHolidays',
      ['number: +321 → —; associated: Sales → —', 'language: nl-BE → —'],
      ['number: — → +321; associated: — → Sales', 'language: — → nl-BE'],
    ],
  ])('without %s on either side only that detail is left out', (collector, whenNewer, whenOlder) => {
    const whole: Tenant = {
      resourceAccounts: [account({ phoneNumber: '+321', associatedName: 'Sales' })],
      autoAttendants: [attendant({ languageId: 'nl-BE', holidays: [{ name: 'Easter' }] })],
    };
    // The records themselves are there but bare, unlike a failed section, which would be skipped
    // as a whole.
    const partial: Tenant = {
      errors: { [collector]: 'denied' },
      resourceAccounts: [account()],
      autoAttendants: [attendant()],
    };
    expect(detailsOf(whole, partial)).toEqual(whenNewer);
    expect(detailsOf(partial, whole)).toEqual(whenOlder);
  });

  /** Resolved like a collection in which that one collector failed. */
  function collection(failed?: CollectorName, operator = 'id-ann'): Tenant {
    // One id each of a user, a resource account and a queue; the id of the attendant is used by
    // the queue. Together the references lead into four collections, so a failure in any of those
    // leaves some of them without a name.
    const targets = ['id-ann', 'id-ra', 'cq-1'];
    const tenant = snapshot({
      resourceAccounts: [account({ objectId: 'id-ra', displayName: 'Main' }), account({ displayName: 'CQ Help' })],
      autoAttendants: [
        attendant({
          name: 'Main',
          operator,
          defaultCallFlow: flow({ menuOptions: targets.map((destination) => option({ destination })) }),
        }),
      ],
      callQueues: [queue({ name: 'Help', timeoutDestination: 'aa-1', overflowDestination: 'id-ann' })],
      users: [user({ objectId: 'id-ann' }), user({ objectId: 'id-bob', displayName: 'Bob' })],
      phoneNumbers: [phoneNumber({ assignedPstnTargetId: 'id-ann', locationId: 'loc-1' })],
      emergencyLocations: [emergencyLocation({ location: 'Hall', assignedCount: failed === 'phoneNumbers' ? 0 : 1 })],
      ...(failed && { errors: { [failed]: 'denied' }, [failed]: [] }),
    });
    // Called for what it does to the tenant itself, which is then returned. The failed list was
    // emptied before this, so its names cannot be filled in here.
    resolveSnapshot(tenant);
    return tenant;
  }

  // The failed section itself is skipped, so an empty result means that no other section blames
  // the missing names, or the assigned count of 0, on a change.
  test.each([
    'resourceAccounts',
    'autoAttendants',
    'callQueues',
    'users',
    'phoneNumbers',
    'emergencyLocations',
  ] as const)('without %s nothing changes in the other sections', (collector) => {
    expect(detailsOf(collection(), collection(collector))).toEqual([]);
    // The gap may be on either side, so both directions are checked.
    expect(detailsOf(collection(collector), collection())).toEqual([]);
  });

  test('a target that really changed still shows, by name', () => {
    // The newer snapshot has no users at all, so "Bob" can only come from the user list of the
    // older one. The menu option and the queue still point to id-ann and stay silent.
    expect(detailsOf(collection(), collection('users', 'id-bob'))).toEqual(['operator: Ann → Bob']);
  });
});
