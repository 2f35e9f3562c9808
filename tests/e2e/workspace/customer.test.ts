import { rmSync, writeFileSync } from 'node:fs';
import type { Locator } from 'playwright-core';
import { expect, test } from 'vitest';
import { DAY_MS } from '../../../src/core/clock';
import type { Draft } from '../../../src/core/values';
import type { Snapshot } from '../../../src/snapshot/record';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../standIns/desktop';
import { attendant, healthCheck, policy, queue, snapshot, user } from '../../support/records';
import { accessibilityFaults } from '../harness/accessibility';
import { crumbsOf, focusLost, storeOf } from '../harness/ui';
import { startWithSnapshots } from '../harness/withSnapshots';

const desktop = useDesktopStandIn();

const takenDaysAgo = (days: number, fields: Partial<Draft<Snapshot>> = {}) =>
  snapshot({ id: `day-${days}`, createdAt: new Date(Date.now() - days * DAY_MS).toISOString(), ...fields });
const staff = (length: number) =>
  Array.from({ length }, (_, index) => user({ objectId: `u-${index}`, displayName: `Person ${index}` }));
const reads = (locator: Locator) => expect.poll(() => locator.allTextContents(), { timeout: 15_000 });

test('the overview and the checks tell the state of the latest export, until the last one is deleted', async () => {
  const healthChecks = [
    healthCheck({ id: 'a', title: 'Fine' }),
    healthCheck({ id: 'b', title: 'Empty queue', category: 'routing', severity: 'fail', count: 1, items: ['Sales'] }),
    healthCheck({ id: 'c', title: 'Spare numbers', severity: 'warn' }),
  ];
  const errors = { callQueues: 'denied', gateways: 'denied' };
  const app = await startWithSnapshots(
    [
      takenDaysAgo(30.5, { users: staff(5), partial: true, errors, healthChecks }),
      takenDaysAgo(31.5, { id: 'a_DEMO', users: staff(4), healthChecks: [healthCheck({ severity: 'unknown' })] }),
      takenDaysAgo(32.5, { id: 'first', users: staff(2) }),
    ],
    { profile: { tenantDomain: 'acme.example' } },
  );
  const { page, openTab } = app;
  const main = page.getByRole('main');
  const button = (name: string | RegExp) => main.getByRole('button', { name, exact: true });
  const bar = main.getByRole('list').filter({ hasText: 'Completeness' });
  const deleteExport = async (place = 0) => {
    await button('Delete').nth(place).click();
    const confirm = page.getByRole('button', { name: 'Delete permanently' });
    await confirm.click();
    await confirm.waitFor({ state: 'detached' });
  };

  await reads(bar).toEqual([expect.stringMatching(/PowerShell.* partial — call queues, SBCs missing$/)]);
  await reads(main.getByText(/^[+−±]\d/)).toEqual(['+3']);
  await reads(main.locator('ol li')).toEqual([expect.stringMatching(/complete$/), expect.stringMatching(/latest$/)]);
  const trend = main.getByRole('img', { name: 'Trend users' });
  await trend.getByText('5 users').waitFor();
  await trend.hover();
  await trend.locator('..').getByText('users', { exact: true }).waitFor();
  await main.getByRole('tab', { name: 'Call queues' }).click();
  expect(await button('Compare with previous').count()).toBe(1);
  expect(await accessibilityFaults(page)).toEqual([]);

  const domain = button('Domain acme.example');
  await page.evaluate(() => {
    navigator.clipboard.writeText = () => Promise.reject(new Error('Denied'));
  });
  await domain.click();
  await domain.locator('.lucide-x').waitFor();
  expect(await domain.getAttribute('data-tip')).toBe('Copy Domain');
  await page.evaluate(() => {
    navigator.clipboard.writeText = async (text) => sessionStorage.setItem('clipboard', text);
  });
  await domain.click();
  await main.locator('[data-tip="Copied!"]').waitFor();
  expect(await page.evaluate(() => sessionStorage.getItem('clipboard'))).toBe('acme.example');

  await openTab('Checks');
  const findings = main.locator('li > [aria-expanded]');
  await reads(findings).toEqual([/^Empty queue/, /^Spare/, /^Fine/].map((title) => expect.stringMatching(title)));
  await button('Call routing 1').click();
  await reads(findings).toEqual([expect.stringMatching(/^Empty queue/)]);
  await main.getByText('Critical · based on 3 checks').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  await openTab('Overview');
  await main.getByRole('img', { name: 'Trend queues' }).waitFor();
  await deleteExport(2);
  await deleteExport();
  await reads(bar).toEqual([expect.stringMatching(/Demo data.* complete31 days old/)]);
  await main.getByText('Appears after a second export').waitFor();
  expect(await focusLost(page)).toBe(false);
  expect(await main.getByText(/^Snapshots$|^Compare in Exports$/).count()).toBe(0);
  await openTab('Checks');
  await main.getByText('–', { exact: true }).waitFor();
  await openTab('Changes');
  await main.getByText('Nothing to compare yet').waitFor();

  await openTab('Reports');
  await button(/^\d.* 0 AA · 0 CQ · 4 users · 0 numbers$/).click();
  await expect.poll(async () => (await storeOf(page)).evaluate((ui) => ui.getState().view)).toBe('viewer');
  await page.keyboard.press('Alt+ArrowLeft');
  await main.getByRole('heading', { name: 'Reports', exact: true }).waitFor();
  await deleteExport();
  await button('Start first export').waitFor();
  expect(await focusLost(page)).toBe(false);
  await button('More actions').click();
  expect(await page.getByRole('menuitem', { name: 'Open latest report' }).isDisabled()).toBe(true);
  await page.getByRole('menuitem', { name: 'Delete customer' }).click();
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await expect.poll(() => crumbsOf(page)).toEqual(['Portfolio']);
  expect(await app.errors()).toEqual([]);
});

