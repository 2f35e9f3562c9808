/*
 * Checks the numbers tab against a tenant with 200 numbers: one of a resource account, one of a
 * user and 198 free ones. It reads the figures and the first rows, then scrolls and searches to
 * show that rows outside the view are still reachable. An empty tenant follows, where the shares
 * must read 0% although there is nothing to divide by.
 */
import { expect, it } from 'vitest';
import { account, phoneNumber, snapshot } from '../../support/records';
import { accessibilityFaults } from '../harness/accessibility';
import { startApp, testHome } from '../harness/app';
import { navigate, storeTenants } from '../harness/tenants';

/**
 * Runs from +3291000 to +3291197 over nine sites, so "Site 1" belongs to n = 1, 10, 19 and so on.
 */
const spare = Array.from({ length: 198 }, (_, n) =>
  phoneNumber({ telephoneNumber: `+329${1000 + n}`, locationName: `Site ${n % 9}` }),
);
const acme = snapshot({
  resourceAccounts: [account({ phoneNumber: '+3221' })],
  phoneNumbers: [
    // Only its number tells that this one is a resource account's.
    phoneNumber({ telephoneNumber: '+3221', assignedPstnTargetId: 'unresolved' }),
    phoneNumber({ telephoneNumber: '+3222', assignedTo: 'ann@acme.example', assignmentCategory: 'Primary' }),
    ...spare,
  ],
});

it('splits the numbers as the report does, and searches a table that draws only what is seen', async () => {
  const { page, errors } = await startApp({ home: storeTenants(testHome(), { Acme: acme, Bare: snapshot() }) });
  const main = page.getByRole('main');
  const figures = () => main.getByRole('definition').allTextContents();
  // These are the rows drawn at the moment: row 0 is the first one in the page, not always the
  // first of the data.
  const rows = main.locator('tbody tr:has(td)');
  const cells = (row: number) => rows.nth(row).getByRole('cell').allTextContents();
  await navigate(page, 'Acme', 'Numbers');
  await expect.poll(() => cells(0)).toEqual(['+3221', '—', '—', 'No location']);
  expect(await cells(1)).toEqual(['+3222', 'ann@acme.example', 'Primary', 'No location']);
  // Shares are rounded one by one: 1 of 200 is 0.5% and shows as 1%, so the three add up to 101%.
  expect(await figures()).toEqual(['1 1%', '1 1%', '198 99%']);
  expect(await main.getByRole('listitem').count()).toBe(8);
  expect(await rows.count()).toBeLessThan(40);
  expect(await accessibilityFaults(page)).toEqual([]);

  await main.getByRole('region', { name: 'Numbers' }).press('End');
  await main.getByText('+3291197').waitFor();
  await main.getByRole('searchbox').fill('site 1');
  // The search ignores case, and its first match must be drawn although the table was scrolled to
  // its end before.
  await expect.poll(() => cells(0)).toEqual(['+3291001', 'Free', '—', 'Site 1']);

  await navigate(page, 'All customers', 'Bare', 'Numbers');
  await main.getByText('No numbers found.').waitFor();
  expect(await figures()).toEqual(['0 0%', '0 0%', '0 0%']);
  expect(await errors()).toEqual([]);
});
