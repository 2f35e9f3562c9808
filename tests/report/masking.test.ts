/*
 * Renders reports from invented tenants and searches the resulting HTML for personal data, once
 * plain and once masked. `tenantAround` places one person in many roles, `searchableReport`
 * compares an older with a newer snapshot and reduces the report to searchable text, and `found`
 * returns those texts that occur in it. Several tests first prove that the plain report does show
 * a text, since its absence from the masked one would otherwise mean nothing. The last test guards
 * the other side: what is no personal data must survive the masking.
 */
import { expect, test } from 'vitest';
import { distinct } from '../../src/core/collections';
import type { Lang } from '../../src/core/languages';
import type { Draft } from '../../src/core/values';
import { h } from '../../src/markup/escape';
import { digitsOf } from '../../src/models/phoneNumbers';
import { trace } from '../../src/models/trace/engine/trace';
import { generateReportHtml } from '../../src/report/assemble';
import { previousOptions } from '../../src/report/identities';
import { compareSnapshots } from '../../src/snapshot/comparison/compare';
import { alteredCopy } from '../../src/snapshot/demo/alteredCopy';
import { largeSampleSnapshot } from '../../src/snapshot/demo/samples';
import { runHealthChecks } from '../../src/snapshot/health/checks';
import type { Snapshot } from '../../src/snapshot/record';
import { resolveSnapshot } from '../../src/snapshot/resolution/resolve';
import { account, agent, attendant, flow, option, phoneNumber, queue, snapshot, user } from '../support/records';

/** Names and addresses that no rule recognises by their shape, and one that it does. */
const PEOPLE = [
  ['Annelies Peeters', 'annelies.peeters'],
  ['Sukarno', 'sukarno'],
  ['Łukasz Wiśniewski', 'lukasz.wisniewski'],
  ['Vermeiren, Jozef (jobstudent)', 'jozef.vermeiren'],
  ['Marieke van der Straeten Waillet', 'marieke.straeten'],
  ["Ra Siobhán O'Driscoll", "siobhan.o'driscoll"],
] as const;

type Person = (typeof PEOPLE)[number];

const addressOf = ([, mailbox]: Person) => `${mailbox}@acme.example`;

/** One person in every role that a tenant has for people. Each `version` has numbers of its own. */
function tenantAround(person: Person, version: number): Draft<Snapshot> {
  const [displayName] = person;
  // Turns the parts of the name around and drops punctuation that stands before a space:
  // "Vermeiren, Jozef (jobstudent)" becomes "(jobstudent) Jozef Vermeiren". A name of one word,
  // such as "Sukarno", stays as it is.
  const spoken = displayName.split(/\W*\s/).reverse().join(' ');
  const address = addressOf(person);
  const number = (line: number) => `+32475${version}0098${line}`;
  const transfers = [
    // As people say it, which is not always as the directory writes it.
    option({ dtmfResponse: '1', destination: address, destinationType: 'User', voiceResponses: [spoken] }),
    option({ dtmfResponse: '2', destination: `tel:${number(1)}`, destinationType: 'ExternalPstn' }),
    option({ dtmfResponse: '3', destination: address, destinationType: 'SharedVoicemail' }),
    option({ dtmfResponse: '4', destination: 'cq-1', destinationType: 'ApplicationEndpoint' }),
    option({ dtmfResponse: '5', destination: 'cq-2', destinationType: 'ApplicationEndpoint' }),
    option({ dtmfResponse: '0', action: 'TransferCallToOperator', voiceResponses: [spoken] }),
  ];
  // Gives the three ways out of a queue (timeout, overflow, no agent) the same action and
  // destination, so that one call covers the three places where a report may write the
  // destination.
  const rules = (action: string, destination: string) => ({
    timeoutSeconds: 60,
    timeoutAction: action,
    timeoutDestination: destination,
    overflowThreshold: 5,
    overflowAction: action,
    overflowDestination: destination,
    noAgentAction: action,
    noAgentDestination: destination,
  });
  // Besides the person's own address, the tenant holds destinations that match no user in it:
  // numbers with and without an extension, and in cq-4 the address with "external." in front,
  // which still contains the name.
  const tenant = snapshot({
    users: [
      user({ displayName, userPrincipalName: address, enterpriseVoiceEnabled: true }),
      user({
        displayName: 'Bartholomeus Claes',
        userPrincipalName: 'bclaes@acme.example',
        lineUri: `${number(2)};ext=7${version}982`,
      }),
    ],
    resourceAccounts: [
      account({ phoneNumber: `tel:${number(3)}`, associatedType: 'AutoAttendant', associatedId: 'aa-1' }),
    ],
    autoAttendants: [
      attendant({ operator: address, defaultCallFlow: flow({ menuOptions: transfers }) }),
      attendant({
        identity: 'aa-2',
        name: 'Night',
        operator: `tel:${number(6)}`,
        defaultCallFlow: flow({ menuOptions: transfers }),
      }),
    ],
    callQueues: [
      queue({ ...rules('Forward', address), agents: [agent({ userPrincipalName: address })] }),
      queue({ identity: 'cq-2', name: 'Support', ...rules('Voicemail', address) }),
      queue({ identity: 'cq-3', name: 'Standby', ...rules('Forward', `tel:${number(4)};ext=7${version}984`) }),
      queue({ identity: 'cq-4', name: 'Outsourced', ...rules('Voicemail', `external.${address}`) }),
    ],
    phoneNumbers: [
      phoneNumber({ telephoneNumber: '+3227654321', assignedTo: address }),
      phoneNumber({ telephoneNumber: number(5) }),
    ],
  });
  // Must come before the health checks, which read the same `tenant` object afterwards. The result
  // of the call is not used here. The findings go into the returned copy, so their wording is part
  // of what gets searched.
  resolveSnapshot(tenant);
  return { ...tenant, healthChecks: runHealthChecks(tenant) as Draft<Snapshot['healthChecks']> };
}

