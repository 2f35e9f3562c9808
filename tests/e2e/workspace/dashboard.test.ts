/*
 * Drives the started app through its dashboard twice, once with no customers and once with ten.
 * Each test writes settings and history into a test home before startApp, so that the app opens on
 * that stored state. The first test gets from the welcome to the dashboard by creating a customer;
 * the second compares figures and ranking with the seeded records, then follows four controls to
 * their pages. Both end by expecting no errors from the app.
 */
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { healthCheck, snapshot } from '../../support/records';
import { customer, exportOf, lastExport } from '../../support/stores/customers';
import { accessibilityFaults } from '../harness/accessibility';
import { startApp, testHome } from '../harness/app';
import { writeExport } from '../harness/seed';
import { crumbsOf, uiReady } from '../harness/ui';

test('a first start welcomes, and says how to install the missing module', async () => {
  const home = testHome();
  home.write('settings.json', { language: 'en' });
  // An export whose customer has no profile: the welcome must not mention it, yet the dashboard
  // shows it once a first customer exists.
  home.write('history.json', [exportOf('Deleted', 1)]);
  const app = await startApp({ home });
  const { page } = app;
  const main = page.getByRole('main');
  await uiReady(page);
  await main.getByText('MicrosoftTeams PowerShell module not found').waitFor();
  expect(await main.textContent()).not.toContain('Latest export');
  expect(await accessibilityFaults(page)).toEqual([]);

  const copy = main.getByRole('button', { name: 'Copy command' });
  const clipboard = await page.evaluateHandle(() => {
    const asked: string[] = [];
    // push returns the new length, so the first call rejects and later ones succeed. The handle
    // stays on the array inside the page, so index 1 read afterwards is the second, accepted text.
    navigator.clipboard.writeText = async (text) => {
      if (asked.push(text) === 1) throw new Error('Refused');
    };
    return asked;
  });
  await copy.click();
  expect(await copy.getAttribute('data-tip')).toBe('Copy');
  await copy.click();
  await expect.poll(() => copy.getAttribute('data-tip')).toBe('Copied');
  expect((await clipboard.jsonValue())[1]).toBe('Install-Module MicrosoftTeams -Force -AllowClobber');

  await main.getByText('Install the module in a PowerShell window').waitFor();
  await page.evaluate(() => Object.defineProperty(navigator, 'userAgent', { value: 'Windows NT 10.0' }));
  await main.getByRole('button', { name: 'Check again' }).press('Enter');
  await page.getByRole('button', { name: 'Close' }).waitFor();
  // The button was pressed by keyboard, so focus must still be inside the main area after the
  // check, not lost to the body.
  expect(await main.evaluate((element) => element.contains(document.activeElement))).toBe(true);
  await main.getByText('Install the module in a Windows PowerShell window').waitFor();

  await main.getByRole('button', { name: 'Create first customer' }).click();
  await page.getByLabel('Customer name').fill('Acme');
  await page.getByRole('button', { name: 'Create customer' }).click();
  await main.getByText('0 favourites · 1 needs attention').waitFor();
  await main.getByRole('heading', { name: 'Latest export Deleted' }).waitFor();
  await main.getByText('No checks available').waitFor();
  expect(await app.errors()).toEqual([]);
});

test('the dashboard ranks the customers, also by exports without a tally, and leads to them', async () => {
  const home = testHome();
  // Puts the checks into an export file and hands the history record its path without a tally, so
  // pass, warn and fail have to be read from that file.
  const legacyExport = (name: string, days: number, ...severities: ('pass' | 'warn' | 'fail')[]) => {
    const healthChecks = severities.map((severity) => healthCheck({ severity }));
    const { jsonPath } = writeExport(join(home.documents, name), snapshot({ healthChecks }));
    return exportOf(name, days, { users: 40 }, { jsonPath });
  };
  const sound = Array.from({ length: 7 }, (_, index) => `Acme ${index}`);
  home.write('settings.json', { language: 'en' });
  home.write('profiles.json', [
    ...[...sound, 'Lost', 'Recent'].map((name) => customer(name, lastExport(2, 'success'))),
    customer('Worst', lastExport(45.5, 'success')),
  ]);
  // Eleven records: two for Recent, seven sound ones, one each for Lost and Worst. Recent goes
  // from 45 users to 40, hence the −5 below.
  home.write('history.json', [
    legacyExport('Recent', 1, 'pass', 'warn'),
    exportOf('Recent', 8, { users: 45 }),
    ...sound.map((name) => exportOf(name, 2, {}, { health: { pass: 1, warn: 0, fail: 0 } })),
    exportOf('Lost', 3),
    legacyExport('Worst', 45, 'fail'),
  ]);
  const app = await startApp({ home });
  const { page } = app;
  const main = page.getByRole('main');
  await uiReady(page);

  await main.getByText('10 customers and 11 exports managed — the latest yesterday for Recent.').waitFor();
  await main.getByText('−5 since previous export').waitFor();
  await main.getByRole('listitem').filter({ hasText: 'Voice-enabled users−5 40' }).waitFor();
  await main.getByText('1 warning', { exact: true }).waitFor();
  await main.getByRole('img', { name: 'Average score 86/100' }).waitFor({ state: 'attached' });
  const ranked = main.getByRole('button', { name: /\d action/ });
  expect(await ranked.locator('.truncate').allTextContents()).toEqual(['Worst', 'Recent', ...sound.slice(0, 5)]);
  await page.setViewportSize({ width: 1440, height: 2400 });
  const card = main.getByRole('article').first();
  // A card that is still fading in could be judged by its blended colours, so the accessibility
  // check waits for full opacity.
  await expect.poll(() => card.evaluate((element) => getComputedStyle(element).opacity)).toBe('1');
  expect(await accessibilityFaults(page)).toEqual([]);

  const visits = [
    [ranked.first(), ['Customers', 'Worst']],
    [
      main.getByRole('listitem').filter({ hasText: 'Last export 45 days ago' }).getByText('Export', { exact: true }),
      ['Export', 'Worst'],
    ],
    [main.getByRole('button', { name: 'All', exact: true }), ['Exports']],
    [main.getByRole('button', { name: 'All customers' }), ['Customers']],
  ] as const;
  for (const [control, crumbs] of visits) {
    await control.click();
    await expect.poll(async () => (await crumbsOf(page)).slice(0, 2)).toEqual(crumbs);
    // The dashboard must be gone before Control+1 calls it back, or the next click could land on a
    // control that is about to vanish.
    await control.waitFor({ state: 'detached' });
    await page.keyboard.press('Control+1');
  }
  expect(await app.errors()).toEqual([]);
});
