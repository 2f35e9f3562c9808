/*
 * Checks the two demo tenants after resolution and health checks, and the altered copy that is
 * compared with them. The expected counts are exact, so a change to the demo data or to a health
 * rule is likely to show here first. Tests on the raw large tenant call largeDemoSnapshot with a
 * fixed date, while the others go through the sample functions that a finished snapshot comes
 * from.
 */
import { describe, expect, test } from 'vitest';
import { attendant, gateway, snapshot, user } from '../../../tests/support/records';
import { compareSnapshots } from '../comparison/compare';
import { snapshotCounts } from '../counts';
import { healthScore } from '../health/score';
import type { Snapshot } from '../record';
import { alteredCopy } from './alteredCopy';
import { rng } from './large/random';
import { num } from './large/sites';
import { largeDemoSnapshot } from './large/tenant';
import { DEMO_DOMAIN } from './sampleNames';
import { largeSampleSnapshot, sampleSnapshot } from './samples';

const profile = { id: 'profile-1', name: 'Acme', createdAt: '', updatedAt: '' };

/**
 * Keeps the count of each rule that did not pass, so toEqual also fails when an unexpected rule
 * finds something.
 */
const findingsOf = ({ healthChecks }: Snapshot) =>
  Object.fromEntries(healthChecks.filter(({ severity }) => severity !== 'pass').map(({ id, count }) => [id, count]));

describe('the small sample', () => {
  test('gives half of the rules something to find', () => {
    const sample = sampleSnapshot(profile);
    expect(findingsOf(sample)).toEqual({
      'ra-no-number': 1,
      'aa-no-ra': 1,
      'cq-no-agents': 1,
      'cq-dead-end': 1,
      'users-no-e911': 2,
      'users-no-number': 1,
      'sbc-no-options': 1,
      'unassigned-numbers': 3,
    });
    expect(healthScore(sample.healthChecks).score).toBe(72);
    // Two named users and twelve staff make 14. The 18 numbers are four from smallTenant, twelve
    // of staff and two spare.
    expect(snapshotCounts(sample)).toMatchObject({ users: 14, phoneNumbers: 18 });
    expect(sample.voiceRoutingPolicies).toMatchObject([{ assignedUserCount: 14 }]);
  });

  test("is resolved, under the customer's own domain", () => {
    const { autoAttendants, callQueues, gateways } = sampleSnapshot({ ...profile, tenantDomain: 'acme.example' });
    // The raw option has tone 100, action 2 and destination cq-1; resolution must turn these into
    // readable values.
    expect(autoAttendants[0]?.businessHoursCallFlow?.menuOptions[0]).toMatchObject({
      dtmfResponse: 'auto',
      action: 'TransferCallToTarget',
      destination: 'Reception',
    });
    // Written in the data as action 1 with destination aa-1.
    expect(callQueues[0]).toMatchObject({ timeoutAction: 'Forward', timeoutDestination: 'Head office AA' });
    // Two agents come with the queue and four from addSampleStaff. The first is stored with an id
    // only, so the name and address below prove that it was looked up among the users.
    expect(callQueues[0]?.agents).toHaveLength(6);
    expect(callQueues[0]?.agents[0]).toMatchObject({
      displayName: 'An Peeters',
      userPrincipalName: 'an.peeters@acme.example',
    });
    // The gateways keep the demo domain even when the customer has one.
    expect(gateways.every(({ fqdn }) => fqdn.endsWith(DEMO_DOMAIN))).toBe(true);
  });
});

