import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { MAX_PART_REQUESTS } from '../../../src/app/bridge/callMessages';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../standIns/desktop';
import { type CallFixture, callFixture, csvFile, yesterday } from '../../support/calls/calls';
import { zipOf } from '../../support/calls/zip';
import { snapshot } from '../../support/records';
import { accessibilityFaults } from '../harness/accessibility';
import { sidebarOf } from '../harness/ui';
import { startWithSnapshots } from '../harness/withSnapshots';

const desktop = useDesktopStandIn();
const DAY = yesterday();
/**
 * Leaves out the country code, so 470000001 is found with or without 32 in front of it.
 */
const PERSONAL = /peeters|claes|4700000\d\d|200000\d\d/i;

function save(folder: string, { fileName, bytes }: CallFixture): string {
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, fileName), bytes);
  return join(folder, fileName);
}

async function startOnCallsTab() {
  const app = await startWithSnapshots([snapshot()], { profile: { timeZone: 'UTC' } });
  await app.openTab('Calls');
  const main = app.page.getByRole('main');
  const wizard = app.page.getByRole('dialog', { name: 'Import call data' });
  // Searches the main area unless told otherwise, so buttons inside the wizard or another dialog
  // need that dialog as the second argument.
  const button = (name: string, within = main) => within.getByRole('button', { name, exact: true });
  const pick = (file: CallFixture) => wizard.locator('input[type=file]').setInputFiles(save(app.home.documents, file));
  await button('Import').click();
  return { ...app, main, wizard, button, pick };
}

