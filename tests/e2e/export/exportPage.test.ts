import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useDesktopStandIn } from '../../standIns/desktop';
import { STAND_IN_TENANT, type TeamsOptions } from '../../standIns/teams';
import { accessibilityFaults } from '../harness/accessibility';
import { startWithTeams, testHome } from '../harness/app';
import { reloadUi, storeOf } from '../harness/ui';
import { shownReport } from '../harness/withReports';

/**
 * Spread into the waits that span a whole run or a long part of it; the other waits keep the
 * default timeout of Playwright.
 */
const RUN = { timeout: 60_000 };

useDesktopStandIn();

/**
 * The customers are added through the API rather than through the page, so the UI is reloaded
 * before the search has to find them. The button finder matches names exactly, because "View"
 * would otherwise also match "View export".
 */
async function startOnExportPage(options: TeamsOptions) {
  const app = await startWithTeams(testHome(), options);
  for (const name of ['Meersdal', 'Other']) await app.api.upsertProfile({ name });
  await reloadUi(app.page);
  await openExportPage(app.page, 'Meersdal');
  const main = app.page.getByRole('main');
  return { ...app, main, button: (name: string) => main.getByRole('button', { name, exact: true }) };
}

/**
 * Waits for the customer's heading and then for the search dialog to leave the DOM, so that the
 * next click or count meets the page and not the dialog on top of it.
 */
