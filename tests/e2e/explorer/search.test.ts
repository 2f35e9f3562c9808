/*
 * Checks the search page, where a list of results leads to the routes to and from the selected
 * node. One app holds three customers: a traced tenant for most checks, a chain of menus for
 * depth, and an empty one for the message without a circuit. openSearch starts it on the first
 * customer and hands out the locators that both tests use. Later steps build on the selections
 * before them, because Back walks through those in reverse.
 */
import { expect, it } from 'vitest';
import { HOSTILE_NAME, LIEGE, tracedTenant } from '../../report/tracedTenant';
import { attendant, flow, option, snapshot } from '../../support/records';
import { accessibilityFaults } from '../harness/accessibility';
import { startApp, testHome } from '../harness/app';
import { navigate, storeTenants } from '../harness/tenants';
import { focusLost } from '../harness/ui';

/** Sixteen menus, each of which leads to the next. */
const chain = snapshot({
  autoAttendants: Array.from({ length: 16 }, (_, n) =>
    attendant({
      identity: `menu-${n}`,
      name: `Menu ${n}`,
      defaultCallFlow: flow({ menuOptions: [option({ dtmfResponse: '1', destination: `Menu ${n + 1}` })] }),
    }),
  ),
});

/**
 * The exact option counts for plain strings only; a pattern matches as written. shows waits for a
 * region named after the selected node.
 */
async function openSearch() {
  const app = await startApp({
    home: storeTenants(testHome(), { Acme: tracedTenant, Chain: chain, Bare: snapshot() }),
  });
  const main = app.page.getByRole('main');
  await navigate(app.page, 'Acme', 'Search & trace');
  return {
    ...app,
    main,
    field: main.getByRole('combobox'),
    button: (name: string | RegExp) => main.getByRole('button', { name, exact: true }),
    shows: (name: string) => main.getByRole('region', { name, exact: true }).waitFor(),
  };
}

it('pages, filters, marks and selects, also from the keyboard, and steps back', async () => {
  const { page, main, field, button, shows, errors } = await openSearch();
  const rows = main.getByRole('option');
  const found = (text: string) => main.getByRole('status').getByText(text, { exact: true }).waitFor();
  // The length that the list announces, which is more than the rows in the page: 80 are listed
  // while fewer than 30 are drawn.
  const listed = () => rows.first().getAttribute('aria-setsize');
  await found('131 results');
  expect(await listed()).toBe('80');
  expect(await rows.count()).toBeLessThan(30);
  expect(await accessibilityFaults(page)).toEqual([]);
  // The keys go to whatever has the focus, so the page must open ready for typing. From the first
  // row, 30 steps lead to position 31, beyond what was drawn at first.
  for (let step = 0; step < 30; step++) await page.keyboard.press('ArrowDown');
  await main.locator('[data-cursor][aria-posinset="31"]').waitFor();
  // 131 results less the 80 listed leaves 51. The pressed button disappears, and the focus must
  // not vanish with it.
  await button('Show 51 more').click();
  expect([await listed(), await button(/^Show \d/).count()]).toEqual(['131', 0]);
  expect(await focusLost(page)).toBe(false);

  // Among the numbers this text finds just one, but the card empties the field, so nothing may be selected.
  await field.fill('4503');
  // Waits until the typed text has taken effect, so that the card is pressed while a single hit is
  // listed.
  await expect.poll(listed).not.toBe('131');
  await button(/^All dial-in numbers/).click();
  await found('9 results');
  expect(await main.getByRole('option', { selected: true }).count()).toBe(0);
  await button(/^Where do calls end/).click();
  await found('131 results');
  await main.getByText('End point — the call leaves the call circuit here.').waitFor();
  // A card starts the list again at its first 80, and adds no step back.
  expect([await listed(), await button('Back').count()]).toEqual(['80', 0]);

  // The only hit is selected, without a step back. Its loose accent must not shift the mark.
  await page.keyboard.press('/');
  // The slash moves the focus to the field. The prefix limits the kind, and the plain "liege" must
  // find the accented name.
  await page.keyboard.type('aa:desk liege');
  await shows(LIEGE);
  await page.keyboard.press('Escape');
  await field.fill('aa:desk');
  await expect.poll(() => rows.first().locator('mark').textContent()).toBe('desk');
  expect(await button('Back').count()).toBe(0);

  await field.fill('cq:');
  await found('2 results');
  // Two steps in a list of two would end where they began if the cursor wrapped around. Reaching
  // Spare and then Sales shows that it stops at both ends.
  for (const key of ['ArrowDown', 'ArrowDown', 'Enter']) await field.press(key);
  await shows('Spare');
  for (const key of ['ArrowUp', 'ArrowUp', 'Enter']) await field.press(key);
  await shows('Sales');
  // The selections were Liège, Spare and Sales, so two steps back pass Spare and end at the first.
  await button('Back').click();
  await shows('Spare');
  await button('Back').click();
  await shows(LIEGE);

  await button('Clear').click();
  await main.getByRole('button', { name: /^Unreachable/, pressed: false }).click();
  await expect.poll(() => rows.locator('b').allTextContents()).toEqual([HOSTILE_NAME, 'Spare']);
  // Inside the field the slash is an ordinary character and must not act as the shortcut.
  await field.pressSequentially('x/y');
  await main.getByText('Nothing found for “x/y”.').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  await navigate(page, 'All customers', 'Bare', 'Search & trace');
  await main.getByText('No call circuit').waitFor();
  expect(await errors()).toEqual([]);
});

