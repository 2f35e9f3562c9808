/*
 * Checks the call circuit of a customer: lanes of blocks in which a selected block lights up its
 * route and dims the rest. A small tenant made here covers selection, details, search, the table
 * and the holidays; a large one covers drawing only the lanes in view. State is read from data
 * attributes, mainly data-lane for the lane number and data-dimmed for blocks off the route. Both
 * tests read these through lanesOf, and the first also through litKinds.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { largeTenant } from '../../bench/data/largeTenant';
import { account, agent, attendant, flow, option, queue, snapshot } from '../../support/records';
import { accessibilityFaults } from '../harness/accessibility';
import { startApp, testHome } from '../harness/app';
import { navigate, storeTenants } from '../harness/tenants';

/**
 * Options name their destination. Key 2 names the second attendant, which has a lane of its own,
 * so this lane shows a reference to it.
 */
const menu = flow({
  menuPrompt: 'For sales, press 1. For the night desk, press 2.',
  menuOptions: [
    option({ dtmfResponse: '1', destination: 'Sales' }),
    option({ dtmfResponse: '2', destination: 'Night desk' }),
    option({ dtmfResponse: '3', action: 'DisconnectCall' }),
  ],
});
/**
 * The account ties the phone number to the first attendant through associatedId, which must equal
 * that attendant's identity. Ann has optIn false, which the details of the queue show as "signed
 * out".
 */
const acme = snapshot({
  autoAttendants: [
    attendant({ defaultCallFlow: menu, resourceAccounts: [{ name: 'Front', upn: 'front@acme.example' }] }),
    attendant({ identity: 'night', name: 'Night desk', defaultCallFlow: flow({ greeting: 'Good night' }) }),
  ],
  callQueues: [queue({ agents: [agent({ displayName: 'Ann', optIn: false })] })],
  resourceAccounts: [
    account({
      displayName: 'Front',
      phoneNumber: '+3221234567',
      associatedType: 'AutoAttendant',
      associatedId: 'aa-1',
    }),
  ],
});

/**
 * Gives the numbers of the lanes that are in the page. Lanes that are filtered out or not drawn
 * are missing from the result.
 */
const lanesOf = (page: Page) =>
  page.locator('[data-lane]').evaluateAll((lanes) => lanes.map((lane) => Number(lane.dataset.lane)));

/** With the pointer out of the way. */
async function litKinds(page: Page) {
  // Hovering a block dims the others, so a pointer left on one would change the outcome.
  await page.getByRole('heading', { level: 1 }).hover();
  const lit = page.locator('[data-lane] button:not([data-dimmed])');
  return lit.evaluateAll((blocks) => blocks.map(({ dataset }) => dataset.kind));
}

