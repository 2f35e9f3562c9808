import { expect, test } from 'vitest';
import { reloadUi, storeOf } from '../harness/ui';
import { startWithCustomers } from '../harness/withCustomers';

const SMALLEST_WINDOW = { width: 1100, height: 720 };
/** All that a laptop leaves to the page when its system enlarges everything by half. */
const SMALL_SCREEN = { width: 910, height: 480 };

test('the focus follows to the next view, and stays on a button while that works', async () => {
  const { page, anna } = await startWithCustomers();
  const focusIsAround = (text: string) => page.locator('main :focus').getByText(text, { exact: true }).waitFor();
  const enter = (name: string) => page.getByRole('main').getByRole('button', { name }).first().press('Enter');

  await (await storeOf(page)).evaluate((store, id) => store.getState().prepareExport(id), anna.id);
  await focusIsAround('Connect & export');
  await enter('Demo export');
  await focusIsAround('Export ready!');
  await enter('Open report');
  await focusIsAround('Create PDF');

  await enter('Create PDF');
  const whileWorking = await page
    .getByRole('button', { name: 'Show preview' })
    .evaluate(async (button: HTMLElement) => {
      button.focus();
      button.click();
      // React has drawn by then, and no answer can have come.
      await Promise.resolve();
      return button.matches('[aria-busy]:enabled:focus');
    });
  expect(whileWorking).toBe(true);
});

test('in the smallest window a cut text has a tip, and a toast leaves the buttons of a sheet free', async () => {
  const { page, api } = await startWithCustomers();
  const name = 'Intercommunale voor Afvalbeheer Meersdal en Omstreken';
  await api.upsertProfile({ name, favorite: true });
  await page.setViewportSize(SMALLEST_WINDOW);
  await reloadUi(page);

  const tipOnHover = async () => {
    await page.getByRole('main').hover();
    await page.getByRole('navigation').getByText(name).hover();
    return page.getByRole('tooltip').textContent({ timeout: 3000 });
  };
  await expect.poll(tipOnHover).toBe(name);

  await page.keyboard.press('Control+n');
  await (await storeOf(page)).evaluate((store) =>
    store.getState().pushToast({ tone: 'ok', title: 'Saved', duration: 600_000 }),
  );
  await page.getByRole('button', { name: 'Cancel' }).click();
});

test('on a small screen the trail, the list of calls and the tools of a report keep their room', async () => {
  const { page, api, anna } = await startWithCustomers({ language: 'fr' });
  await api.callsDemo(anna.id);
  await page.setViewportSize(SMALL_SCREEN);
  const store = await storeOf(page);
  const main = page.getByRole('main');

  await store.evaluate((handle, id) => {
    handle.getState().openCustomer(id);
    handle.getState().setCustomerTab('calls');
  }, anna.id);
  await main.getByRole('table').waitFor();
  const narrowest = await main
    .getByRole('columnheader')
    .evaluateAll((heads) => Math.min(...heads.map(({ clientWidth }) => clientWidth)));
  const date = await page.getByRole('banner').getByRole('listitem').last().boundingBox();
  const badge = await page.getByText('Instantané, pas de données en direct').boundingBox();

  await store.evaluate((handle) => {
    const [latest] = handle.getState().history;
    if (latest) handle.getState().openViewer(latest.htmlPath, latest.id);
  });
  await main.getByRole('button', { name: 'Créer le PDF' }).waitFor();
  await page.keyboard.press('Control+f');
  await main.getByRole('searchbox').waitFor();
  const outside = await main
    .getByRole('button')
    .evaluateAll((buttons) => buttons.filter((button) => button.getBoundingClientRect().right > innerWidth).length);

  const overlap = date && badge && date.x + date.width > badge.x;
  expect({ columnsShow: narrowest > 50, overlap, outside }).toEqual({ columnsShow: true, overlap: false, outside: 0 });
});
