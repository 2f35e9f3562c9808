/*
 * Checks that a failed collector leaves in doubt only what depends on it. A tenant is written out
 * as one output file per collector and built into a snapshot, once whole and once with a single
 * collector refused. The two are held against each other: checks that are still assessed must
 * agree, those that became unknown must be the ones in SILENCED, and a comparison must skip the
 * affected sections without reporting changes. The last case covers a refusal that leaves no error
 * behind.
 */
import { expect, test } from 'vitest';
import { useUserData } from '../../tests/support/stores/userData';
import { buildSnapshot } from './build';
import { compareSnapshots } from './comparison/compare';
import { COLLECTORS, type CollectorName, type Snapshot } from './record';

const PROFILE = { id: 'p1', name: 'Acme', createdAt: '', updatedAt: '' };

const userData = useUserData();

type Tenant = Partial<Record<CollectorName, unknown[]>>;

/**
 * Writes the file of each collector again on every call, so a failure in one build does not linger
 * in the next.
 */
function build(tenant: Tenant, failed?: CollectorName): Snapshot {
  for (const collector of COLLECTORS) {
    // A list that the tenant leaves out counts as collected and empty, not as failed: FLAWED has
    // no civicAddresses, yet that file says ok with no rows. A failed output carries the error and
    // drops the tenant's rows.
    const output = collector === failed ? { ok: false, error: 'Denied' } : { ok: true, data: tenant[collector] ?? [] };
    userData.write(`${collector}.json`, output);
  }
  return buildSnapshot(PROFILE, userData.folder);
}

/**
 * The end must be four hex digits: with the eight zeros before it, 'aa01' completes the twelve
 * digits of a GUID's last group. A target that does not look like a GUID would never count as an
 * unresolved reference.
 */
const id = (end: string) => `0a1b2c3d-0000-4000-8000-00000000${end}`;
const MAIN = id('aa01');
const SALES = id('cc01');
const ANN = id('0a22');
const MAIN_ACCOUNT = id('aa02');
const SALES_ACCOUNT = id('cc02');

/**
 * The target is the resource account, not the attendant or queue behind it. That is how FLAWED
 * makes a loop: the menu of MAIN leads to MAIN_ACCOUNT, which its association ties back to MAIN.
 */
const toAccount = (Id: string) => ({ Action: 'TransferCallToTarget', CallTarget: { Id, Type: 'ApplicationEndpoint' } });
const menu = (...MenuOptions: unknown[]) => ({ Name: 'Menu', Menu: { MenuOptions } });
/**
 * The user record that goes with a resource account, under the same id. The licence check falls
 * silent when users fails, so SOUND has one of these for both its accounts.
 */
const voiceApp = (Identity: string, DisplayName: string) => ({
  Identity,
  DisplayName,
  UserPrincipalName: `${DisplayName}@x`,
  FeatureTypes: ['VoiceApp'],
  InterpretedUserType: 'PureOnlineApplicationInstance',
});
const association = (Id: string, ConfigurationId: string, ConfigurationType: string) => ({
  Id,
  ConfigurationId,
  ConfigurationType,
});
const policies = [{ Identity: 'Tag:BE', OnlinePstnUsages: ['BE'] }];