it.runIf(CAN_STAND_IN_FOR_DESKTOP)('imports from files and a folder, finds a call, and exports it masked', async () => {
  const { page, home, main, wizard, button, pick, errors } = await startOnCallsTab();
  // A locator is looked up again at each use, so this one can be made before there is any data and
  // still follows every later import and filter.
  const rows = main.getByRole('row').filter({ hasText: DAY });
  expect(await accessibilityFaults(page)).toEqual([]);

  await pick(callFixture('vaac-call-flow', DAY));
  const source = wizard.getByLabel('Source type');
  const detected = await source.inputValue();
  await source.selectOption('manual');
  await wizard.getByRole('button', { name: /more fields$/ }).click();
  // Opening the extra fields must leave the keyboard focus on a select, not drop it to the page
  // body.
  expect(await page.evaluate(() => document.activeElement?.tagName)).toBe('SELECT');
  // Puts the detected type back, since the steps below rely on the file being read as what it is.
  await source.selectOption(detected);
  await wizard.getByLabel('I confirm this data comes from Acme').check();
  expect(await button('Import', wizard).isDisabled()).toBe(true);
  expect(await accessibilityFaults(page)).toEqual([]);
  await wizard.getByLabel('Time zone').selectOption('UTC+02:00');
  expect(await wizard.getByLabel('From', { exact: true }).inputValue()).toBe(`${DAY}T08:00`);
  await button('Import', wizard).click();
  await wizard.getByText('Import done').waitFor();
  await wizard.getByText('4 new, 0 updated').waitFor();
  await page.keyboard.press('Escape');
  await wizard.waitFor({ state: 'detached' });
  await main.getByRole('tab', { name: 'All', exact: true }).click();
  // Four new items give three rows here. The zip's three then add two, and the folder's two add
  // two, which makes the 5 and 7 expected further on.
  await expect.poll(() => rows.count()).toBe(3);
  expect(await rows.first().textContent()).toContain(`${DAY} 08:00:05`);

  await button('Import').click();
  const parameters = JSON.stringify({ startDate: `${DAY}T00:00:00Z`, endDate: `${DAY}T23:00:00Z` });
  const bytes = zipOf([
    { name: 'DirectRouting.csv', content: callFixture('tac-direct-routing', DAY).bytes },
    { name: 'parameters.json', content: parameters },
  ]);
  await pick({ fileName: 'usage.zip', bytes });
  // The period comes from the second entry of the zip, so nothing has to be typed before the
  // import.
  await wizard.getByText('Taken from parameters.json').waitFor();
  await wizard.getByLabel('I confirm').check();
  await button('Import', wizard).click();
  await wizard.getByText('3 new, 0 updated').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await button('Close', wizard).last().click();
  await expect.poll(() => rows.count()).toBe(5);

  const inbox = join(home.documents, 'inbox');
  save(inbox, callFixture('tac-pstn', DAY));
  desktop.choose(inbox);
  await button('Choose folder').click();
  await button('Scan now').click();
  await main.getByText('folder not confirmed for this customer').waitFor();
  await main.getByLabel('I confirm that every file').click();
  await button('Scan now').click();
  await main.getByText('imported · 2').waitFor();
  await button('Imports 3').click();
  await main.getByText('usage.zip › DirectRouting.csv').last().waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  const search = main.getByPlaceholder('Search number');
  await expect.poll(() => rows.count()).toBe(7);
  await search.fill('Support');
  // The array has one element, so the search must leave exactly one row; the click below depends
  // on that, as it fails on several matches.
  await expect.poll(() => rows.allTextContents()).toEqual([expect.stringMatching(/08:20.*tom\.claes/)]);
  await rows.click();
  await main.getByText('Answered by tom.claes').waitFor();

  async function fromMenu(entry: string): Promise<void> {
    await button('Export').last().click();
    await page.getByRole('menuitem', { name: entry }).click();
  }
  // Takes the starting click as a function so that the dialog's answer is set before it runs. The
  // folder must be new, as mkdirSync throws on an existing one.
  async function exported(start: () => Promise<void>, folder: string, fileName = ''): Promise<string[]> {
    const target = join(home.documents, folder);
    mkdirSync(target);
    desktop.choose(join(target, fileName));
    await start();
    // Waits for a message with both the path and a file name before reading. The CSVs export
    // writes two files, and there the wait is for the one ending in _legs.csv.
    await page
      .getByText(target)
      .filter({ hasText: fileName || '_legs.csv' })
      .waitFor();
    return readdirSync(target).map((name) => readFileSync(join(target, name), 'utf8'));
  }
  const mask = main.getByRole('switch', { name: 'Mask' });
  // Shows that the pattern does find personal data in an unmasked export, without which the final
  // check would prove little.
  expect((await exported(() => fromMenu('CSVs'), 'plain')).join()).toMatch(PERSONAL);
  await mask.click();
  const masked = [
    await exported(() => fromMenu('technical case'), 'case', 'case.json'),
    await exported(() => fromMenu('CSVs'), 'tables'),
    await exported(() => fromMenu('Normalised JSON'), 'all', 'calls.json'),
  ];
  expect(masked.map((files) => files.length)).toEqual([1, 2, 1]);
  for (const files of masked) expect(files.join()).toContain('t***');

  // Masking goes off again because the next search is for a plain number.
  await mask.click();
  await search.clear();
  await main.getByRole('combobox', { name: 'Source', exact: true }).selectOption('tac-direct-routing');
  await expect.poll(() => rows.count()).toBe(2);
  await search.fill('470000001');
  await expect.poll(() => rows.count()).toBe(1);
  // Opens the call from the keyboard; the earlier one was opened with a mouse click.
  await rows.getByRole('button').press('Enter');
  await main.getByRole('region', { name: 'Why did this call end up here?' }).getByText('Caller +32470000001').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await mask.click();
  // The same search finds nothing once masking is on, so a hidden number cannot be confirmed by
  // typing it. The opened call stays available for export all the same.
  await main.getByText('No calls for these filters').waitFor();
  const trunkCase = await exported(() => button('Export as case').click(), 'trunk', 'case.json');
  // Masking leaves the host name of the trunk readable in the case.
  expect(trunkCase).toEqual([expect.stringContaining('sbc.example.com')]);

  // Runs last, with masking on, because it also reads the text that the page shows at that moment.
  for (const text of [...masked.flat(), ...trunkCase, await main.textContent()]) expect(text).not.toMatch(PERSONAL);
  expect(await errors()).toEqual([]);
});

it('tells why a file was not imported, and lets the user try again', async () => {
  const { home, main, wizard, button, pick } = await startOnCallsTab();
  await pick({ fileName: 'calls.xlsx', bytes: Buffer.from('PK') });
  await wizard.getByRole('alert').getByText('Unsupported file type').waitFor();

  await pick(callFixture('tac-pstn', DAY));
  await wizard.getByLabel('I confirm').check();
  // A file in the place of the store's folder makes the save fail outright.
  const obstacle = join(home.userData, 'call-data');
  rmSync(obstacle, { recursive: true, force: true });
  writeFileSync(obstacle, '');
  await button('Import', wizard).click();
  await wizard.getByRole('alert').waitFor();

  // With the obstacle gone the same wizard can try again: neither the file nor the confirmation
  // has to be given a second time.
  rmSync(obstacle);
  await button('Import', wizard).click();
  await wizard.getByText('2 new, 0 updated').waitFor();
  await button('Another file', wizard).click();
  await pick(callFixture('tac-pstn', DAY));
  await wizard.getByLabel('I confirm').waitFor();
  // Closes with a file chosen but not imported. The wizard must then open at its first step, not
  // with the old file.
  await button('Close', wizard).last().click();
  await button('Import').click();
  await wizard.getByText('Choose an export').waitFor();
  expect(await main.getByText('No call data').count()).toBe(0);
});

