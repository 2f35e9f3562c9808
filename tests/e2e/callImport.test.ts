import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../standIns/desktop';
import { type CallFixture, callFixture, csvFile, yesterday } from '../support/calls/calls';
import { zipOf } from '../support/calls/zip';
import { snapshot } from '../support/records';
import { accessibilityFaults } from './harness/accessibility';
import { startWithSnapshots } from './harness/withSnapshots';

const desktop = useDesktopStandIn();
const DAY = yesterday();
/**
 * Finds the names in any letter case, and numbers written with their country code: 32470000001
 * matches as 324700000 followed by 01.
 */
const PERSONAL = /peeters|claes|324700000\d\d|32200000\d\d/i;

/**
 * Returns the path because the file input is filled from disk. A second save under the same name
 * overwrites the first.
 */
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
  // Without exact, 'Import' would also match a button such as 'Imports 3', and Playwright refuses
  // to click when a locator finds several elements.
  const button = (name: string, within = main) => within.getByRole('button', { name, exact: true });
  const pick = (file: CallFixture) => wizard.locator('input[type=file]').setInputFiles(save(app.home.documents, file));
  await button('Import').click();
  return { ...app, main, wizard, button, pick };
}

it.runIf(CAN_STAND_IN_FOR_DESKTOP)('imports from files and a folder, finds a call, and exports it masked', async () => {
  const { page, home, main, wizard, button, pick, errors } = await startOnCallsTab();
  expect(await accessibilityFaults(page)).toEqual([]);

  await pick(callFixture('vaac-call-flow', DAY));
  await wizard.getByLabel('I confirm this data comes from Acme').check();
  // Confirming the origin is not enough here: the import stays blocked until a time zone is
  // selected as well.
  expect(await button('Import', wizard).isDisabled()).toBe(true);
  expect(await accessibilityFaults(page)).toEqual([]);
  await wizard.getByLabel('Time zone').selectOption('UTC+02:00');
  expect(await wizard.getByLabel('From', { exact: true }).inputValue()).toBe(`${DAY}T08:00`);
  await button('Import', wizard).click();
  await wizard.getByText('4 new, 0 updated').waitFor();

  await button('Another file', wizard).click();
  const parameters = JSON.stringify({ startDate: `${DAY}T00:00:00Z`, endDate: `${DAY}T23:00:00Z` });
  const bytes = zipOf([
    { name: 'DirectRouting.csv', content: callFixture('tac-direct-routing', DAY).bytes },
    { name: 'parameters.json', content: parameters },
  ]);
  await pick({ fileName: 'usage.zip', bytes });
  await wizard.getByText('Taken from parameters.json').waitFor();
  await wizard.getByLabel('I confirm').check();
  await button('Import', wizard).click();
  await wizard.getByText('3 new, 0 updated').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  // More than one button may carry this name, and last() narrows the match to one.
  await button('Close', wizard).last().click();

  const inbox = join(home.documents, 'inbox');
  save(inbox, callFixture('tac-pstn', DAY));
  desktop.choose(inbox);
  await button('Choose folder').click();
  // The first scan only reports that the folder is unconfirmed; the file is imported by the second
  // scan, after the box is ticked.
  await button('Scan now').click();
  await main.getByText('folder not confirmed for this customer').waitFor();
  await main.getByLabel('I confirm that every file').click();
  await button('Scan now').click();
  await main.getByText('imported · 2').waitFor();
  // The zip counts as one import although it holds two entries, so wizard file, zip and folder
  // file make 3.
  await button('Imports 3').click();
  await main.getByText('usage.zip › DirectRouting.csv').last().waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  const rows = main.getByRole('row').filter({ hasText: DAY });
  await main.getByRole('tab', { name: 'All', exact: true }).click();
  // Rows are not the same as imported items: 4, 3 and 2 new ones make 9, yet the table lists 7
  // rows for this day.
  await expect.poll(() => rows.count()).toBe(7);
  await main.getByPlaceholder('Search number').fill('Support');
  await expect.poll(() => rows.allTextContents()).toEqual([expect.stringMatching(/08:20.*tom\.claes/)]);
  await rows.click();
  await main.getByText('Answered by tom.claes').waitFor();

  // Each call needs a folder name of its own, since mkdirSync throws when the folder exists. The
  // page must show the target path before the files are read, or the folder could still be empty.
  async function exported(entry: string, folder: string, fileName = ''): Promise<string> {
    const target = join(home.documents, folder);
    mkdirSync(target);
    desktop.choose(join(target, fileName));
    await button('Export').last().click();
    await page.getByRole('menuitem', { name: entry }).click();
    await page.getByText(target).waitFor();
    return readdirSync(target)
      .map((name) => readFileSync(join(target, name), 'utf8'))
      .join('\n');
  }
  // The unmasked export has to match, which proves that the pattern can find something; otherwise
  // the checks on the masked texts below could pass for nothing.
  expect(await exported('CSVs', 'plain')).toMatch(PERSONAL);
  await main.getByRole('switch', { name: 'Mask' }).click();
  const masked = [
    await exported('technical case', 'case', 'case.json'),
    await exported('CSVs', 'tables'),
    await exported('Normalised JSON', 'all', 'calls.json'),
  ];
  for (const text of masked) {
    expect(text).toContain('t***');
    expect(text).not.toMatch(PERSONAL);
  }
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
  // The path must be free first, as writeFileSync cannot replace a folder with a file; force
  // covers the case where nothing is there yet.
  rmSync(obstacle, { recursive: true, force: true });
  writeFileSync(obstacle, '');
  await button('Import', wizard).click();
  await wizard.getByRole('alert').waitFor();

  rmSync(obstacle);
  // The wizard keeps the chosen file and the tick after a failure, so a second click is all the
  // retry takes.
  await button('Import', wizard).click();
  await wizard.getByText('2 new, 0 updated').waitFor();
  await button('Close', wizard).last().click();
  await button('Import').click();
  await wizard.getByText('Choose an export').waitFor();
  expect(await main.getByText('No call data').count()).toBe(0);
});

it('counts an empty export as no calls once that is confirmed, and deletes it', async () => {
  const { page, main, wizard, button, pick } = await startOnCallsTab();
  // Keeps only the column line, which gives a recognisable export with no calls in it.
  const [header = ''] = callFixture('tac-pstn').bytes.toString().split('\n');
  await pick(csvFile(header));
  await wizard.getByLabel('I confirm').check();
  await wizard.getByLabel('From', { exact: true }).fill(`${DAY}T00:00`);
  // Cuts the UTC time down to YYYY-MM-DDTHH:mm, the shape the field holds. It fits because the
  // profile's time zone is UTC too.
  await wizard.getByLabel('To', { exact: true }).fill(new Date().toISOString().slice(0, 16));
  await button('Import', wizard).click();
  await wizard.getByText('0 new').waitFor();
  await page.keyboard.press('Escape');
  await main.getByRole('tab', { name: 'Calendar day' }).click();
  await main.locator('input[type=date]').fill(DAY);
  await main.getByText('That does not prove there were no calls').waitFor();

  await button('Imports 1').click();
  await main.getByRole('switch', { name: 'the source is complete' }).click();
  await main.getByText('0 calls — the user confirmed').waitFor();

  await button('Delete import').click();
  // The button on the page and the one in the dialog share a name, so the second click is limited
  // to the dialog.
  await button('Delete import', page.getByRole('dialog')).click();
  await main.getByText('No call data').waitFor();
});