/** The whole file as a search would see it, without the fonts, in whose letter soup any short word occurs. */
function searchableReport(older: Snapshot, newer: Snapshot, maskPii: boolean, lang: Lang = 'en'): string {
  const diff = compareSnapshots(older, newer, lang);
  const html = generateReportHtml(newer, { lang, maskPii, diff, appendix: true, ...previousOptions(older) });
  // Removing the `<wbr>` tags joins texts that were split to allow a line break; a number cut in
  // two would otherwise escape the search. The folding has to be the same as in `found`, or the
  // two sides could not match.
  return trace.fold(html.replace(/;base64,[\w+/=]+/g, '').replaceAll('<wbr>', ''));
}

function found(report: string, texts: readonly string[]): string[] {
  // A text counts as present in its plain form or in the form that `h` gives it, because the
  // report holds both markup and embedded data. The result keeps the order and the duplicates of
  // `texts`, so tests can compare it with their own list.
  return texts.filter((text) => distinct([text, h(text)]).some((form) => report.includes(trace.fold(form))));
}

function personalData(tenant: Snapshot): string[] {
  const people = [...tenant.users, ...tenant.callQueues.flatMap(({ agents }) => agents)];
  // Searching the serialised tenant finds numbers in whatever field they stand, also inside `tel:`
  // addresses. At least eight digits must follow the plus, so extensions are not picked up.
  const numbers = JSON.stringify(tenant).match(/\+\d{8,}/g) ?? [];
  const texts = people.flatMap(({ displayName = '', userPrincipalName }) => [displayName, userPrincipalName]);
  // Empty texts have to go: a missing display name becomes '', and `found` would report an empty
  // text as present in any report.
  return distinct([...texts, ...numbers.map(digitsOf)]).filter(Boolean);
}

// Each person follows the one before in the list. For the first, `at(-1)` gives the last, so
// Annelies Peeters takes over from Siobhán O'Driscoll.
test.each(PEOPLE.map((person, index) => [person, PEOPLE.at(index - 1) ?? person] as const))(
  'a masked report keeps no word of %s, who took over from %s',
  (person, predecessor) => {
    const [older, newer] = [tenantAround(predecessor, 1), tenantAround(person, 2)];
    // Only runs of five letters or more count, from both names and mailboxes. "Marieke van der
    // Straeten Waillet" gives Marieke, Straeten and Waillet; "van" and "der" are left out, as such
    // short runs also occur in ordinary text.
    const words = [...person, ...predecessor].flatMap((text) => text.match(/\p{L}{5,}/gu) ?? []);
    // The two loose figures are the extensions of version 2, built as 7, the version and 982 or
    // 984. They are added by hand because `personalData` does not collect them.
    const secrets = [...personalData(older), ...personalData(newer), ...words, '72982', '72984'];
    // Proves that the words do reach an unmasked report, without which the empty results below
    // would prove nothing.
    expect(found(searchableReport(older, newer, false), words)).toEqual(words);
    for (const lang of ['nl', 'fr', 'en'] as const) {
      expect(found(searchableReport(older, newer, true, lang), secrets)).toEqual([]);
    }
  },
);