it('follows a route, shows details, searches and writes the circuit out as a table', async () => {
  const { page, errors } = await startApp({ home: storeTenants(testHome(), { Acme: acme, Bare: snapshot() }) });
  const main = page.getByRole('main');
  const button = (name: string | RegExp) => main.getByRole('button', { name });
  const details = main.getByRole('complementary');
  await navigate(page, 'Acme', 'Call circuit');
  await main.getByText('2 blocks need attention').waitFor();
  await expect.poll(() => litKinds(page)).toHaveLength(12);
  expect(await accessibilityFaults(page)).toEqual([]);

  await button(/^Night desk, Another/).hover();
  // The queue is not on the way to this reference, so hovering alone must dim it.
  await main.locator('[data-kind="cq"][data-dimmed]').waitFor();
  await button(/^Sales/).click();
  // Order matters: the route runs from the number through attendant, period and menu to the queue.
  // Of the three keys only 1 leads there.
  await expect.poll(() => litKinds(page)).toEqual(['number', 'aa', 'period', 'menu', 'cq']);
  expect(await main.locator('[data-kind="menu"] [data-hot] kbd').allTextContents()).toEqual(['1']);
  await details.getByText('Ann · signed out').waitFor();
  await button('Trace route').waitFor();

  // A block without a reference has neither details nor a trace; a second press lets go of it.
  await button('Call ends').press('Enter');
  await details.waitFor({ state: 'detached' });
  expect(await button('Trace route').count()).toBe(0);
  await button('Call ends').press('Enter');
  expect(await main.locator('[data-lane] [aria-pressed="true"]').count()).toBe(0);

  const search = main.getByRole('searchbox');
  // A number typed the national way finds the international one: "02 123 45" without spaces and
  // leading zero is 212345, which follows 32 in +3221234567.
  await search.fill('02 123 45');
  await main.getByText('1 of 2').waitFor();
  expect(await lanesOf(page)).toEqual([1]);
  await expect.poll(() => litKinds(page)).toEqual(['number']);
  // The lane that it refers to is filtered out, so the reference itself is selected, and stays so.
  await button(/Another menu/).click();
  expect(await button(/Another menu/).getAttribute('aria-pressed')).toBe('true');
  await search.fill('nothing like it');
  await main.getByText('0 of 2').waitFor();
  await main.getByText('Nothing found for “nothing like it”.').waitFor();
  expect(await lanesOf(page)).toEqual([]);
  // The selection outlives the search: the details stay open although no lane is left.
  await details.getByRole('heading', { name: 'Night desk' }).waitFor();
  await details.getByRole('button', { name: 'Close' }).click();
  // Turning this off brings both lanes back, but as neither matches the search, no block is lit.
  await button('Only matches').click();
  await expect.poll(() => lanesOf(page)).toEqual([1, 2]);
  await expect.poll(() => litKinds(page)).toEqual([]);

  // The table obeys the same search, so it is empty until the field is cleared.
  await main.getByRole('tab', { name: 'Table' }).click();
  await main.getByText('No connections found.').waitFor();
  await button('Clear').click();
  await expect.poll(() => main.locator('tbody tr').count()).toBe(4);
  await button('+3221234567').first().click();
  await details.getByText('Front', { exact: true }).waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await main.getByRole('tab', { name: 'Holidays' }).click();
  await details.waitFor({ state: 'detached' });
  // One message for each of the two attendants.
  await expect.poll(() => main.getByText('No holidays set').count()).toBe(2);

  await navigate(page, 'All customers', 'Bare', 'Call circuit');
  await main.getByText('No call circuit').waitFor();
  expect(await errors()).toEqual([]);
});

it('draws only the lanes in view, jumps to a far one, and keeps it in view while zooming', async () => {
  const { page, errors } = await startApp({ home: storeTenants(testHome(), { Large: largeTenant(0.2) }) });
  await page.setViewportSize({ width: 1440, height: 920 });
  await navigate(page, 'Large', 'Call circuit');
  // The pattern asks for a row of at least two digits, so the target lies well down the page. The
  // number is the last word of the label: "see row 24" gives 24.
  const reference = page.getByRole('button', { name: /see row \d\d/ }).first();
  const row = Number((await reference.getAttribute('aria-label'))?.split(' ').at(-1));
  expect(await lanesOf(page)).not.toContain(row);

  const target = page.locator(`[data-lane="${row}"] [data-kind="aa"]`);
  // Tests what is really visible at the centre of the block. Outside the window elementFromPoint
  // gives null, and contains(null) is false; a block covered by something else fails too.
  const isInView = () =>
    target.evaluate((block) => {
      const { x, y, width, height } = block.getBoundingClientRect();
      return block.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    });
  await reference.click();
  await expect.poll(isInView).toBe(true);
  // The jump also moves the focus and selects the block, so the keyboard can go on from there.
  expect(await target.evaluate((block) => block.matches(':focus[aria-pressed="true"]'))).toBe(true);
  await page.locator('[data-flash]').waitFor({ state: 'detached' });
  // Lane 1 was left behind by the jump and must have been taken out of the page again.
  expect(await lanesOf(page)).not.toContain(1);

  for (const step of ['100%', '115%', '130%']) {
    await page.getByRole('button', { name: 'Zoom in' }).click();
    await page.getByText(step, { exact: true }).waitFor();
    // Checked without polling: as soon as the new size is shown, the block must already be in
    // view.
    expect(await isInView()).toBe(true);
  }

  // The keyboard walks on into lanes that were not drawn.
  const lastLane = Math.max(...(await lanesOf(page)));
  // Tab from the last button of the last drawn lane must reach the next lane, so that lane has to
  // be drawn in time to take the focus.
  await page.locator(`[data-lane="${lastLane}"] button`).last().press('Tab');
  expect(await page.locator('[data-lane]:focus-within').getAttribute('data-lane')).toBe(String(lastLane + 1));

  await page.getByRole('searchbox').fill('vestiging 1');
  await expect.poll(() => lanesOf(page)).toContain(1);
  expect(await errors()).toEqual([]);
});
