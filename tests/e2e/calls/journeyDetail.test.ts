/*
 * Drives the Calls tab and the export page of the running app, and checks how one journey is
 * shown, paged, masked and closed. Call data reaches the app as a file in its user data folder,
 * written by startWithCalls, except in the keyboard test, which loads the demo calls through the
 * page. That file is written once the app is already running, so a test opens the tab or reloads
 * the page only afterwards. Section locators look regions up by exact name, which lets one test
 * compare Route, Timeline and Source evidence as they change together.
 */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Locator } from 'playwright-core';
import { expect, test } from 'vitest';
import { sampleSnapshot } from '../../../src/snapshot/demo/samples';
import { csvFile, datasetOf, fixtureDataset, importFile, yesterday } from '../../support/calls/calls';
import { queue, snapshot } from '../../support/records';
import { customer } from '../../support/stores/customers';
import { accessibilityFaults } from '../harness/accessibility';
import { reloadUi } from '../harness/ui';
import { startWithSnapshots } from '../harness/withSnapshots';

/**
 * The first test waits for "Night desk" inside Route, and later follows "Support" to the
 * configuration, so both names must stay equal to the texts used there.
 */
const TENANT = snapshot({
  callQueues: [queue({ identity: 'cq-1', name: 'Support', timeoutDestination: 'Night desk' })],
});

/**
 * Stores the data set as acme.json and overwrites its profileId with the same id, whatever the
 * data set carried. The fixed UTC zone keeps the shown times independent of the machine that runs
 * the test.
 */
async function startWithCalls(dataset = fixtureDataset(['vaac-call-flow', 'tac-direct-routing'], yesterday())) {
  const app = await startWithSnapshots([TENANT], { profile: { timeZone: 'UTC' } });
  const folder = join(app.home.userData, 'call-data');
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, 'acme.json'), JSON.stringify({ ...dataset, profileId: 'acme' }));
  return { ...app, main: app.page.getByRole('main') };
}

test('a journey is explained leg by leg, masked on request, and leads to its configuration', async () => {
  const { page, main, openTab, errors } = await startWithCalls();
  const section = (name: string) => main.getByRole('region', { name, exact: true });
  const [route, timeline, evidence] = [section('Route'), section('Timeline'), section('Source evidence')];
  await openTab('Calls');
  await main.getByRole('tab', { name: 'Calendar day' }).click();
  await main.locator('input[type=date]').fill(yesterday());
  await expect.poll(() => main.getByRole('img', { name: 'Data completeness' }).count()).toBe(2);

  await main.getByRole('row').filter({ hasText: 'Support' }).click();
  await route.getByText('Night desk').waitFor();
  // With no leg selected both source rows are listed, and both are folded.
  expect([await evidence.locator('details').count(), await evidence.locator('[open]').count()]).toEqual([2, 0]);

  // Selecting in Route must carry through to the other sections: the timeline presses leg 2, and
  // the evidence narrows from two rows to the one read from row 4.
  await route.getByText('tom.claes').click();
  expect(await timeline.getByRole('button', { pressed: true }).textContent()).toMatch(/^Leg 2/);
  expect(await evidence.locator('summary').allTextContents()).toEqual([expect.stringContaining('row 4')]);
  await evidence.getByText('tom.claes').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  await main.getByRole('switch', { name: 'Mask' }).click();
  // Opening option tags are cut out before the search, so a name in an attribute of a choice is
  // tolerated, while the same name as text, or in any other tag, still fails the test.
  await expect
    .poll(() =>
      main.innerHTML().then((html) => /tom\.claes|cq-support@|Night desk/.test(html.replace(/<option.*?>/g, ''))),
    )
    .toBe(false);

  // The pressed button is still leg 2. Pressing it again lets go of the selection, so the evidence
  // returns to two folded rows.
  await timeline.getByRole('button', { pressed: true }).press('Enter');
  expect([await evidence.locator('details').count(), await evidence.locator('[open]').count()]).toEqual([2, 0]);

  await main.getByRole('button', { name: 'Support', exact: true }).click();
  await main.getByRole('heading', { name: 'Support' }).first().waitFor();
  expect(await route.count()).toBe(0);
  expect(await errors()).toEqual([]);
});

