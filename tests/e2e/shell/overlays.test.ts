import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { crumbsOf, sidebarEntry, storeOf } from '../harness/ui';
import { startWithCustomers } from '../harness/withCustomers';

/** A dialog that is fading out has already let go. */
const openDialogs = (page: Page) =>
  page.locator(':not([inert]) > [role=dialog]').evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel));
const closed = (page: Page) => expect.poll(() => page.locator('[role=dialog]').count()).toBe(0);
const activeRow = (page: Page) => expect.poll(() => page.getByRole('option', { selected: true }).allTextContents());
const row = (start: string) => [expect.stringContaining(start)];

test('the palette finds, launches and remembers, and holds back the other keys', async () => {
  const { page, errors } = await startWithCustomers();
  const { keyboard } = page;
  const searchButton = page.getByRole('banner').getByRole('button');

  await searchButton.click();
  await keyboard.press('ArrowUp');
  await activeRow(page).toEqual(row('Report — Anna Bakery'));
  await keyboard.press('ArrowDown');
  await activeRow(page).toEqual(row('Portfolio'));
  await keyboard.press('Control+e');
  await keyboard.type('what?');
  await keyboard.press('Enter');
  await page.getByText('No results for “what?”').waitFor();
  expect(await openDialogs(page)).toEqual(['Search']);
  await keyboard.press('Control+k');
  await closed(page);
  expect(await searchButton.evaluate((button) => button === document.activeElement)).toBe(true);

  await keyboard.press('Control+k');
  await keyboard.press('ArrowDown');
  await keyboard.type('exp char');
  await keyboard.press('Enter');
  await expect.poll(() => crumbsOf(page)).toEqual(['Export', 'Charlie']);
  await closed(page);

  await keyboard.press('Control+k');
  expect(await page.getByRole('group', { name: 'Recent' }).getByRole('option').allTextContents()).toEqual([
    'Start export — Charlie',
  ]);
  await keyboard.type('module');
  await page.getByRole('option').hover();
  await page.mouse.down();
  await page.getByRole('status').getByText('Version 7.3.1').waitFor();
  await page.mouse.up();

  await keyboard.press('?');
  await page.getByRole('dialog', { name: 'Keyboard shortcuts' }).getByText('Find in report').waitFor();
  await keyboard.press('Control+k');
  await page.getByRole('dialog', { name: 'Search' }).waitFor();
  await keyboard.press('Escape');
  await closed(page);
  expect(await errors()).toEqual([]);
});

test('the second press of a double click neither closes nor works what the first one opened', async () => {
  const { page } = await startWithCustomers();
  await page.getByRole('banner').getByRole('button').first().dblclick();
  expect(await openDialogs(page)).toEqual(['Search']);
  await page.mouse.click(5, 300);
  await closed(page);
});

test('quick export leads to a customer without starting anything, or to a new one', async () => {
  const { page, api } = await startWithCustomers();
  const { keyboard } = page;
  const store = await storeOf(page);

  await keyboard.press('Control+e');
  await keyboard.press('ArrowUp');
  await activeRow(page).toEqual(row('Anna Bakerybread.example · last export just now'));
  for (let presses = 0; presses < 3; presses++) await keyboard.press('ArrowDown');
  await activeRow(page).toEqual(row('CharlieTenant is determined at sign-in · last export never'));
  await page.getByRole('option', { name: 'Bravo' }).click();
  await expect.poll(() => crumbsOf(page)).toEqual(['Export', 'Bravo']);
  await closed(page);
  expect(await store.evaluate(({ getState }) => getState().exportRunning)).toBe(false);
  expect(await api.listHistory()).toHaveLength(1);

  await keyboard.press('Control+e');
  await keyboard.type(' Delta ');
  await page.getByText('No customer found.').waitFor();
  await page.getByRole('button', { name: 'Create “Delta”' }).click();
  expect(await store.evaluate(({ getState }) => getState().editorProfile)).toEqual({ name: 'Delta' });
});

test('a confirmation answers yes to Enter, and no to everything that closes it', async () => {
  const { page } = await startWithCustomers();
  const store = await storeOf(page);
  const answerTo = async (reply: () => Promise<void>) => {
    const answer = store.evaluate(({ getState }) => getState().askConfirm({ title: 'Delete?', tone: 'danger' }));
    await page.getByRole('dialog', { name: 'Delete?' }).waitFor();
    await reply();
    await closed(page);
    return answer;
  };

  expect(await answerTo(() => page.keyboard.press('Enter'))).toBe(true);
  expect(await answerTo(() => page.keyboard.press('Escape'))).toBe(false);
  expect(await answerTo(() => page.mouse.click(5, 300))).toBe(false);
  expect(await answerTo(() => page.getByRole('button', { name: 'Cancel' }).click())).toBe(false);
  expect(
    await answerTo(async () => {
      for (const key of ['Control+2', 'Control+k', 'Control+k', 'Enter']) await page.keyboard.press(key);
    }),
  ).toBe(true);
  expect(await crumbsOf(page)).toEqual(['Portfolio']);
});

test('a toast lives its time, waits under the pointer, runs its action and gives the focus back', async () => {
  const { page } = await startWithCustomers();
  const store = await storeOf(page);
  const toast = (title: string) => page.getByRole('status').filter({ hasText: title });
  const living = () => store.evaluate(({ getState }) => getState().toasts.map(({ title }) => title));
  const livingAfter = async (milliseconds: number) => {
    await page.clock.runFor(milliseconds);
    return living();
  };
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await store.evaluate(({ getState }) => {
    const { pushToast, setView } = getState();
    pushToast({ tone: 'ok', title: 'Plain', actionLabel: 'Nothing to do' });
    pushToast({ tone: 'info', title: 'Offer', actionLabel: 'Go', onAction: () => {} });
    pushToast({ tone: 'warn', title: 'Held' });
    pushToast({
      tone: 'fail',
      title: 'Long',
      duration: 60_000,
      actionLabel: 'Go',
      onAction: () => setView('settings'),
    });
  });
  expect(await toast('Plain').getByRole('button').count()).toBe(1);

  await page.clock.runFor(3000);
  await toast('Held').hover();
  expect(await livingAfter(1900)).toEqual(['Plain', 'Offer', 'Held', 'Long']);
  expect(await livingAfter(3000)).toEqual(['Offer', 'Held', 'Long']);
  expect(await livingAfter(200)).toEqual(['Held', 'Long']);
  await page.mouse.move(400, 300);
  await toast('Held').locator('[data-held=false]').waitFor({ state: 'attached' });
  expect(await livingAfter(1900)).toEqual(['Held', 'Long']);
  expect(await livingAfter(200)).toEqual(['Long']);

  await page.clock.resume();
  const entry = sidebarEntry(page, 'Customers');
  await entry.focus();
  await toast('Long').getByRole('button', { name: 'Go' }).press('Enter');
  expect([await living(), await crumbsOf(page)]).toEqual([[], ['Settings']]);
  expect(await entry.evaluate((element) => element === document.activeElement)).toBe(true);
});