async function openExportPage(page: Page, customer: string): Promise<void> {
  await page.keyboard.press('Control+e');
  await page.getByPlaceholder('Search customer…').fill(customer);
  await page.keyboard.press('Enter');
  await page.getByRole('heading', { level: 1, name: customer }).waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

test('a refused sign-in, then a partial export that is watched, then a complete one', async () => {
  const { page, main, button, teams, errors } = await startOnExportPage({ signIn: 'refused' });
  await button('Connect & export').click();
  await main.getByText('The previous attempt failed').waitFor(RUN);
  await main.getByText(STAND_IN_TENANT.refusal).waitFor();
  const account = main.getByRole('listitem').filter({ hasText: 'Teams admin rights' });
  // The refusal came during sign-in, so the item about admin rights must not carry a check mark
  // yet.
  expect(await account.locator('.lucide-check').count()).toBe(0);
  // textContent joins the number of the step and its label without a space, hence "2Sign in".
  expect(await main.locator('[aria-current=step][data-tone=fail]').textContent()).toBe('2Sign in');
  expect(await accessibilityFaults(page)).toEqual([]);

  // Replaces the refusal given at the start: sign-in now succeeds, and one command fails instead.
  teams.configure({ failing: ['Get-CsCallQueue'] });
  // The hold has to be in place before the click. The run then stops at this command, and "5 / 9
  // steps" and "67%" stay on screen until release is called further down.
  const release = teams.hold('Get-CsOnlineLisLocation');
  await button('Try again').click();
  await main.getByText('5 / 9 steps').waitFor(RUN);
  await main.getByText('67%').waitFor();
  await main.getByRole('tab', { name: 'Errors (1)' }).click();
  expect(await main.getByRole('log').locator('p').allTextContents()).toEqual([
    expect.stringMatching(/^callQueues.json — Access Denied/),
  ]);
  expect(await accessibilityFaults(page)).toEqual([]);

  // Leaves the page while the run is held. The card on the other page must still show it as
  // running, and a click on the customer's name must lead back to it.
  await page.keyboard.press('Control+1');
  await main.getByRole('article').filter({ hasText: 'Export running' }).getByText('Meersdal').click();
  await button('View export').waitFor();
  await main.getByText('Export running').waitFor();

  // One export runs at a time, for all customers together: the second customer's page names the
  // one that is busy and disables its own button. "View" returns to the running export before it
  // is released, so its end is seen on its own page.
  await openExportPage(page, 'Other');
  await main.getByText('An export is already running for Meersdal.').waitFor();
  expect(await button('Connect & export').isDisabled()).toBe(true);
  await button('View').click();
  release();
  await main.getByText('Export ready — with a few gaps').waitFor(RUN);
  await main.getByText('1 item could not be collected').waitFor();
  // This was the customer's first stored export, so there is nothing to compare it with. The
  // notice on the next line is absent too, since the reader is already looking at the result.
  expect(await button('Compare with previous').count()).toBe(0);
  expect(await page.getByText('Export partially completed').count()).toBe(0);
  expect(await accessibilityFaults(page)).toEqual([]);

  // Empty options lift the failure, so the next run can complete.
  teams.configure({});
  await button('Export again').click();
  await main.getByText('Export ready!').waitFor(RUN);
  // The list that failed last time has not grown.
  expect(await main.getByText('vs. previous').allInnerTexts()).toEqual([]);
  await button('Compare with previous').waitFor();
  expect(await errors()).toEqual([]);
});

test('the terminal follows its end until one scrolls up, and says "Copied" only when it is so', async () => {
  const { page, main, button, teams } = await startOnExportPage({ notices: 700 });
  // The release function is dropped on purpose of the test's course: the run stays held to the
  // end, so the lines appended below are what moves the log.
  teams.hold('Get-CsOnlineApplicationInstance');
  await button('Connect & export').click();
  const log = main.getByRole('log');
  await log.getByText('resourceAccounts').waitFor(RUN);
  // Fewer than the 700 notices sent, so the terminal does not keep everything; notice 690, near
  // the end, is still there for the measurement below.
  await main.getByText('601 lines').waitFor();
  // Zero when the log is scrolled to its end. The checks allow just under 2 pixels, because
  // scrollTop can be a fraction while the two heights are rounded.
  const distanceToEnd = () => log.evaluate((box) => box.scrollHeight - box.scrollTop - box.clientHeight);
  expect(await distanceToEnd()).toBeLessThan(2);

  await log.evaluate((box) => box.scrollBy(0, -100));
  await button('Follow').waitFor();
  // A line without a box gives NaN, and NaN is never less than 2, so a line that has vanished
  // fails the comparison instead of passing it.
  const placeOfLine = async () => (await log.getByText('Notice 690 ').boundingBox())?.y ?? Number.NaN;
  const before = await placeOfLine();
  // Twenty lines arrive while the reader has scrolled up. The line being read must stay where it
  // is, even if older lines are dropped from above it.
  await (await storeOf(page)).evaluate((store) => {
    for (let line = 1; line <= 20; line++) store.getState().appendTerminal(`Late ${line}`);
  });
  await log.getByText('Late 20').waitFor();
  expect(Math.abs((await placeOfLine()) - before)).toBeLessThan(2);
  await button('Follow').click();
  await expect.poll(distanceToEnd).toBeLessThan(2);

  // The returned handle refers to the very object that the replaced writeText reads. Setting
  // `refuses` through it later therefore changes how the next copy ends, and `text` can be read
  // back.
  const clipboard = await page.evaluateHandle(() => {
    const state = { refuses: true, text: '' };
    navigator.clipboard.writeText = async (text) => {
      if (state.refuses) throw new Error('Refused');
      state.text = text;
    };
    return state;
  });
  await main.getByRole('tab', { name: 'Errors' }).click();
  await log.getByText('No lines for this filter.').waitFor();
  await button('Copy log').click();
  // The write was refused, so the tip must still offer the copy rather than claim it.
  expect(await button('Copy log').getAttribute('data-tip')).toBe('Copy log');
  await clipboard.evaluate((state) => Object.assign(state, { refuses: false }));
  await button('Copy log').click();
  await expect.poll(() => button('Copy log').getAttribute('data-tip')).toBe('Copied');
  // The "Errors" filter is still on and shows no lines, yet the step marker is in the copied text:
  // copying takes the log itself, not the filtered view.
  expect((await clipboard.jsonValue()).text).toContain('\n##STEP##resourceAccounts\n');
});

test('a demo run needs no tenant, is repeated as a demo, and calls back who has left the page', async () => {
  const { page, main, button, teams, errors } = await startOnExportPage({});
  await button('Demo export').click();
  await main.getByRole('log').getByText('Demo mode').waitFor();
  // The button appears when the first demo has ended, and the click waits for it. The page is then
  // left at once, so the second demo ends out of sight and has to announce itself.
  await button('Export again').click();
  await page.keyboard.press('Control+2');
  await page.getByText('Export completed').waitFor();
  await page.getByRole('button', { name: 'Open report' }).click();
  expect(await (await shownReport(page)).title()).toContain('Meersdal');
  expect(teams.calls()).toEqual([]);
  expect(await errors()).toEqual([]);
});

test('a real export can follow a demo, and is not compared with it', async () => {
  const { main, button, teams } = await startOnExportPage({});
  await button('Demo export').click();
  await button('Export again').waitFor(RUN);
  expect(await main.getByText('First export for this customer').count()).toBe(0);
  await button('Connect & export').click();
  // "Export again" is still on the page from the demo. Waiting for "Connect & export" to go first
  // makes sure that the next wait sees the end of the real run.
  await button('Connect & export').waitFor({ ...RUN, state: 'detached' });
  await button('Export again').waitFor(RUN);
  expect(teams.calls()).not.toEqual([]);
  expect(await main.getByText(/vs\. previous|^Compare with previous$|^Connect & export$/).count()).toBe(0);
});