test('a journey of very many legs is drawn a page at a time', async () => {
  // The legs are numbered 1 to 200 and share one conference id, so they form a single journey. The
  // click on the "Support" row below relies on that, since a Playwright click fails when several
  // elements match.
  const legs = Array.from(
    { length: 200 },
    (_, at) => `${yesterday()}T10:00Z,${at + 1},Support,,Agent Answered,one-call`,
  );
  // The columns must keep the order of the values above; the empty value between two commas is the
  // agent.
  const header = 'Start Time,Leg,Call Queue,Agent Username,Call Queue Call Result,Conference ID';
  const { main, openTab } = await startWithCalls(datasetOf(importFile(csvFile(header, ...legs))));
  const section = (name: string) => main.getByRole('region', { name, exact: true });
  await openTab('Calls');
  await main.getByRole('tab', { name: 'All', exact: true }).click();
  await main.getByRole('row').filter({ hasText: 'Support' }).click();

  // Each section first draws 150 items. Timeline and evidence have one item per leg, so their
  // button reads 200 - 150 = "Show 50 more"; the other two go on to 300, with "Show 150 more".
  for (const [name, item, afterMore] of [
    ['Route', 'rect', 300],
    ['Why did this call end up here?', 'li', 300],
    ['Timeline', '[aria-pressed]', 200],
    ['Source evidence', 'details', 200],
  ] as const) {
    await expect.poll(() => section(name).locator(item).count()).toBe(150);
    await section(name)
      .getByText(`Show ${afterMore - 150} more`)
      .click();
    await expect.poll(() => section(name).locator(item).count()).toBe(afterMore);
  }
  // The press on the last "more" button must leave the focus on its section, so that a keyboard
  // user keeps their place.
  expect(await main.locator(':focus').getAttribute('aria-label')).toBe('Source evidence');
});

test('the keyboard walks the table, follows a candidate, and is brought back to its row', async () => {
  const { page, openTab } = await startWithSnapshots([sampleSnapshot(customer('Acme', { id: 'acme' }))]);
  const main = page.getByRole('main');
  const openers = main.locator('tr[data-clickable] button');
  const candidate = main.getByRole('button', { name: /Δ/ });
  const holdsFocus = (place: Locator) => place.evaluate((element) => element.matches(':focus'));
  await openTab('Calls');
  await main.getByRole('button', { name: 'Load demo calls' }).press('Enter');
  await openers.first().waitFor();
  // The load was started with the keyboard, so the focus has to land on a control that is still
  // there, here Import.
  expect(await holdsFocus(main.getByRole('button', { name: 'Import', exact: true }))).toBe(true);

  // The arrow moves from the first opener to the second, and Enter opens that one; index 1 in the
  // last check refers to it.
  await openers.first().press('ArrowDown');
  await page.keyboard.press('Enter');
  // The text is kept to recognise the change: following the candidate opens another journey, whose
  // own candidate reads differently.
  const other = await candidate.textContent();
  await candidate.press('Enter');
  await expect.poll(() => candidate.textContent()).not.toBe(other);
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await candidate.waitFor({ state: 'detached' });
  expect(await holdsFocus(openers.nth(1))).toBe(true);
});

test('the export page tells what call data there is, and its switch is saved or says why not', async () => {
  const { page, main, api, home } = await startWithCalls();
  const folder = join(home.root, 'calls');
  mkdirSync(folder);
  // The folder has to exist while it is set and is removed only then. The reload makes the page
  // look again and report it as not found.
  await api.callsFolderSet('acme', { path: folder, tenantConfirmed: true });
  rmSync(folder, { recursive: true });
  await reloadUi(page);
  await page.keyboard.press('Control+e');
  await page.getByPlaceholder('Search customer…').fill('Acme');
  await page.keyboard.press('Enter');
  await main.getByText('Available source: TAC DR, Call Flow').waitFor();
  await main.getByText('Folder not found.').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  // Looks the switch up by its state as well, so a click on include(true) also proves that it was
  // on, and a wait for include(false) that it has turned.
  const include = (checked: boolean) => main.getByRole('switch', { name: 'Include in export', checked });
  const { defaultPdf } = await api.getSettings();
  await include(true).click();
  await include(false).waitFor();
  expect((await api.getSettings()).defaultPdf).toEqual({ ...defaultPdf, includeCalls: false });

  // A folder with something in it takes the place of settings.json, so saving fails. The switch
  // must then still be off, because the change to on was not stored.
  rmSync(join(home.userData, 'settings.json'));
  mkdirSync(join(home.userData, 'settings.json', 'in the way'), { recursive: true });
  await include(false).click();
  await page.getByText('Settings not saved').waitFor();
  expect(await include(false).count()).toBe(1);
});
