import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { describe, expect, it, test } from 'vitest';
import { indexBy } from '../../src/core/collections';
import { buildCallFlow } from '../../src/models/circuit/build';
import { allNodes } from '../../src/models/circuit/model';
import { splitNumbers } from '../../src/models/numberPlan';
import { attendantRef } from '../../src/models/refs';
import dialogScript from '../../src/platform/desktop/dialog.ps1?raw';
import { buildSnapshot } from '../../src/snapshot/build';
import { escapePs } from '../../src/snapshot/collection/quoting';
import { checkModuleScript, connectAndCollectScript } from '../../src/snapshot/collection/scripts/scripts';
import { snapshotCounts } from '../../src/snapshot/counts';
import { createTeamsStandIn, STAND_IN_TENANT, type TeamsOptions } from '../standIns/teams';
import { useUserData } from '../support/stores/userData';
import { runPwsh, scratchFolder } from './pwsh';

const PROFILE = { id: 'p1', name: 'Meersdal', createdAt: '', updatedAt: '' };
/**
 * The message of an error and its details are joined into one line with bars between them. The
 * pattern is open at its end, so what follows the last comma may vary.
 */
const ACCESS_DENIED = /^Access Denied\. \| The service answered with an error\. \| Forbidden,/;

useUserData();

async function collect(options: TeamsOptions, tenantId?: string, folderName = 'collected') {
  const folder = scratchFolder();
  const outputDir = join(folder, folderName);
  const logFile = join(folder, 'session.log');
  const teams = createTeamsStandIn(folder, options);
  // The log path has to be set before the script, which writes to it from its first step. It
  // stands between single quotes, hence the escaping.
  const script = `$LogFile = '${escapePs(logFile)}'\r\n${connectAndCollectScript(tenantId, outputDir)}`;
  const result = await runPwsh(script, teams.env);
  return {
    ...result,
    log: readFileSync(logFile, 'utf8').trimEnd().split(/\r?\n/),
    files: readdirSync(outputDir),
    read: (name: string) => readFileSync(join(outputDir, name), 'utf8'),
    // The first word is compared as a whole, so a question about Get-CsAutoAttendant does not also
    // count Get-CsAutoAttendantHolidays.
    callsOf: (cmdlet: string) => teams.calls().filter((call) => call.split(' ')[0] === cmdlet),
    // Built only when asked for, because after a refused sign-in there is nothing to build from.
    snapshot: () => buildSnapshot(PROFILE, outputDir),
  };
}

describe('the module check', () => {
  // Each prelude is put before the script, and a function named Get-Module in it takes precedence
  // over the cmdlet. The three versions show that they are compared as versions: as text, 9.1
  // would come after 10.0. The last case sets another output encoding, so the accents survive only
  // if the answer does not depend on it.
  it.each([
    ['an installed module', '', { installed: true, version: STAND_IN_TENANT.moduleVersion }],
    ['no module', 'function Get-Module {}', { installed: false }],
    [
      'the newest of several versions',
      "function Get-Module { '9.1', '10.0', '4.9' | ForEach-Object { [pscustomobject]@{ Version = [version] $_ } } }",
      { installed: true, version: '10.0' },
    ],
    [
      'its own failure, whatever the code page',
      "[Console]::OutputEncoding = [Text.Encoding]::Latin1; function Get-Module { Write-Error 'Accès refusé' }",
      { installed: false, error: 'Accès refusé' },
    ],
  ])('reports %s in one line', async (_, prelude, answer) => {
    const { code, stdout } = await runPwsh(
      `${prelude}\n${checkModuleScript()}`,
      createTeamsStandIn(scratchFolder()).env,
    );

    // A missing module and a failed check are answers too, so the exit code stays 0 and the JSON
    // alone tells them apart.
    expect(code).toBe(0);
    expect(stdout.trim()).not.toContain('\n');
    expect(JSON.parse(stdout)).toEqual(answer);
  });
});

