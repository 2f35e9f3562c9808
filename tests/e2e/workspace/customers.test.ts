import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { accessibilityFaults } from '../harness/accessibility';
import { startApp, testHome } from '../harness/app';
import { seedPortfolio } from '../harness/portfolio';
import { crumbsOf, focusLost, reloadUi, uiReady } from '../harness/ui';

const LOGO = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"><rect width="1" height="1"/></svg>';

async function startOnCustomers(customers: number) {
  const home = testHome();
  seedPortfolio(home, customers, 1);
  const app = await startApp({ home });
  await uiReady(app.page);
  await app.page.keyboard.press('Control+2');
  await app.page.getByText('Customer management').waitFor();
  return app;
}

test('customers are searched, filtered and acted on, as rows and as cards', async () => {
  const app = await startOnCustomers(60);
  const { page } = app;
  const main = page.getByRole('main');
  const search = main.getByRole('searchbox');
  const rows = main.getByRole('listitem');
  const choose = (name: string) => page.getByRole('menuitem', { name }).click();
  await rows.first().waitFor();
  expect(await rows.count()).toBeLessThan(30);
  expect(await accessibilityFaults(page)).toEqual([]);

  await search.fill('tenant7.');
  await expect.poll(() => rows.count()).toBe(1);
  await rows.getByRole('button', { name: 'More' }).click();
  await choose('Add to favourites');
  await main.getByRole('button', { name: 'Favourites 16' }).waitFor();
  await main.getByRole('button', { name: 'Needs attention 20' }).click();
  await main.getByText('No customers found').waitFor();
  await main.getByRole('button', { name: 'Clear' }).click();
  await main.getByLabel('Sort').selectOption('Most users');
  await expect.poll(() => rows.first().textContent()).toContain('tenant60.');

  await main.getByRole('tab', { name: 'Grid' }).click();
  await reloadUi(page);
  await page.keyboard.press('Control+2');
  await search.fill('tenant7.');
  const card = main.getByRole('article');
  await card.getByRole('button', { name: 'Favourite', pressed: true }).click();
  await card.getByRole('button', { name: 'Favourite', pressed: false }).waitFor();
  await card.getByRole('button', { name: 'More' }).click();
  await choose('Duplicate');
  const copy = card.filter({ hasText: '(copy)' });
  await copy.getByRole('button', { name: 'More' }).click();
  expect(await page.getByRole('menuitem', { name: 'Latest report' }).isDisabled()).toBe(true);
  await page.keyboard.press('Escape');
  expect(await crumbsOf(page)).toEqual(['Customers']);
  expect(await accessibilityFaults(page)).toEqual([]);
  await search.fill('tenant8.');
  await card.getByRole('button', { name: 'More' }).click();
  await choose('Delete');
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await main.getByText('No customers found').waitFor();
  expect(await focusLost(page)).toBe(false);
  await search.fill('tenant7.');
  await copy.getByText('No export yet').click();
  await expect.poll(() => crumbsOf(page)).toEqual(['Customers', 'Bakkerij Zuiderpoort 7 (copy)']);
  expect(await app.errors()).toEqual([]);
});