/** Here no check finds anything. */
const SOUND: Tenant = {
  resourceAccounts: [
    { ObjectId: MAIN_ACCOUNT, DisplayName: 'Front door', UserPrincipalName: 'Front door@x', PhoneNumber: '+321' },
    { ObjectId: SALES_ACCOUNT, DisplayName: 'Shop', UserPrincipalName: 'Shop@x', PhoneNumber: '+322' },
  ],
  associations: [association(MAIN_ACCOUNT, MAIN, 'AutoAttendant'), association(SALES_ACCOUNT, SALES, 'CallQueue')],
  autoAttendants: [
    {
      Identity: MAIN,
      Name: 'Main',
      DefaultCallFlow: menu(toAccount(SALES_ACCOUNT), {
        Action: 'TransferCallToTarget',
        CallTarget: { Id: ANN, Type: 'User' },
      }),
    },
  ],
  callQueues: [
    {
      Identity: SALES,
      Name: 'Sales',
      Agents: [{ ObjectId: ANN }],
      TimeoutAction: 'Forward',
      TimeoutActionTarget: { Id: MAIN },
    },
  ],
  users: [
    voiceApp(MAIN_ACCOUNT, 'Front door'),
    voiceApp(SALES_ACCOUNT, 'Shop'),
    {
      Identity: ANN,
      DisplayName: 'Ann',
      UserPrincipalName: 'ann@x',
      LineUri: 'tel:+323',
      EnterpriseVoiceEnabled: true,
      OnlineVoiceRoutingPolicy: 'BE',
    },
  ],
  phoneNumbers: [
    { TelephoneNumber: '+321', AssignedPstnTargetId: MAIN_ACCOUNT },
    { TelephoneNumber: '+323', AssignedPstnTargetId: ANN, LocationId: 'l1' },
  ],
  civicAddresses: [{ CivicAddressId: 'c1' }],
  emergencyLocations: [{ LocationId: 'l1', CivicAddressId: 'c1', Description: 'Ghent' }],
  gateways: [{ Identity: 'sbc', Fqdn: 'sbc', Enabled: true, SendSipOptions: true }],
  voiceRoutes: [{ Identity: 'r1', OnlinePstnUsages: ['BE'], OnlinePstnGatewayList: ['sbc'] }],
  voiceRoutingPolicies: policies,
  pstnUsages: [{ Identity: 'Global', Usage: ['BE'] }],
};

/** Here every check finds something. */
const FLAWED: Tenant = {
  resourceAccounts: [
    { ObjectId: MAIN_ACCOUNT, DisplayName: 'Front door', PhoneNumber: '+321' },
    { ObjectId: SALES_ACCOUNT, DisplayName: 'Shop' },
    { ObjectId: id('fa00'), DisplayName: 'Old fax', LicenseStatus: 'Unlicensed' },
  ],
  associations: SOUND.associations,
  autoAttendants: [
    { Identity: MAIN, Name: 'Main', DefaultCallFlow: menu(toAccount(MAIN_ACCOUNT), toAccount(id('dead'))) },
    {
      Identity: id('aa03'),
      Name: 'Night',
      Schedules: [{ Id: 's', WeeklyRecurrentSchedule: { MondayHours: [{ Start: '08:00', End: '17:00' }] } }],
    },
  ],
  callQueues: [{ Identity: SALES, Name: 'Sales' }],
  users: [
    { Identity: ANN, DisplayName: 'Ann', LineUri: 'tel:+323', EnterpriseVoiceEnabled: true },
    { DisplayName: 'Bob', EnterpriseVoiceEnabled: true },
  ],
  phoneNumbers: [{ TelephoneNumber: '+329' }],
  gateways: [
    { Fqdn: 'off', Enabled: false },
    { Fqdn: 'silent', SendSipOptions: false },
  ],
  voiceRoutes: [
    { Identity: 'r1', OnlinePstnUsages: ['BE'] },
    { Identity: 'r2', OnlinePstnUsages: ['BE'], OnlinePstnGatewayList: ['off'] },
  ],
  voiceRoutingPolicies: policies,
};

/**
 * What turns unknown in at least one of the two tenants, and which sections a comparison then
 * skips. One tenant can be enough: without users, the transfer to Ann in SOUND can no longer be
 * judged and broken-refs becomes unknown, while the dead ApplicationEndpoint target in FLAWED
 * remains a finding. The order of checks is free, that of sections is not.
 */