test('the changes tab leads to the full comparison, which can be narrowed down', async () => {
  const sales = (routingMethod: string) => queue({ identity: 'q-1', name: 'Sales', routingMethod });
  const app = await startWithSnapshots([
    takenDaysAgo(1, { users: staff(402), callQueues: [sales('Attendant')] }),
    takenDaysAgo(2, { users: staff(1), callQueues: [sales('Serial'), queue({ identity: 'Desk', name: 'Desk' })] }),
    takenDaysAgo(3, { callQueues: [sales('Attendant')], partial: true, errors: { users: 'denied' } }),
  ]);
  const { page } = app;
  const main = page.getByRole('main');
  const button = (name: string) => main.getByRole('button', { name, exact: true });
  const sections = main.getByRole('heading', { level: 2 });
  const rows = main.getByRole('listitem');
  const older = main.getByLabel(/^Compare the latest export/);

  await app.openTab('Changes');
  await reads(sections).toEqual(['Call queues · 2', 'Voice-enabled users · 401']);
  expect(await rows.count()).toBe(2 + 200);
  await reads(rows.locator('del, ins')).toEqual(['Serial', 'Simultaneous']);
  await reads(older.getByRole('option')).toEqual([expect.stringMatching(/\d$/), expect.stringMatching(/ · partial$/)]);
  await older.selectOption({ index: 1 });
  await main
    .getByText('Voice-enabled users (Enterprise Voice users could not be collected in the older export) — missing')
    .waitFor();
  await main.getByText('No differences').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  await app.api.deleteHistory('day-3');
  await (await storeOf(page)).evaluate((ui) => ui.getState().refreshData());
  await reads(sections).toHaveLength(2);

  await button('Open full comparison').click();
  await reads(sections).toEqual(['Call queues 2', 'Voice-enabled users 401']);
  expect(await rows.count()).toBe(2 + 400);
  await main.getByText('… and 1 more (see HTML version)').waitFor();
  await button('1 Removed').click();
  await reads(rows).toEqual(['RemovedDesk']);
  await reads(main.getByRole('tab', { selected: true })).toEqual(['Removed']);
  await button('Voice-enabled users 401').click();
  await main.getByText('No changes for this filter').waitFor();
  await button('1 Removed').click();
  await main.getByRole('searchbox').fill(' U-401');
  await reads(rows).toEqual(['AddedPerson 401u-401']);
  await main.getByRole('searchbox').fill('serial');
  await button('All sections').click();
  await reads(sections).toEqual(['Call queues 1']);
  expect(await accessibilityFaults(page)).toEqual([]);

  if (CAN_STAND_IN_FOR_DESKTOP) {
    await button('Open as HTML').click();
    await expect.poll(() => desktop.calls('xdg-open').join()).toMatch(/diff_day-2_day-1\.html$/);
  }
  await button('Back (Alt ←)').click();
  await older.waitFor();
  expect(await app.errors()).toEqual([]);
});

test('a snapshot that cannot be loaded is said to be missing, and leaves the rest of the page working', async () => {
  const app = await startWithSnapshots([takenDaysAgo(1), takenDaysAgo(2), takenDaysAgo(3)]);
  const { page, openTab, exports } = app;
  const main = page.getByRole('main');
  const missing = main.getByText('The export data (export.json) was not found.');
  await main.getByText('No checks available for this export.').waitFor();
  rmSync(exports[1]?.jsonPath ?? '');
  writeFileSync(exports[2]?.jsonPath ?? '', '{');

  await openTab('Changes');
  await missing.waitFor();
  await main.getByRole('button', { name: 'Open full comparison' }).click();
  await page.getByText('Comparison failed').waitFor();

  await app.api.deleteHistory('day-1');
  await app.api.deleteHistory('day-2');
  await (await storeOf(page)).evaluate((ui) => ui.getState().refreshData());
  await openTab('Checks');
  await main.getByRole('heading', { name: 'Checks' }).waitFor();
  await missing.waitFor();
  await openTab('Reports');
  await main.getByRole('button', { name: 'Show in folder' }).waitFor();
});

test('the tabs of a partial export name what it lacks, and claim nothing of it', async () => {
  const errors = { resourceAccounts: 'denied', phoneNumbers: 'denied', users: 'denied' };
  const lists = { autoAttendants: [attendant()], voiceRoutingPolicies: [policy({ pstnUsages: ['Local'] })] };
  const { page, openTab } = await startWithSnapshots([snapshot({ partial: true, errors, ...lists })]);
  const main = page.getByRole('main');
  for (const [tab, words] of [
    ['Numbers', 'This data could not be collected.'],
    ['What if I call?', 'This data could not be collected.'],
    ['Business hours', 'Dial-in number not collected'],
    ['Routing', '— users'],
  ] as const) {
    await openTab(tab);
    await main.getByText('Not collected: resource accounts, phone numbers, Enterprise Voice users.').waitFor();
    await main.getByText(words).waitFor();
  }
});
