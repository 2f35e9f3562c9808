import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import type { ExportProgress } from '../../../src/snapshot/collection/progress';
import { useDesktopStandIn } from '../../standIns/desktop';
import { STAND_IN_TENANT, type TeamsOptions } from '../../standIns/teams';
import { startWithTeams, type TestApp, testHome } from '../harness/app';
import { processesOf } from '../harness/processes';

const desktop = useDesktopStandIn();

/** The program with one customer, and a page that keeps what is pushed to it. */
async function startWithTenant(options: TeamsOptions = {}) {
  const app = await startWithTeams(testHome(), options);
  const customer = await app.api.upsertProfile({ name: 'Meersdal' });
  // The arrays live in the page and fill up as pushes arrive, so this has to happen before the
  // export or its first lines would be missed.
  const pushes = await app.page.evaluateHandle(() => {
    const kept = { records: [] as ExportProgress[], lines: [] as string[] };
    window.api.onProgress((record) => kept.records.push(record));
    window.api.onTerminal((line) => kept.lines.push(line));
    return kept;
  });
  return {
    app,
    teams: app.teams,
    customer,
    // Copies what has arrived so far; a later push needs a new call.
    pushed: () => pushes.jsonValue(),
    runFolders: () => readdirSync(app.home.temp).filter((name) => /^qua-(ps|collect)-/.test(name)),
  };
}

test('a tenant becomes a stored snapshot, while the page follows', async () => {
  const { app, customer, pushed, runFolders } = await startWithTenant();
  expect(await app.api.checkModule()).toEqual({ installed: true, version: STAND_IN_TENANT.moduleVersion });

  const { partial, snapshot, history, jsonPath } = await app.api.startExport(customer.id);

  expect(partial).toBe(false);
  expect(history.counts).toMatchObject(STAND_IN_TENANT.counts);
  // The returned entry and snapshot must equal what is read back from storage.
  expect(await app.api.listHistory(customer.id)).toEqual([history]);
  expect(await app.api.loadSnapshot(jsonPath)).toEqual(snapshot);
  expect(await app.api.getProfile(customer.id)).toMatchObject({
    tenantId: STAND_IN_TENANT.id,
    tenantDomain: STAND_IN_TENANT.domain,
    lastExportStatus: 'success',
  });

  const { records, lines } = await pushed();
  expect([lines[0], lines.at(-1)]).toEqual(['##STEP##connecting', '##OK##complete']);
  // The line for a finished part ends in its number of records, which must agree with the tenant.
  expect(lines).toContain(`##OK##callQueues.json##${STAND_IN_TENANT.counts.callQueues}`);
  expect(records[0]).toMatchObject({ phase: 'connecting', percent: 0 });
  expect(records.slice(-3)).toMatchObject([
    { phase: 'generating', percent: 89 },
    { phase: 'generating', percent: 100 },
    { phase: 'done', currentStep: 'Done', percent: 100 },
  ]);
  // Polled, because the folders may go shortly after the export has answered.
  await expect.poll(runFolders).toEqual([]);
  if (process.platform === 'linux') {
    await expect.poll(() => desktop.calls('zenity').join()).toContain('Export for Meersdal has finished.');
  }
});

test('a failing cmdlet costs its own step only', async () => {
  const { app, customer, pushed } = await startWithTenant({ failing: ['Get-CsCallQueue'] });

  const { snapshot, history } = await app.api.startExport(customer.id);

  // The error is kept under the name of the failed part, whose count becomes 0 while the other
  // counts stay as they were.
  expect(Object.keys(snapshot.errors)).toEqual(['callQueues']);
  expect(history).toMatchObject({ partial: true, counts: { ...STAND_IN_TENANT.counts, callQueues: 0 } });
  expect(await app.api.getProfile(customer.id)).toMatchObject({ lastExportStatus: 'partial' });
  const { records } = await pushed();
  // Leaving out the finished steps must leave this one alone, with the same message as in the
  // snapshot.
  expect(records.at(-1)?.steps.filter(({ status }) => status !== 'done')).toMatchObject([
    { id: 'callQueues', status: 'error', error: snapshot.errors.callQueues },
  ]);
});

test('a refused sign-in is explained, and changes nothing', async () => {
  const { app, customer, pushed, runFolders } = await startWithTenant({ signIn: 'refused' });
  const explanation = `Could not sign in to Microsoft Teams: ${STAND_IN_TENANT.refusal}`;

  await expect(app.api.startExport(customer.id)).rejects.toThrow(explanation);

  const last = (await pushed()).records.at(-1);
  expect(last?.steps[0]).toMatchObject({ status: 'error', error: expect.stringContaining(explanation) });
  expect(last?.terminalLine).toBe(last?.steps[0]?.error);
  expect(await app.api.listHistory()).toEqual([]);
  // The profile equals the one first saved, so the refusal has left no tenant, date or status in
  // it.
  expect(await app.api.getProfile(customer.id)).toEqual(customer);
  await expect.poll(runFolders).toEqual([]);
});

test.runIf(process.platform === 'linux').each([
  ['closing the window', (app: TestApp) => app.close()],
  ['Ctrl+C', (app: TestApp) => app.process.kill('SIGINT')],
])('%s during an export ends PowerShell and removes its folders', async (_, end) => {
  // A sign-in that hangs keeps the export busy, so the app is certain to be ended in the middle of
  // one.
  const { app, teams, customer, runFolders } = await startWithTenant({ signIn: 'hanging' });
  // Not awaited, since it cannot finish. The empty catch keeps its rejection, when the app goes
  // away, from failing the test.
  app.api.startExport(customer.id).catch(() => {});
  // The recorded call proves that PowerShell is running. Starting it can be slow, hence the long
  // wait.
  await expect.poll(() => teams.calls().join(), { timeout: 60_000 }).toContain('Connect-MicrosoftTeams');
  await expect.poll(runFolders).toHaveLength(2);

  await end(app);

  expect(await app.exited).toBe(0);
  // Read once, without polling: the app must have removed both folders before it exits. The
  // processes below may take a moment longer.
  expect(runFolders()).toEqual([]);
  await expect.poll(() => processesOf(app.home)).toEqual([]);
});
