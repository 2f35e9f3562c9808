import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../standIns/desktop';
import { STAND_IN_TENANT } from '../standIns/teams';
import { pdfPages } from '../support/pdf';
import { startWithTeams, testHome } from './harness/app';
import { shownReport } from './harness/withReports';

const RUN = { timeout: 60_000 };
/** Its exports are real, whatever the name says. */
const CUSTOMER = 'Meersdal Demo';
/**
 * Has to match the report on screen and must not match the masked PDF. The first check shows that
 * the pattern finds something at all, without which the second would prove nothing.
 */
const PERSONAL_DATA = /Vermeulen|Claes|Dubois|2980113/i;

const desktop = useDesktopStandIn();

test.runIf(CAN_STAND_IN_FOR_DESKTOP)('from a new customer to a printed report and a comparison', async () => {
  const { page, api, home, teams, errors } = await startWithTeams(testHome());
  const main = page.getByRole('main');
  const dialog = page.getByRole('dialog');
  const click = (name: string, within = main) => within.getByRole('button', { name, exact: true }).first().click();

  await click('Create first customer');
  await dialog.getByLabel('Customer name').fill(CUSTOMER);
  await click('Create customer', dialog);
  await main.getByText('Never exported').waitFor();

  await click('Export');
  await click('Connect & export');
  await main.getByRole('log').waitFor();
  await main.getByText('Export ready!').waitFor(RUN);
  await main.getByText(`${CUSTOMER} · ${STAND_IN_TENANT.domain}`).waitFor();
  await main.getByText('First export for this customer').waitFor();

  await click('Open report');
  const report = await shownReport(page);
  // What is far out of sight has no layout, and so no inner text.
  await report.evaluate(() => {
    for (const part of document.querySelectorAll<HTMLElement>('*')) part.style.contentVisibility = 'visible';
  });
  const reportText = await report.locator('body').innerText();
  // Counted without regard to case, as the search for "tom claes" has to find "Tom Claes". The
  // total after the slash must equal this count, and Enter moves from 1 to 2, so at least two
  // mentions are needed.
  const mentions = reportText.match(/Tom Claes/gi)?.length;
  await page.keyboard.press('Control+f');
  await page.getByRole('searchbox', { name: 'Find in report' }).fill('tom claes');
  await page.locator('search').getByText(`1/${mentions}`).waitFor();
  await page.keyboard.press('Enter');
  await page.locator('search').getByText(`2/${mentions}`).waitFor();

  const pdf = join(home.root, 'report.pdf');
  await click('Create PDF');
  await dialog.getByRole('tab', { name: 'Français' }).click();
  await dialog.getByRole('switch', { name: 'Mask personal data' }).click();
  // The path is set before the click, because that click brings up the dialog which asks for it.
  desktop.choose(pdf);
  await click('Create PDF', dialog);
  await page.getByText('PDF generated').waitFor(RUN);
  expect(desktop.calls('zenity').join()).toMatch(/Quorvane_Meersdal_Demo_\d{8}_privacy_FR\.pdf/);
  const printed = pdfPages(pdf).join(' ');
  // "T. C." is what masking leaves of Tom Claes, while the names of the customer and of the queue
  // stay readable.
  for (const text of [CUSTOMER, "Files d'attente", 'Klantendienst', 'T. C.']) expect(printed).toContain(text);
  expect(reportText).toMatch(PERSONAL_DATA);
  // Compares the match itself rather than a boolean, so that a failure names the text that got
  // through.
  expect(printed.match(PERSONAL_DATA)?.[0]).toBeUndefined();

  // From here the tenant answers differently: Noor Wouters is new, Tom Claes is gone, and a time
  // of Klantendienst falls from 5 to 2 minutes. The second export therefore differs from the first
  // in known places.
  teams.configure({ changed: true });
  await click('Back (Alt ←)');
  await click('Export again');
  await main.getByText('With the difference from the previous export').waitFor(RUN);

  await click('Compare with previous');
  const changes = main.getByRole('listitem');
  await changes.filter({ hasText: /^AddedNoor Wouters/ }).waitFor();
  await changes.filter({ hasText: /^RemovedTom Claes/ }).waitFor();
  await changes.filter({ hasText: /^ChangedKlantendienst.*5 minutes.*2 minutes/ }).waitFor();

  // Read before anything is deleted, since the history will no longer list the folders afterwards.
  // The newest comes first.
  const folders = (await api.listHistory()).map(({ folder }) => folder);
  await page.keyboard.press('Control+2');
  await click(CUSTOMER);
  await main.getByText('MicrosoftTeams PowerShell', { exact: true }).waitFor();
  // The PDF was made from the first export, so its mark picks out the older of the two entries.
  await main.getByRole('listitem').filter({ hasText: '· PDF' }).getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Delete permanently' }).click();
  await main.getByText('1 export kept').waitFor();

  await click('More actions');
  await page.getByRole('menuitem', { name: 'Delete customer' }).click();
  await click('Delete', page.getByRole('alertdialog').or(dialog));
  await main.getByText('No customer profiles yet').waitFor();
  // Deleting an export removes its folder, here the second of the list. Deleting the customer
  // leaves the folder of the remaining export on disk, and the PDF outside both folders stays as
  // well.
  expect([...folders, pdf].map((path) => existsSync(path))).toEqual([true, false, true]);
  expect(await errors()).toEqual([]);
});
