/*
 * Checks the frame around the pages: sidebar, shortcuts, breadcrumbs, running export, theme and
 * language. Most tests press keys or click entries and then wait for the breadcrumbs. Others reach
 * into the page's store to set up an export, a crash or changed settings. Two tests run their
 * timing inside the page itself, because calls from outside are too slow to hit the moment when
 * one page gives way to the next.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { crumbsOf, reloadUi, sidebarEntry, sidebarOf, storeOf, uiReady } from '../harness/ui';
import { startWithCustomers } from '../harness/withCustomers';

/**
 * Takes only the label inside a lit entry, without a count beside it such as the 3 in
 * "Customers3".
 */
const litEntries = (page: Page) => sidebarOf(page).locator('[aria-current] .truncate').allTextContents();
/**
 * Compares the whole trail and polls, as the crumbs change a little after the key or click.
 */
const shows = (page: Page, ...crumbs: unknown[]) => expect.poll(() => crumbsOf(page)).toEqual(crumbs);

test('the sidebar and the keys lead through the pages and back', async () => {
  const app = await startWithCustomers();
  const { page } = app;
  const { keyboard } = page;
  await shows(page, 'Portfolio');
  await sidebarEntry(page, 'Teams module 7.3.1').click();
  await shows(page, 'Settings');
  // The Meta key does here what Control does in the other steps.
  await keyboard.press('Meta+3');
  await shows(page, 'Exports');
  expect(await sidebarEntry(page, 'Customers').textContent()).toBe('Customers3');

  await keyboard.press('Control+2');
  await sidebarEntry(page, 'Anna Bakery').click();
  await shows(page, 'Customers', 'Anna Bakery', 'Demo data');
  await page.getByRole('banner').getByText('Snapshot, no live data').waitFor();
  await sidebarEntry(page, 'Checks').click();
  expect(await litEntries(page)).toEqual(['Checks']);

  await keyboard.press('Control+e');
  // Enter without typing takes the entry already chosen in the list, here Anna Bakery.
  await keyboard.press('Enter');
  await shows(page, 'Export', 'Anna Bakery');
  expect(await litEntries(page)).toEqual(['Customers']);
  // Going back returns to the tab as well as the page: from Export to Checks, then to the
  // customer's overview, then to the list of customers.
  await keyboard.press('Alt+ArrowLeft');
  await expect.poll(() => litEntries(page)).toEqual(['Checks']);
  await keyboard.press('Alt+ArrowLeft');
  await keyboard.press('Alt+ArrowLeft');
  await shows(page, 'Customers');

  await sidebarEntry(page, 'Bravo').click();
  await shows(page, 'Customers', 'Bravo');
  expect(await litEntries(page)).toEqual(['Overview']);
  expect(await sidebarEntry(page, 'Overview').isEnabled()).toBe(true);
  expect(await sidebarEntry(page, 'Reports').isEnabled()).toBe(false);
  // Hovers anew at each poll, so a tip that did not appear the first time gets another chance.
  const tipOnHover = async () => {
    await sidebarEntry(page, 'Checks').hover();
    return page.getByRole('tooltip').allTextContents();
  };
  await expect.poll(tipOnHover, { timeout: 15_000 }).toEqual(['No snapshot yet']);

  await keyboard.press('Control+b');
  await expect.poll(async () => (await sidebarOf(page).boundingBox())?.width).toBe(68);
  expect(await app.errors()).toEqual([]);
  // The collapsed width has to survive a restart, so it is kept outside the window.
  const again = await app.restart();
  await uiReady(again.page);
  expect((await sidebarOf(again.page).boundingBox())?.width).toBe(68);
});

test('a page that is chosen just as another comes in is shown', async () => {
  const { page } = await startWithCustomers();
  const store = await storeOf(page);
  // The whole sequence runs in one call, since trips between test and page would blur the
  // milliseconds.
  await store.evaluate(async ({ getState }) => {
    const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));
    getState().setView('profiles');
    await wait(1);
    // Falls due at 140 ms, while the loop below holds the page for 200 ms; it can therefore run
    // only after the loop, together with whatever else has come due.
    setTimeout(() => getState().setView('settings'), 140);
    // Busy until the old page has faded out, so that both come at once.
    for (const start = performance.now(); performance.now() < start + 200; );
  });
  await page.getByRole('main').getByRole('heading', { name: 'Settings' }).waitFor();
});