test("a masked partial report hides the customer's own numbers where a key or an operator calls them", () => {
  const number = '+3290000002';
  const toNumber = option({ dtmfResponse: '1', destination: `tel:${number}`, destinationType: 'ExternalPstn' });
  const toOperator = option({ dtmfResponse: '0', action: 'TransferCallToOperator' });
  const tenant = snapshot({
    errors: { associations: 'Denied' },
    resourceAccounts: [account({ phoneNumber: number })],
    autoAttendants: [
      attendant({ operator: number, defaultCallFlow: flow({ menuOptions: [toNumber, toOperator] }) }),
      attendant({ identity: 'aa-2', operator: '+32470123456' }),
    ],
  });
  // The tenant is compared with itself, so the numbers have to come from the chapters and not from
  // a change.
  const report = searchableReport(tenant, tenant, true);
  expect(found(report, [number, '+32470123456', '3290000002'])).toEqual([]);
  // Masking replaces the last three digits and keeps the rest: +3290000002 becomes +3290000***.
  // Finding both forms shows that the numbers were masked and not simply left out.
  expect(found(report, ['+3290000***', '+32470123***'])).toHaveLength(2);
});

test("a renamed user's former name does not show as a queue's old destination", () => {
  // The queue refers to the user by display name, so a rename changes the user and the destination
  // together.
  const calledBy = (displayName: string) =>
    snapshot({ users: [user({ displayName })], callQueues: [queue({ timeoutDestination: displayName })] });
  const [older, newer] = [calledBy('Sukarno'), calledBy('Ann Peeters')];
  // The former name exists only in the older snapshot and can reach the report only through the
  // comparison or the options taken from that snapshot.
  const shown = (maskPii: boolean) => found(searchableReport(older, newer, maskPii), ['Sukarno']);
  expect([shown(false), shown(true)]).toEqual([['Sukarno'], []]);
});

test('a masked report of the large sample holds no name, address or number that the plain one holds', () => {
  const newer = largeSampleSnapshot();
  const older = alteredCopy(newer);
  // Keeps only the data that the plain report really shows; the rest could not tell whether
  // masking works.
  const secrets = found(searchableReport(older, newer, false), [...personalData(older), ...personalData(newer)]);
  // Guards against a nearly empty list, with which the last check would pass without testing much.
  expect(secrets.length).toBeGreaterThan(3 * newer.users.length);
  expect(found(searchableReport(older, newer, true), secrets)).toEqual([]);
});

test('what names the set-up rather than a person stays readable, whatever somebody has typed into it', () => {
  // Each value looks like something that masking hides, such as a person's name, a phone number or
  // a mail address, but stands in a field that describes the set-up.
  const readable = {
    customer: 'Garage Dirk Maes',
    domain: 'dirkmaes.example',
    attendant: 'Menu of Els Wouters',
    queue: 'Team Koen Jacobs',
    resourceAccount: 'Line 3227001122',
    greeting: 'For Greet Willems dial 0475998877',
    groupMailbox: 'Mailbox Tom Mertens',
    policy: 'Policy Lien Goossens',
    dialPlanRule: '+3227009999',
    location: 'Office of Piet Aerts',
    street: 'Stationsstraat',
    shortNumber: '54321',
    collectorError: 'No access for admin@dirkmaes.example',
  };
  const mailbox = option({ dtmfResponse: '1', destination: readable.groupMailbox, destinationType: 'SharedVoicemail' });
  const tenant = snapshot({
    customerName: readable.customer,
    tenantDomain: readable.domain,
    errors: { callingPolicies: readable.collectorError },
    autoAttendants: [
      attendant({
        name: readable.attendant,
        defaultCallFlow: flow({ greeting: readable.greeting, menuOptions: [mailbox] }),
      }),
    ],
    callQueues: [queue({ name: readable.queue })],
    resourceAccounts: [account({ displayName: readable.resourceAccount })],
    users: [
      user({
        lineUri: readable.shortNumber,
        voiceRoutingPolicy: readable.policy,
        emergencyLocation: readable.location,
      }),
    ],
    dialPlans: [{ identity: 'Global', normalizationRules: [{ translation: readable.dialPlanRule }] }],
    civicAddresses: [{ identity: 'address-1', street: readable.street, locationCount: 0 }],
  });
  const texts = Object.values(readable);
  // Comparing with the full list makes a failure show which of the values was masked.
  expect(found(searchableReport(tenant, tenant, true), texts)).toEqual(texts);
});