it('goes on importing when the tab is left, and still tells of a failure', async () => {
  const { page, home, api, wizard, button, pick, openTab, errors } = await startOnCallsTab();
  // Fetched beforehand as a handle, because code that runs inside the page can be given an element
  // handle but not a locator.
  const overview = await sidebarOf(page).getByText('Overview').elementHandle();

  /** Both clicks fall in one task of the page, so no answer can come between them. */
  async function importAndLeave(): Promise<void> {
    await button('Import', wizard).evaluate((start: HTMLElement, away) => {
      start.click();
      // The event has to bubble to reach a handler placed on an element around the text.
      away?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    }, overview);
    await wizard.waitFor({ state: 'detached' });
  }
  // Every table holds one call with its own conference ID, such as c0 or c1, so the number of
  // stored records tells how many tables arrived.
  const table = (call: number) => csvFile('Start Time,Conference ID,Tenant ID', `${DAY}T10:00Z,c${call},t1`);

  await pick(table(0));
  // The name must be on screen before the next line overwrites that file; otherwise the wizard
  // might read the new content from the start and see no change.
  await wizard.getByText('calls.csv').first().waitFor();
  save(home.documents, table(1));
  await importAndLeave();
  await page.getByText('The file has changed. Choose it again.').waitFor();

  await openTab('Calls');
  await button('Import').click();
  // One table more than a request takes, so the last is sent by a tab that has gone.
  const tables = Array.from({ length: MAX_PART_REQUESTS + 1 }, (_, at) => ({
    name: `${at}.csv`,
    content: table(at).bytes,
  }));
  await pick({ fileName: 'tables.zip', bytes: zipOf(tables) });
  await importAndLeave();
  // The wizard is gone by now, so the stored data is asked for directly. It may not exist at
  // first, hence the optional access.
  await expect.poll(async () => (await api.callsDataset('acme'))?.records.length).toBe(tables.length);
  await openTab('Calls');
  // The count also shows that the failed import left no entry behind, as it would then be one
  // higher.
  await button(`Imports ${tables.length}`).waitFor();
  expect(await errors()).toEqual([]);
});

it('counts an empty export as no calls once that is confirmed, and deletes it', async () => {
  const { page, main, wizard, button, pick } = await startOnCallsTab();
  // Only the column line is used, so the file is a known export without a single call.
  const [header = ''] = callFixture('tac-pstn').bytes.toString().split('\n');
  await pick(csvFile(header));
  await wizard.getByLabel('I confirm').check();
  // With no calls there are no times to take a period from, so both ends are filled in by hand.
  await wizard.getByLabel('From', { exact: true }).fill(`${DAY}T00:00`);
  await wizard.getByLabel('To', { exact: true }).fill(new Date().toISOString().slice(0, 16));
  await button('Import', wizard).click();
  await wizard.getByText('0 new').waitFor();
  await page.keyboard.press('Escape');
  await main.getByRole('tab', { name: 'Calendar day' }).click();
  const day = main.locator('input[type=date]');
  // Reads the same whether the browser puts the day or the month first.
  await day.pressSequentially('02022026');
  expect(await day.inputValue()).toBe('2026-02-02');
  await day.fill(DAY);
  // An empty day is first shown as unproven. It reads as 0 calls only after the user states that
  // the source is complete.
  await main.getByText('That does not prove there were no calls').waitFor();

  await button('Imports 1').click();
  await main.getByRole('switch', { name: 'the source is complete' }).click();
  await main.getByText('0 calls — the user confirmed').waitFor();

  await button('Delete import').click();
  // Limited to the dialog, because the button that opened it has the same name.
  await button('Delete import', page.getByRole('dialog')).click();
  await main.getByText('No call data').waitFor();
});