const SILENCED: Record<CollectorName, { checks: string[]; sections: string[] }> = {
  resourceAccounts: {
    checks: ['ra-no-number', 'ra-no-license', 'ra-unlinked', 'aa-no-ra', 'broken-refs', 'aa-loop'],
    sections: ['resourceAccounts'],
  },
  associations: { checks: ['ra-unlinked', 'aa-no-ra', 'aa-loop'], sections: [] },
  autoAttendants: {
    checks: ['aa-no-ra', 'broken-refs', 'aa-loop', 'aa-no-after-hours'],
    sections: ['autoAttendants'],
  },
  autoAttendantHolidays: { checks: [], sections: [] },
  callQueues: { checks: ['cq-no-agents', 'cq-dead-end', 'broken-refs'], sections: ['callQueues'] },
  phoneNumbers: { checks: ['users-no-e911', 'users-no-policy', 'unassigned-numbers'], sections: ['phoneNumbers'] },
  users: {
    checks: ['ra-no-license', 'users-no-e911', 'users-no-number', 'users-no-policy', 'broken-refs'],
    sections: ['users'],
  },
  civicAddresses: { checks: [], sections: ['emergencyLocations'] },
  emergencyLocations: { checks: ['users-no-e911'], sections: ['emergencyLocations'] },
  gateways: { checks: ['sbc-disabled', 'sbc-no-options'], sections: ['directRouting'] },
  voiceRoutes: { checks: ['users-no-policy', 'route-no-gateway'], sections: ['directRouting'] },
  voiceRoutingPolicies: { checks: ['users-no-policy'], sections: ['directRouting'] },
  pstnUsages: { checks: [], sections: ['directRouting'] },
  dialPlans: { checks: [], sections: [] },
  callingPolicies: { checks: [], sections: [] },
};

// Guards the test below. If a check passed in both tenants, a failure that wrongly wiped out its
// findings would go unnoticed there.
test('the two tenants put every check to the test', () => {
  const severities = [SOUND, FLAWED].map((tenant) => build(tenant).healthChecks.map(({ severity }) => severity));
  expect(severities[0]).toEqual(Array(16).fill('pass'));
  expect(severities[1]).not.toContain('pass');
  expect(severities[1]).not.toContain('unknown');
});

test.each(COLLECTORS)('a failure of %s silences what depends on it, and changes nothing else', (collector) => {
  const silenced = new Set<string>();
  for (const tenant of [SOUND, FLAWED]) {
    const [whole, partial] = [build(tenant), build(tenant, collector)];
    const assessed = partial.healthChecks.filter(({ severity }) => severity !== 'unknown');
    const kept = new Set(assessed.map((check) => check.id));
    // Whatever is still assessed must match the whole build in full, items and counts included, so
    // a missing list can neither add a finding nor turn one into a pass.
    expect(assessed).toEqual(whole.healthChecks.filter((check) => kept.has(check.id)));
    for (const check of partial.healthChecks) if (!kept.has(check.id)) silenced.add(check.id);

    // The failure is tried on either side, since a list that is missing from the older snapshot
    // could look like additions, and one missing from the newer like removals.
    for (const sides of [[whole, partial] as const, [partial, whole] as const]) {
      const { changes, skipped } = compareSnapshots(...sides);
      expect(changes).toEqual([]);
      expect(skipped.map(({ section }) => section)).toEqual(SILENCED[collector].sections);
    }
  }
  // The set follows the order in which checks fell silent, so both sides are sorted. toSorted
  // copies, which leaves the shared table as it was.
  expect([...silenced].sort()).toEqual(SILENCED[collector].checks.toSorted());
});

test('refused associations leave no error, so that an account can belong to any list that failed', () => {
  const [sales] = SOUND.callQueues as object[];
  // The queue names its own account here, so Shop keeps a link although the associations are
  // empty. Nothing does the same for Front door.
  const refused = { ...SOUND, associations: [], callQueues: [{ ...sales, ApplicationInstances: [SALES_ACCOUNT] }] };
  const unlinked = (failed?: CollectorName) =>
    build(refused, failed).healthChecks.find((check) => check.id === 'ra-unlinked');
  expect(unlinked()).toMatchObject({ severity: 'warn', items: ['Front door'] });
  // Front door has no known link, and no account is linked to the failed attendants, so nothing
  // proves that the associations were read. In FLAWED the link of Front door to an attendant does
  // prove it, which is why ra-unlinked is not in SILENCED for autoAttendants.
  expect(unlinked('autoAttendants')).toMatchObject({
    severity: 'unknown',
    reason: expect.stringMatching('auto attendants'),
  });
});
