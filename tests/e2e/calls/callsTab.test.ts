/*
 * Checks the Calls tab around the import: loading demo calls, saving the time zone, going from a
 * call to its configuration, and paging through thousands of calls. Both tests start the app with
 * one sample customer and work through the same set of locators. Files are changed behind the
 * app's back to bring about a failure or a large data set.
 */
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { sampleSnapshot } from '../../../src/snapshot/demo/samples';
import { directRoutingCsv } from '../../bench/data/callExports';
import { csvFile, datasetOf, importFile } from '../../support/calls/calls';
import { customer } from '../../support/stores/customers';
import { focusLost, reloadUi, WHILE_READING } from '../harness/ui';
import { startWithSnapshots } from '../harness/withSnapshots';

function start() {
  return startWithSnapshots([sampleSnapshot(customer('Acme', { id: 'acme' }))], { profile: { timeZone: 'UTC' } });
}

function controlsOf(page: Page) {
  const main = page.getByRole('main');
  return {
    main,
    rows: main.locator('tr[data-clickable]'),
    button: (name: string) => main.getByRole('button', { name, exact: true }),
    choice: (name: string) => main.getByRole('combobox', { name, exact: true }),
    showAll: () => main.getByRole('tab', { name: 'All', exact: true }).click(WHILE_READING),
  };
}

test('survives a failed demo load, stores only the zone, and leads from a call to its configuration', async () => {
  const { page, home, api, openTab } = await start();
  const { main, rows, button, choice, showAll } = controlsOf(page);
  await openTab('Calls');
  await main.getByText('No call data for this customer yet').waitFor();

  home.write('call-data', 'a file in the place of the folder');
  await button('Load demo calls').click();
  await page.getByText('The action could not be completed').waitFor();
  // Removes the file that blocked the folder, so that the second click can succeed.
  rmSync(join(home.userData, 'call-data'));
  await button('Load demo calls').click();
  await showAll();

  // Changes the profile outside the page. If choosing a zone wrote back the page's whole older
  // copy, these notes would be lost.
  await api.upsertProfile({ id: 'acme', notes: 'written meanwhile' });
  await choice('Time zone').selectOption('Europe/London');
  await expect
    .poll(() => api.getProfile('acme'))
    .toMatchObject({ timeZone: 'Europe/London', notes: 'written meanwhile' });

  await rows.filter({ hasText: 'aa-headoffice →' }).first().click();
  await main.locator('[data-tip="Show in the configuration"]').filter({ hasText: 'aa-headoffice' }).click();
  await main.getByRole('region', { name: 'Head office AA' }).waitFor();
});

test('pages through a large data set without a snapshot', async () => {
  const { page, home, exports, openTab, errors } = await start();
  const { main, rows, button, choice, showAll } = controlsOf(page);
  mkdirSync(join(home.userData, 'call-data'));
  // Writes the data straight into the store, so the page has to be reloaded before it can show it.
  home.write('call-data/acme.json', datasetOf(importFile(csvFile(directRoutingCsv(6000, Date.now())))));
  // Without its export files the customer has no snapshot left, and the tab must do without the
  // anchor time choice.
  for (const { jsonPath } of exports) rmSync(jsonPath);
  await reloadUi(page);
  await openTab('Acme');
  await openTab('Calls');
  await showAll();
  await main.getByText('6,000', { exact: true }).waitFor(WHILE_READING);
  expect(await choice('Anchor time').count()).toBe(0);

  await choice('Outcome').selectOption('failed');
  // The table starts with 150 of the 240 failed calls, so 90 remain and one click shows them all.
  await button('Show 90 more').click();
  await expect.poll(() => rows.count()).toBe(240);
  expect(await focusLost(page)).toBe(false);
  await button('With attention points').click();
  // Another filter brings the table back to 150 rows instead of keeping the longer list open.
  await expect.poll(() => rows.count()).toBe(150);
  expect(await errors()).toEqual([]);
});
