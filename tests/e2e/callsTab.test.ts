import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { sampleSnapshot } from '../../src/snapshot/demo/samples';
import { directRoutingCsv } from '../bench/data/callExports';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../standIns/desktop';
import { callFixture, csvFile, datasetOf, importFile, yesterday } from '../support/calls/calls';
import { zipOf } from '../support/calls/zip';
import { customer } from '../support/stores/customers';
import { accessibilityFaults } from './harness/accessibility';
import { reloadUi } from './harness/ui';
import { startWithSnapshots } from './harness/withSnapshots';

const desktop = useDesktopStandIn();

function start() {
  return startWithSnapshots([sampleSnapshot(customer('Acme', { id: 'acme' }))], { profile: { timeZone: 'UTC' } });
}

/**
 * Locators are looked up anew at each use, so they can be made before the tab is opened and stay
 * valid after a reload.
 */
function controlsOf(page: Page) {
  const main = page.getByRole('main');
  return {
    main,
    rows: main.locator('tr[data-clickable]'),
    // The exact name keeps "Export" apart from "Export as case", and "Import" apart from longer
    // names that contain it.
    button: (name: string) => main.getByRole('button', { name, exact: true }),
    choice: (name: string) => main.getByRole('combobox', { name, exact: true }),
    showAll: () => main.getByRole('tab', { name: 'All', exact: true }).click(),
  };
}

test.runIf(CAN_STAND_IN_FOR_DESKTOP)('imports three ways, finds a call and exports it masked', async () => {
  const { page, home, openTab, errors } = await start();
  const { main, rows, button, choice, showAll } = controlsOf(page);
  const day = yesterday();
  const wizard = page.getByRole('dialog');
  const [inbox, exported] = [join(home.documents, 'inbox'), join(home.documents, 'exported')];
  for (const folder of [inbox, exported]) mkdirSync(folder);

  // Goes through the wizard once and returns only when the dialog has left the page, so that it
  // cannot cover the next button. Without a zone the wizard's own choice is kept.
  async function importThroughWizard(name: string, bytes: Buffer, zone?: string) {
    writeFileSync(join(home.documents, name), bytes);
    await button('Import').click();
    await wizard.locator('input[type=file]').setInputFiles(join(home.documents, name));
    await wizard.getByRole('checkbox', { name: /I confirm/ }).check();
    if (zone) await wizard.getByRole('combobox', { name: 'Time zone' }).selectOption(zone);
    await wizard.getByRole('button', { name: 'Import', exact: true }).click();
    await wizard.getByText('Import done').waitFor();
    await page.keyboard.press('Escape');
    await wizard.waitFor({ state: 'detached' });
  }

  await openTab('Calls');
  await importThroughWizard('flows.csv', callFixture('vaac-call-flow', day).bytes, '+02:00');
  await showAll();
  await expect.poll(() => rows.count()).toBe(3);
  // The file is read as +02:00 and the table shows UTC, so 08:00:05 here stands for 10:00:05 in
  // the file.
  expect(await rows.first().textContent()).toContain(`${day} 08:00:05`);

  // The CSV is packed in a zip this time. It adds two calls to the three already there, and the
  // folder scan below adds two more, which makes seven.
  await importThroughWizard(
    'usage.zip',
    zipOf([{ name: 'dr.csv', content: callFixture('tac-direct-routing', day).bytes }]),
  );
  await expect.poll(() => rows.count()).toBe(5);

  writeFileSync(join(inbox, 'pstn.csv'), callFixture('tac-pstn', day).bytes);
  desktop.choose(inbox);
  await button('Choose folder').click();
  // The statement about every file in the folder is ticked before the scan is started.
  await main.getByRole('checkbox', { name: /every file in this folder/ }).click();
  await button('Scan now').click();
  await expect.poll(() => rows.count()).toBe(7);

  await choice('Source').selectOption('tac-direct-routing');
  await expect.poll(() => rows.count()).toBe(2);
  // Narrows the two direct routing calls to one, which the key press needs: it fails when more
  // than one button matches.
  await main.getByRole('searchbox').fill('470000001');
  await expect.poll(() => rows.count()).toBe(1);
  await rows.getByRole('button').press('Enter');
  await main.getByText('Why did this call end up here?').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  // The search field still holds the full number. With masking on, no row matches it any more, so
  // a hidden number cannot be found by typing it.
  await main.getByRole('switch', { name: 'Mask' }).click();
  await main.getByText('No calls for these filters').waitFor();
  desktop.choose(join(exported, 'case.json'));
  await button('Export as case').click();
  await page.getByText('case.json').waitFor();
  desktop.choose(exported);
  await button('Export').click();
  await page.getByRole('menuitem', { name: /CSVs/ }).click();
  await page.getByText('_legs.csv').waitFor();
  const files = readdirSync(exported).map((name) => readFileSync(join(exported, name), 'utf8'));
  // One case file and two CSVs, of which "_legs.csv" is one.
  expect(files).toHaveLength(3);
  // The gateway name has to survive the masking. It also shows that the files have content,
  // without which the search for names below would prove nothing.
  expect(files.join()).toContain('sbc.example.com');
  for (const text of [...files, await main.textContent()])
    expect(text).not.toMatch(/peeters|claes|47000000\d|20000010/i);
  expect(await errors()).toEqual([]);
});

test('survives a failed demo load, stores only the zone, and leads from a call to its configuration', async () => {
  const { page, home, api, openTab } = await start();
  const { main, rows, button, choice, showAll } = controlsOf(page);
  await openTab('Calls');
  await main.getByText('No call data for this customer yet').waitFor();

  // A plain file where the folder belongs makes the first load fail. Once it is removed the same
  // button must work, without a restart.
  home.write('call-data', 'a file in the place of the folder');
  await button('Load demo calls').click();
  await page.getByText('The action could not be completed').waitFor();
  rmSync(join(home.userData, 'call-data'));
  await button('Load demo calls').click();
  await showAll();

  // The notes are written behind the page's back. Choosing a zone must then send the zone alone,
  // since saving the page's older copy of the profile would wipe them.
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
  // The call data is put in place and the snapshot files are deleted before the reload, so the
  // page starts afresh with calls but no configuration to go with them.
  mkdirSync(join(home.userData, 'call-data'));
  home.write('call-data/acme.json', datasetOf(importFile(csvFile(directRoutingCsv(6000, Date.now())))));
  for (const { jsonPath } of exports) rmSync(jsonPath);
  await reloadUi(page);
  await openTab('Acme');
  await openTab('Calls');
  await showAll();
  await main.getByText('6,000', { exact: true }).waitFor();
  expect(await choice('Anchor time').count()).toBe(0);

  // The first page holds 150 rows and the button adds the other 90, so 240 calls failed. Changing
  // a filter goes back to the first page, hence 150 again.
  await choice('Outcome').selectOption('failed');
  await button('Show 90 more').click();
  await expect.poll(() => rows.count()).toBe(240);
  await button('With attention points').click();
  await expect.poll(() => rows.count()).toBe(150);
  expect(await errors()).toEqual([]);
});