test('the editor creates a customer, keeps the form until it is saved or cancelled, and spares what was stored meanwhile', async () => {
  const app = await startOnCustomers(0);
  const { page, api, home } = app;
  const { keyboard } = page;
  const sheet = page.getByRole('dialog');
  const tags = sheet.getByRole('textbox', { name: 'Tags' });
  const stored = async () => (await api.listProfiles())[0];
  expect(await page.getByRole('main').getByRole('button', { name: 'Export', exact: true }).isDisabled()).toBe(true);

  await page.getByRole('button', { name: 'Create customer' }).click();
  await sheet.waitFor();
  await keyboard.type('  ');
  expect(await sheet.getByRole('button', { name: 'Create customer' }).isDisabled()).toBe(true);
  await keyboard.type('Acme ');
  await sheet.getByLabel('Contact e-mail').fill('ann@acme');
  await sheet.getByText('Check the e-mail address').waitFor();
  await sheet.getByLabel('Report language').selectOption('Français');
  const chooseLogo = async (button: string, mimeType: string, buffer: Buffer) => {
    const chooser = page.waitForEvent('filechooser');
    await sheet.getByRole('button', { name: button }).click();
    await (await chooser).setFiles({ name: 'logo', mimeType, buffer });
  };
  const logo = sheet.locator('fieldset img');
  const bitmap = await page.evaluate(() =>
    Object.assign(document.createElement('canvas'), { width: 1920, height: 300 }).toDataURL(),
  );
  // What follows a PNG's own end only makes the file large.
  const largeFile = Buffer.concat([Buffer.from(String(bitmap.split(',')[1]), 'base64'), Buffer.alloc(70_000)]);
  await chooseLogo('Drop a logo here', 'image/jpeg', Buffer.from('\0\0\0\x18ftypheic'));
  await page.getByText('Choose a PNG, JPG or SVG').waitFor();
  await chooseLogo('Drop a logo here', 'image/png', largeFile);
  const sizeOf = ({ naturalWidth, naturalHeight }: HTMLImageElement) => [naturalWidth, naturalHeight];
  await expect.poll(() => logo.evaluate(sizeOf)).toEqual([960, 150]);
  await chooseLogo('Choose another logo', 'image/svg+xml', Buffer.from(LOGO));
  await expect.poll(() => logo.getAttribute('src')).toContain('svg');
  await tags.pressSequentially('gold,old,gold,typo\n');
  await keyboard.press('Backspace');
  await sheet.getByRole('button', { name: 'Remove tag old' }).click();
  await sheet.getByText('Press Enter to add').click();
  await keyboard.type('north');
  expect(await accessibilityFaults(page)).toEqual([]);

  const storeFile = join(home.userData, 'profiles.json');
  rmSync(storeFile);
  mkdirSync(`${storeFile}/in-the-way`, { recursive: true });
  await keyboard.press('Control+Enter');
  await page.getByText('The action could not be completed').waitFor();
  rmSync(storeFile, { recursive: true });
  await keyboard.press('Control+Enter');
  await sheet.waitFor({ state: 'detached' });
  const created = await stored();
  expect(created).toMatchObject({
    name: 'Acme',
    contactEmail: 'ann@acme',
    reportLanguage: 'fr',
    tags: ['gold', 'north'],
    logoDataUrl: `data:image/svg+xml;base64,${btoa(LOGO)}`,
  });

  const edit = async () => {
    await page.getByRole('button', { name: 'More' }).click();
    await page.getByRole('menuitem', { name: 'Edit' }).click();
  };
  await edit();
  const notes = sheet.getByLabel('Notes');
  await notes.fill('Half a');
  await keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });
  await edit();
  expect(await notes.inputValue()).toBe('Half a');
  await page.mouse.click(5, 300);
  await sheet.waitFor({ state: 'detached' });
  await edit();
  expect(await notes.inputValue()).toBe('Half a');
  await sheet.getByRole('button', { name: 'Cancel' }).click();
  await sheet.waitFor({ state: 'detached' });
  await edit();
  await api.upsertProfile({ id: created?.id, tenantDomain: 'found.example' });
  await sheet.getByLabel('Contact e-mail').clear();
  await sheet.getByRole('button', { name: 'Delete' }).click();
  await sheet.getByRole('button', { name: 'Save changes' }).click();
  await page.getByText('Customer updated').waitFor();
  const cleared = { contactEmail: undefined, logoDataUrl: undefined };
  expect(await stored()).toEqual({
    ...created,
    ...cleared,
    tenantDomain: 'found.example',
    updatedAt: expect.any(String),
  });
  expect(await app.errors()).toEqual([]);
});