// Each script reports in the form that its caller reads: JSON for the check, a fatal marker for
// the collection and a bare word for the dialog. The check ends with code 0, the other two with 1.
test.each([
  ['the module check', checkModuleScript(), { code: 0, stdout: '{"installed":false,"error":"ConstrainedLanguage"}\n' }],
  [
    'the collection',
    connectAndCollectScript(undefined, 'nowhere'),
    { code: 1, stdout: '##FATAL##ConstrainedLanguage\n' },
  ],
  ['a dialog', dialogScript, { code: 1, stdout: 'ConstrainedLanguage\n' }],
])('without .NET calls %s says so and does nothing else', async (_, script, answer) => {
  // The mode is set by the first line of the script, after which PowerShell refuses most calls of
  // .NET methods. A script therefore has to test for it before its first such call, or errors
  // would appear on stderr.
  const constrained = `$ExecutionContext.SessionState.LanguageMode = 'ConstrainedLanguage'\n${script}`;
  expect(await runPwsh(constrained)).toEqual({ ...answer, stderr: '' });
});

describe('the collection', () => {
  it('reports every step in order, on the console and in the log', async () => {
    const run = await collect({});
    // Gives the lines of one step: for autoAttendants with 5 items these are the step marker, a
    // progress line of Get-CsAutoAttendant with 5, and the OK line of autoAttendants.json with 5.
    // Only cmdlets that are read in pages have the progress line.
    const step = (name: string, count: number, pagedCmdlet?: string) => [
      `##STEP##${name}`,
      ...(pagedCmdlet ? [`##PROG##${pagedCmdlet}##${count}`] : []),
      `##OK##${name}.json##${count}`,
    ];

    expect(run).toMatchObject({ code: 0, stderr: '' });
    // The whole log is compared, so an extra, missing or moved line fails. Every new collector
    // needs its line here, at the place where it runs.
    expect(run.log).toEqual([
      '##STEP##connecting',
      '##INFO##Er opent een BROWSER om in te loggen bij Microsoft. Rond de login daar af (MFA inbegrepen).',
      '##INFO##Kijk op de taakbalk als het venster achter deze app staat.',
      '##OK##connected',
      ...step('tenant', 1),
      ...step('resourceAccounts', 8),
      ...step('associations', 7),
      ...step('autoAttendants', 5, 'Get-CsAutoAttendant'),
      ...step('schedules', 5),
      ...step('autoAttendantHolidays', 5),
      ...step('autoAttendantStatus', 5),
      ...step('callQueues', 4, 'Get-CsCallQueue'),
      ...step('phoneNumbers', 22, 'Get-CsPhoneNumberAssignment'),
      ...step('users', 21),
      ...step('civicAddresses', 2),
      ...step('emergencyLocations', 4),
      ...step('gateways', 2),
      ...step('voiceRoutes', 3),
      ...step('voiceRoutingPolicies', 3),
      ...step('pstnUsages', 1),
      ...step('dialPlans', 2),
      ...step('callingPolicies', 2),
      '##STEP##done',
      '##OK##complete',
    ]);
    // Both channels have to carry the same lines, since an interactive run is read from its log
    // and any other from the console.
    expect(run.stdout.trimEnd().split(/\r?\n/)).toEqual(run.log);
    // PowerShell tends to unwrap a list of one item; the single tenant still has to arrive within
    // square brackets.
    expect(run.read('tenant.json')).toMatch(/^\{"ok":true,"data":\[\{.*\}\]\}$/);
    expect(run.callsOf('Connect-MicrosoftTeams')).toEqual(['Connect-MicrosoftTeams -DisableWAM True']);
  });

  it('writes files that become the snapshot of the tenant', async () => {
    const snapshot = (await collect({})).snapshot();
    const [reception, depot, standby, oldAccounting, accounting] = snapshot.autoAttendants;
    const findings = (id: string) => snapshot.healthChecks.find((check) => check.id === id)?.items;
    const year = new Date().getFullYear();
    // A holiday ends at midnight of the day after it, so Christmas runs from 25 to 26 December and
    // covers one full day.
    const holiday = (name: string, first: string, next: string) => ({
      name,
      startDate: `${first}T00:00:00`,
      endDate: `${next}T00:00:00`,
    });

    expect(snapshot).toMatchObject({ tenantId: STAND_IN_TENANT.id, tenantDomain: STAND_IN_TENANT.domain });
    expect(snapshot.errors).toEqual({});
    expect(snapshotCounts(snapshot)).toMatchObject({ ...STAND_IN_TENANT.counts, unassignedNumbers: 2 });
    // A holiday with two date ranges becomes two entries of the same name, here one in this year
    // and one in the next, which is why three entries come from two names.
    expect(reception).toMatchObject({
      operator: 'Els Vermeulen',
      enableVoiceResponse: true,
      dialScope: 'Include: 2',
      resourceAccounts: [{ name: 'AA Onthaal', phoneNumber: '+3292980100' }],
      holidays: [
        holiday('Kerst en Nieuwjaar', `${year}-12-25`, `${year}-12-26`),
        holiday('Kerst en Nieuwjaar', `${year + 1}-01-01`, `${year + 1}-01-02`),
        holiday('Nationale feestdag', `${year}-07-21`, `${year}-07-22`),
      ],
      defaultCallFlow: {
        menuPrompt: expect.stringContaining('Pour le français'),
        menuOptions: [
          { dtmfResponse: '1', action: 'TransferCallToTarget', destination: 'CQ Verkoop' },
          { dtmfResponse: '2', destination: 'CQ Klantendienst' },
          { dtmfResponse: '3', destination: 'AA Accueil Liège' },
          { dtmfResponse: '0', action: 'TransferCallToOperator' },
        ],
      },
      afterHoursCallFlow: {
        greeting: 'gesloten.wav',
        menuOptions: [{ destinationType: 'ApplicationEndpoint' }, { destinationType: 'SharedVoicemail' }],
      },
      holidayCallFlow: { menuOptions: [{ dtmfResponse: 'auto', action: 'DisconnectCall' }] },
    });
    // The lunch break splits the day into two ranges. Friday is the last entry, so days without
    // opening hours are left out and not listed as empty.
    expect(reception?.businessHours.at(-1)).toEqual({ day: 'Friday', ranges: ['08:30–12:00', '13:00–16:00'] });
    const mobile = [{ action: 'TransferCallToTarget', destinationType: 'ExternalPstn' }];
    // No business hours must not be read as closed at all times: this attendant has neither hours
    // nor a flow for after hours.
    expect(oldAccounting).toMatchObject({ businessHours: [], alwaysClosed: false, afterHoursCallFlow: undefined });
    // An empty object matches any entry, but the lengths of the lists have to agree. The menu is
    // therefore held to exactly three options, of which only the middle one is looked at.
    expect(accounting).toMatchObject({
      businessHours: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'].map((day) => ({
        day,
        ranges: ['09:00–12:00', '13:00–17:00'],
      })),
      businessHoursCallFlow: undefined,
      defaultCallFlow: {
        greeting: undefined,
        menuPrompt: 'keuze-boekhouding.wav',
        menuOptions: [{}, { destination: 'Stuur uw factuur naar de boekhouding.' }, {}],
      },
      afterHoursCallFlow: { name: 'Buiten openingsuren' },
      holidays: [
        { callFlow: { greeting: 'Tot volgend jaar!' } },
        { callFlow: { greeting: 'Tot volgend jaar!' } },
        { callFlow: { menuOptions: mobile } },
      ],
    });
    expect(depot?.holidays).toHaveLength(2);
    expect(standby).toMatchObject({ businessHours: [], holidays: [] });
    // The last queue forwards its calls at a threshold of 0, a value that must not be lost as if
    // it were empty. Its destination has to carry both the name and the identity of the attendant
    // found above.
    expect(snapshot.callQueues).toMatchObject([
      { routingMethod: 'RoundRobin', timeoutDestination: 'Els Vermeulen', noAgentAction: 'Queue' },
      { timeoutAction: 'SharedVoicemail', noAgentAction: 'Forward', noAgentDestination: 'tel:+32470980100' },
      {
        overflowAction: 'Disconnect',
        noAgentAction: 'Disconnect',
        agents: [{ displayName: 'Amélie Lambert' }, { displayName: 'François Dubois' }],
      },
      {
        overflowThreshold: 0,
        overflowAction: 'Forward',
        overflowDestination: 'Boekhouding',
        overflowDestinationId: accounting?.identity,
      },
    ]);
    // The extension stays part of the number. A location is written from the narrowest place to
    // the widest, with the floor before the building.
    expect(snapshot.users.slice(0, 3)).toMatchObject([
      { lineUri: '+3292980110;ext=110', emergencyLocation: 'Hoofdkantoor Gent' },
      { emergencyLocation: 'Derde verdieping · Hoofdkantoor Gent' },
      { emergencyLocation: 'Kelder · Hoofdkantoor Gent' },
    ]);
    // The four groups add up to the 22 numbers collected, 11 + 7 + 2 + 2, so no number is counted
    // twice or left out.
    expect(splitNumbers(snapshot)).toEqual({ users: 11, resourceAccounts: 7, other: 2, free: 2 });
    const lanes = indexBy(buildCallFlow(snapshot).lanes, ({ main }) => main.ref);
    // The defaults let an attendant that is missing from the snapshot give an undefined group,
    // which fails the comparison below instead of throwing here.
    const groupOf = ({ identity = '' } = {}) => lanes.get(attendantRef(identity))?.group;
    // Neither attendant has a number of its own, but the second is still reached through the
    // overflow of the last queue, so it is not unused.
    expect([oldAccounting, accounting].map(groupOf)).toEqual(['unused', 'noNumber']);
    expect(snapshot.resourceAccounts[0]).toMatchObject({
      applicationType: 'Auto Attendant',
      associatedName: 'Onthaal',
    });
    // The dot matches any character and case is ignored, so both a display name and a sign-in name
    // fit.
    expect(findings('users-no-e911')).toContainEqual(expect.stringMatching(/wim.goossens/i));
    expect(findings('broken-refs')).toEqual([]);
  });

  // Each row names a set-up, the findings it should give and the number of users for each voice
  // routing policy. The findings listed belong to the users and gateways in the tenant, not to the
  // way in which it is set up.
  it.each([
    ['carrier', { 'users-no-e911': ['Wim Goossens'], 'users-no-number': ['Sara Peeters'] }, [1, 8, 3]],
    ['untouched', {}, [0]],
    ['sharedCalling', { 'users-no-number': ['Sara Peeters'] }, [12]],
    [
      'groupPolicies',
      {
        'users-no-e911': ['Wim Goossens'],
        'users-no-number': ['Sara Peeters'],
        'sbc-disabled': ['sbc2.meersdal.example'],
      },
      [1, 8, 3],
    ],
  ] as const)('finds nothing wrong with the set-up "%s" itself', async (setUp, findings, policyUsers) => {
    const { healthChecks, voiceRoutingPolicies } = (await collect({ setUp })).snapshot();
    // Only checks on users, gateways and routes that found something are compared. The comparison
    // is exact, so one unexpected finding among them fails the test.
    const found = healthChecks.filter(({ id, count }) => count > 0 && /^(users|sbc|route)-/.test(id));
    expect(Object.fromEntries(found.map(({ id, items }) => [id, items]))).toEqual(findings);
    // The counts 1, 8 and 3 add up to the same 12 users that share a single policy in the third
    // set-up, so there each user is counted under one policy.
    expect(voiceRoutingPolicies.map(({ assignedUserCount }) => assignedUserCount)).toEqual(policyUsers);
  });

  // The two numbers are the resource accounts without a link and the phone numbers that lead
  // nowhere. They differ in the second set-up because only 7 of the 8 accounts have a number.
  it.each([
    ['contactCentre', 1, 1],
    ['unlinked', 8, 7],
  ] as const)('tells what nobody answers in the set-up "%s"', async (setUp, accounts, numbers) => {
    const snapshot = (await collect({ setUp })).snapshot();
    const countOf = (id: string) => snapshot.healthChecks.find((check) => check.id === id)?.count;
    // The same fault has to show in the call flow as well, as a number node with a warning, and
    // not only among the health checks.
    const dead = allNodes(buildCallFlow(snapshot)).filter(({ kind, warn }) => kind === 'number' && warn);
    expect([countOf('broken-refs'), countOf('ra-unlinked'), dead.length]).toEqual([0, accounts, numbers]);
  });

  it('pages through a large tenant, and asks every attendant for its holidays', async () => {
    // The extras come on top of the basic tenant: 5 + 100 attendants, 4 + 96 queues and 22 + 1,000
    // numbers.
    const run = await collect({ extra: { attendants: 100, queues: 96, users: 1000 } });
    const snapshot = run.snapshot();

    // Each line gives the running total after a page. The 100 queues fill the first page exactly,
    // so a second has to be asked for to learn that there are no more, and the total stays at 100.
    expect(run.log.filter((line) => line.startsWith('##PROG##'))).toEqual([
      '##PROG##Get-CsAutoAttendant##100',
      '##PROG##Get-CsAutoAttendant##105',
      '##PROG##Get-CsCallQueue##100',
      '##PROG##Get-CsCallQueue##100',
      '##PROG##Get-CsPhoneNumberAssignment##1000',
      '##PROG##Get-CsPhoneNumberAssignment##1022',
    ]);
    expect(run.log).toContain('##OK##autoAttendantStatus.json##105');
    expect(snapshotCounts(snapshot)).toMatchObject({ callQueues: 100, users: 1012, phoneNumbers: 1022 });
    // The last attendant comes from the second page, so its holiday shows that later pages are
    // treated like the first.
    expect(snapshot.autoAttendants.at(-1)).toMatchObject({
      name: 'Filiaal 100',
      holidays: [{ name: 'Nationale feestdag' }],
    });
  });

  it('asks in another way when the first is refused', async () => {
    // A pattern in this list is matched against the cmdlet with its parameters, so a refusal can
    // be limited to one way of asking. Each one here leaves another way open.
    const run = await collect({
      extra: { users: 100 },
      withoutDisableWam: true,
      failing: [
        'Get-CsAutoAttendant -First *',
        'Get-CsAutoAttendantHolidays',
        '* -Top 1000',
        '* -Filter EnterpriseVoiceEnabled *',
      ],
    });
    const { errors, autoAttendants } = run.snapshot();

    // An attempt that was refused leaves no error behind once another has worked.
    expect(errors).toEqual({});
    // The counts for the attendants known from the test above are the same, although the cmdlet
    // for holidays is refused here.
    expect(autoAttendants.map(({ holidays }) => holidays.length)).toEqual([3, 2, 0, 0, 3]);
    // Without the parameter there is a single call, so the script finds out beforehand that it is
    // not supported and does not try it in vain.
    expect(run.callsOf('Connect-MicrosoftTeams')).toEqual(['Connect-MicrosoftTeams']);
    // After the refusal it starts again at 0 with pages of 100. The tenant has 122 numbers, so the
    // second page brings 22, and a page that is not full is the last.
    expect(run.callsOf('Get-CsPhoneNumberAssignment')).toEqual([
      'Get-CsPhoneNumberAssignment -Skip 0 -Top 1000',
      'Get-CsPhoneNumberAssignment -Skip 0 -Top 100',
      'Get-CsPhoneNumberAssignment -Skip 100 -Top 100',
    ]);
    expect(run.callsOf('Get-CsOnlineUser')).toEqual([
      'Get-CsOnlineUser -Filter EnterpriseVoiceEnabled -eq $true -ResultSize 2147483647',
      'Get-CsOnlineUser -Filter LineURI -ne $null -ResultSize 2147483647',
    ]);
  });

  it('records failing cmdlets and goes on', async () => {
    // For attendants and queues only the second page is refused, so these lists break off after
    // 100 items have already arrived.
    const run = await collect({
      extra: { attendants: 100, queues: 100 },
      failing: [
        'Get-CsOnlineApplicationInstance',
        'Get-CsAutoAttendant * -Skip 100',
        'Get-CsCallQueue * -Skip 100',
        'Get-CsPhoneNumberAssignment',
        'Get-CsOnlineUser',
        'Get-CsOnlinePSTNGateway',
      ],
    });
    const failed = ['resourceAccounts', 'autoAttendants', 'callQueues', 'phoneNumbers', 'users', 'gateways'];
    const file = JSON.parse(run.read('callQueues.json'));

    // A cmdlet that fails is recorded in its own file and does not make the run itself fail.
    expect(run).toMatchObject({ code: 0, stderr: '' });
    // The first 100 queues are not kept: a list that broke off counts as failed and empty, so that
    // nobody takes it for the full one.
    expect(file).toEqual({ ok: false, error: expect.stringMatching(ACCESS_DENIED), data: [] });
    expect(run.log).toContain(`##ERR##callQueues.json##${file.error}`);
    // Without resource accounts there is nothing to look up associations for, which is an empty
    // success and not another error.
    expect(run.read('associations.json')).toBe('{"ok":true,"data":[]}');
    // The keys are compared as a list, so the errors also have to come in the order of collection.
    expect(Object.keys(run.snapshot().errors)).toEqual(failed);
    expect(run.log.at(-1)).toBe('##OK##complete');
  });

  it('collects nothing after a refused sign-in', async () => {
    const run = await collect({ signIn: 'refused' });
    const failure = JSON.parse(run.read('connect.json'));

    // Without a sign-in the run itself fails, and the only file is the one that tells why, so no
    // empty results can pass for a tenant without data.
    expect(run).toMatchObject({ code: 1, files: ['connect.json'] });
    expect(failure).toEqual({ ok: false, error: expect.stringContaining(STAND_IN_TENANT.refusal) });
    // The log ends with the same text as the file, so either source gives the reason.
    expect(run.log.at(-1)).toBe(`##FATAL##${failure.error}`);
  });

  it('takes the tenant id and the folder letter for letter', async () => {
    // PowerShell accepts each of these curly marks as a single quote. If one of them ended the
    // string, an exit would run and the code would be 7, 8 or 9. A JavaScript replacement would
    // fill in the $&, and a string in double quotes would change the backtick and the
    // subexpression.
    const tenantId = "a'; exit 7; ‘; exit 8; ’ ‚ ‛ $& $(exit 9) `n é";
    // The brackets in the folder name would act as a wildcard in a path that is not taken
    // literally, and the files would be missing from this folder.
    const run = await collect({}, tenantId, "D'Hondt’s [1] $env $& é");

    expect(run).toMatchObject({ code: 0, stderr: '' });
    // One file for each of the 18 steps that collect data, all in the folder with the exact name.
    expect(run.files).toHaveLength(18);
    expect(run.callsOf('Connect-MicrosoftTeams')).toEqual([
      `Connect-MicrosoftTeams -DisableWAM True -TenantId ${tenantId}`,
    ]);
  });
});