test('a running export stays in sight and leads back to its page', async () => {
  const { page, anna } = await startWithCustomers();
  const store = await storeOf(page);
  // Makes the app believe an export is running, without starting one.
  await store.evaluate(({ setState }, id) => setState({ exportRunning: true, exportProfileId: id }), anna.id);
  await sidebarEntry(page, 'Export Anna Bakery: 0%').getByText('Connecting…').waitFor();
  // The label given here is Dutch, yet the card has to show "Call queues": the words follow from
  // the step's id and the chosen language.
  await store.evaluate(({ getState }) =>
    getState().setExportProgress({
      phase: 'collecting',
      currentStep: '',
      percent: 33,
      steps: [{ id: 'callQueues', label: 'Wachtrijen...', status: 'running' }],
    }),
  );
  const card = sidebarEntry(page, 'Export Anna Bakery: 33%');
  await card.getByText('Call queues').click();
  await shows(page, 'Export', 'Anna Bakery');
  // On the export page itself the card is not needed and goes; it returns as soon as another page
  // is opened.
  await card.waitFor({ state: 'detached' });

  await page.keyboard.press('Control+3');
  await card.waitFor();
  await sidebarEntry(page, 'New export').click();
  await page.getByRole('button', { name: 'An export is already running for Anna Bakery' }).click();
  await shows(page, 'Export', 'Anna Bakery');
});

test('a page that crashes leaves the rest of the window working', async () => {
  const { page, errors } = await startWithCustomers();
  const store = await storeOf(page);
  // No page of ours fails on demand, so the table of pages inherits one that does.
  const fault = await page.evaluateHandle(() => {
    // Shared by the page and the test: the handle lets the test switch the fault off later, and
    // the failing page reads it at each drawing.
    const state = { present: true };
    // A property defined this way is not enumerable, so loops over the keys of other objects do
    // not meet it.
    Object.defineProperty(Object.prototype, 'faulty', {
      value() {
        if (state.present) throw new Error('Out of order');
        return 'In order';
      },
    });
    return state;
  });
  // The cast is needed because "faulty" is not among the names setView accepts.
  const visit = () => store.evaluate(({ getState }) => getState().setView('faulty' as never));
  const card = page.getByRole('alert').filter({ hasText: /Something went wrong on this screen.*Out of order/ });

  await visit();
  await card.waitFor();
  expect(await errors()).toContainEqual(expect.stringContaining('View crashed'));
  // Leaving the page clears the crash card, and the second visit brings it back because the fault
  // is still there.
  await sidebarEntry(page, 'Customers').click();
  await card.waitFor({ state: 'detached' });

  await visit();
  await card.waitFor();
  // The fault is removed before the retry, which has to draw the same page again without leaving
  // it.
  await fault.evaluate((state) => Object.assign(state, { present: false }));
  await card.getByRole('button', { name: 'Try again' }).click();
  await page.getByText('In order').waitFor();
});

test('a tab that crashes leaves the other tabs and customers working', async () => {
  const { page, api, anna } = await startWithCustomers();
  const store = await storeOf(page);
  const other = (await api.listProfiles()).find(({ id }) => id !== anna.id);
  // A text in place of the list of tags makes Anna's overview fail, while the other customer keeps
  // sound data.
  await store.evaluate(
    ({ getState }, profiles) => getState().setProfiles(profiles),
    [{ ...anna, tags: 'none' as never }, ...(other ? [other] : [])],
  );
  const card = page.getByRole('alert').filter({ hasText: 'Something went wrong on this screen' });
  const open = (id?: string) => store.evaluate(({ getState }, to) => getState().openCustomer(to ?? ''), id);

  await open(anna.id);
  await card.waitFor();
  // The crash belongs to one tab: Checks works for the same customer, and the overview fails again
  // on return.
  await sidebarEntry(page, 'Checks').click();
  await page.getByRole('heading', { level: 1, name: 'Checks' }).waitFor();
  await sidebarEntry(page, 'Overview').click();
  await card.waitFor();
  // Same tab, another customer: the crash card must not stay on from Anna's overview.
  await open(other?.id);
  await page.getByRole('heading', { level: 1, name: other?.name }).waitFor();
});

