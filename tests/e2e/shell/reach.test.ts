import { expect, test } from 'vitest';
import { reloadUi, storeOf } from '../harness/ui';
import { startWithCustomers } from '../harness/withCustomers';

const SMALLEST_WINDOW = { width: 1100, height: 720 };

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