it('tells the routes to and from a node for the chosen moment, and copies them', async () => {
  const { page, main, field, button, shows, errors } = await openSearch();
  const strips = main.locator('ol > li:not([data-orphan])');
  await field.fill('cq:sales');
  await shows('Sales');
  expect(await strips.count()).toBe(8);
  // Eight of the nine routes are shown at first; the last one appears only now.
  await button('Show 1 more').click();
  expect(await strips.last().getByRole('button').allTextContents()).toEqual(['+3292104509', 'Reception', 'Sales']);
  await main.locator('[data-orphan]').first().getByText(HOSTILE_NAME).waitFor();
  // Twelve people are shown and "+1" uncovers the thirteenth, which is selected further on.
  expect(await button(/^Person \d/).count()).toBe(12);
  await button('+1').click();
  expect(await accessibilityFaults(page)).toEqual([]);
  await main.getByRole('tab', { name: 'Closed' }).click();
  await main.getByText('At this moment no dial-in number leads here.').waitFor();
  // Returns to opening hours, since no number leads here when closed.
  await main.getByRole('tab', { name: 'Open' }).click();

  await button('Person 13').click();
  await main.getByText('End point — the call rings this person.').waitFor();
  expect(await main.getByRole('region').locator(':focus').count()).toBe(1);
  expect(await button('Show in call circuit').count()).toBe(0);
  await button('Reception').first().click();
  // A menu that leads back to a node already on the path ends in this button, where unfolding it
  // would never stop.
  await button('Back to Reception (loop)').waitFor();

  // Without its leading zero and spaces the number is 92104501, which after +32 gives +3292104501.
  await field.fill('09 210 45 01');
  await field.press('Enter');
  await main.getByText('This is a dial-in number itself').waitFor();
  // Replaces the page's clipboard by one that can refuse. The state lives in the page, so the test
  // changes and reads it through this handle: the first copy fails and shows a cross, the second
  // succeeds.
  const clipboard = await page.evaluateHandle(() => {
    const state = { refuses: true, text: '' };
    navigator.clipboard.writeText = async (text) => {
      if (state.refuses) throw new Error('Denied');
      state.text = text;
    };
    return state;
  });
  await button('Copy routes').click();
  await button('Copy routes').locator('.lucide-x').waitFor();
  await clipboard.evaluate((state) => Object.assign(state, { refuses: false }));
  await button('Copy routes').click();
  await button('Copied').waitFor();
  expect((await clipboard.jsonValue()).text.split('\n')).toEqual([
    'Dial-in number: +3292104501',
    '',
    'How a call gets here:',
    '• +3292104501',
    '',
    'Where the call goes next:',
    '• +3292104501 → Reception → [During business hours · Key 1] → Sales',
    `• +3292104501 → Reception → [During business hours · Key 2] → ${LIEGE}`,
    '',
    'Based on the exported configuration — not a live test.',
  ]);

  await navigate(page, 'All customers', 'Chain', 'Search & trace');
  await main.getByRole('option').first().click();
  // Each press unfolds one more menu, and exactly one Expand button may be present each time.
  // After level 14 the page offers to go further, although the chain goes on to Menu 15.
  for (let level = 2; level <= 14; level++) await button('Expand').press('Enter');
  await main.getByText('Expand further…').waitFor();
  expect(await button(/^Menu/).last().textContent()).toBe('Menu 14');
  expect(await errors()).toEqual([]);
});