test('the sidebar follows a change of the motion setting without a restart', async () => {
  const { page, api } = await startWithCustomers({ reduceMotion: true });
  const store = await storeOf(page);
  // Switches the sidebar over and tells whether its width slid or jumped.
  const slides = async (endWidth: number) => {
    // The set stays in the page and collects the written widths while the test waits outside.
    const widths = await sidebarOf(page).evaluateHandle((sidebar) => {
      const seen = new Set<string>();
      new MutationObserver(() => seen.add(sidebar.style.width)).observe(sidebar, { attributeFilter: ['style'] });
      return seen;
    });
    await page.keyboard.press('Control+b');
    await expect.poll(async () => (await sidebarOf(page).boundingBox())?.width).toBe(endWidth);
    // A jump writes few widths; more than two different ones mean there were steps in between.
    return widths.evaluate(({ size }) => size > 2);
  };

  expect(await slides(68)).toBe(false);
  // Saving through the api does not go through the window, so the store is given the saved
  // settings in a separate step.
  const settings = await api.updateSettings({ reduceMotion: false });
  await store.evaluate(({ getState }, saved) => getState().setSettings(saved), settings);
  expect(await slides(236)).toBe(true);
});

test('theme and language change at once, and the frame takes the saved accent', async () => {
  const { page, api } = await startWithCustomers({ theme: 'light' });
  const look = () =>
    page
      .locator('header')
      .first()
      .evaluate((bar) => getComputedStyle(bar).backgroundColor);
  const savedTheme = async () => (await api.getSettings()).theme;

  await page.keyboard.press('Control+Shift+L');
  // Read once, without polling: the new colour must be there before the setting has been saved,
  // which is awaited afterwards.
  expect(await look()).toBe('rgb(20, 21, 23)');
  await expect.poll(savedTheme).toBe('dark');
  await sidebarEntry(page, 'Switch theme').click();
  expect(await look()).toBe('rgb(255, 255, 255)');
  await expect.poll(savedTheme).toBe('light');

  await page.keyboard.press('Control+2');
  const settings = await api.updateSettings({ language: 'fr', accent: 'ocean' });
  await (await storeOf(page)).evaluate(({ getState }, saved) => getState().setSettings(saved), settings);
  await shows(page, 'Clients');
  await sidebarEntry(page, 'Paramètres').waitFor();

  // The accent is checked after a reload, so the colour of the icon comes from the saved setting.
  await reloadUi(page);
  const rocket = sidebarEntry(page, 'Nouvel export').locator('svg');
  expect(await rocket.evaluate((icon) => getComputedStyle(icon).color)).toBe('rgb(31, 95, 168)');
});

test('a page that is asked for just as the last one has faded out is shown', async () => {
  const { page } = await startWithCustomers();
  const dropZone = page.getByText('Drop an AudioCodes .ini file here');
  await page.keyboard.press('Control+4');
  // Runs on the element of the page being left, so its removal from the document marks the end of
  // the fade.
  await dropZone.evaluate(async (leaving) => {
    const press = (key: string) =>
      document.body.dispatchEvent(new KeyboardEvent('keydown', { key, ctrlKey: true, bubbles: true }));
    press('1');
    // A timer without a delay looks again as soon as the page allows, and the next key follows in
    // the same turn as the discovery.
    while (leaving.isConnected) await new Promise((resume) => setTimeout(resume));
    press('4');
  });
  // The old element is gone by now, so only a newly drawn page can meet this wait.
  await dropZone.waitFor();
});