describe('the large tenant', () => {
  // The creation date is fixed because the default is the current time, which could differ between
  // two builds.
  const build = () => largeDemoSnapshot('id', 'profile-1', undefined, '2026-10-28T00:00:00.000Z');

  test('has its sizes and findings', () => {
    // An empty name falls back to the care group.
    const large = largeSampleSnapshot('');
    expect(large.customerName).toBe('Zorggroep Lindeveld');
    // Six campuses give 18 attendants and 42 queues; shared services add three and five. Of the
    // 657 numbers, 600 belong to staff, 36 are spare and 21 to services.
    expect(snapshotCounts(large)).toMatchObject({
      users: 600,
      phoneNumbers: 657,
      resourceAccounts: 28,
      autoAttendants: 21,
      callQueues: 47,
    });
    expect(large.voiceRoutingPolicies).toMatchObject([{ assignedUserCount: 515 }, { assignedUserCount: 85 }]);
    // The nine dead ends equal the queues without a timeout destination: six for personnel, two
    // language desks and the trial queue. The 36 unassigned numbers are six spare ones at each of
    // six sites.
    expect(findingsOf(large)).toEqual({
      'ra-no-number': 7,
      'aa-no-ra': 1,
      'cq-no-agents': 2,
      'cq-dead-end': 9,
      'unassigned-numbers': 36,
    });
    expect(healthScore(large.healthChecks).score).toBe(81);
  });

  test('is the same on every call', () => {
    // With seed 0 the multiplication drops out and only the increment is left, which pins the
    // formula itself.
    expect(rng(0)()).toBe(1013904223 / 2 ** 32);
    expect(build()).toEqual(build());
  });

  test('gives everybody an own plain user name and number', () => {
    const { users, phoneNumbers } = build();
    expect(new Set(users.map(({ userPrincipalName }) => userPrincipalName)).size).toBe(600);
    expect(users.filter(({ userPrincipalName }) => !/^[a-z0-9.]+@/.test(userPrincipalName))).toEqual([]);
    expect(new Set(phoneNumbers.map(({ telephoneNumber }) => telephoneNumber)).size).toBe(657);
    // The last index, 599, falls on site 599 % 6 = 5 with tail 100 + 99 = 199.
    expect(users.at(-1)).toMatchObject({ objectId: 'user-600', lineUri: `tel:${num(5, 199)};ext=6199` });
  });

  test('has menus that lead to the attendant or queue that they name, of the kind that they tell', () => {
    const { autoAttendants, callQueues } = largeSampleSnapshot();
    const targets = new Map([
      ...autoAttendants.map(({ identity, name }) => [identity, `${name}, Auto attendant`] as const),
      ...callQueues.map(({ identity, name }) => [identity, `${name}, Call queue`] as const),
    ]);
    const links = autoAttendants
      .flatMap((menu) => [menu.defaultCallFlow, menu.businessHoursCallFlow, menu.afterHoursCallFlow])
      .flatMap((flow) => flow?.menuOptions ?? [])
      .filter(({ destinationId }) => destinationId);
    // Each campus has 13 such links: five in the department menu, one in the emergency menu and
    // seven in the main menu. Six times 13 is 78, and the language and trial menus add three and
    // one.
    expect(links).toHaveLength(82);
    expect(links.map(({ destinationId = '' }) => targets.get(destinationId))).toEqual(
      links.map(({ destination, destinationKind }) => `${destination}, ${destinationKind}`),
    );
  });
});

test.each([
  ['small', () => sampleSnapshot(profile)],
  ['large', () => largeSampleSnapshot()],
])('the locations of the %s sample count the numbers that name them', (_, build) => {
  const { emergencyLocations, phoneNumbers } = build();
  // Numbers without a location are left out, as no location can count them.
  const named = phoneNumbers.filter(({ locationName }) => locationName).length;
  expect(emergencyLocations.reduce((sum, { assignedCount }) => sum + assignedCount, 0)).toBe(named);
});

describe('an altered copy', () => {
  test.each([
    ['small', () => sampleSnapshot(profile)],
    ['large', () => largeSampleSnapshot()],
  ])('of the %s sample shows each kind of change and leaves the sample alone', (_, build) => {
    const sample = build();
    // Cloned before the copy is made, since comparing the sample with itself could not reveal a
    // change.
    const untouched = structuredClone(sample);
    const { changes, leftDate, rightDate } = compareSnapshots(alteredCopy(sample), sample);
    // The altered copy is the older side, so what it lacks shows as added and what it has extra as
    // removed.
    expect(changes.map(({ section, kind }) => `${section} ${kind}`)).toEqual([
      'autoAttendants added',
      'callQueues changed',
      'users added',
      'users removed',
      'directRouting changed',
    ]);
    expect((Date.parse(rightDate) - Date.parse(leftDate)) / 86_400_000).toBe(30);
    expect(sample).toEqual(untouched);
  });

  test('takes nothing from a tenant that has little', () => {
    const copy = alteredCopy(
      snapshot({ users: [user(), user()], autoAttendants: [attendant()], gateways: [gateway()] }),
    );
    // Two users become three: one is added and none taken away. The only attendant stays and the
    // only gateway remains enabled.
    expect(snapshotCounts(copy)).toMatchObject({ users: 3, autoAttendants: 1 });
    expect(copy.gateways[0]?.enabled).toBe(true);
  });
});
