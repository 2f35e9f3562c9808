/*
 * Walks once through the history page with three stored exports, in one long test whose steps
 * build on each other. Rows are addressed by position, so each filter or deletion changes what a
 * position means for the steps after it. The first half picks and filters, and compares a pair
 * that the filters hide; the second half deletes until the list is empty. After steps that remove
 * the focused control, the test checks that keyboard focus has not been lost.
 */
import { expect, test } from 'vitest';
import { accessibilityFaults } from '../harness/accessibility';
import { focusLost } from '../harness/ui';
import { startWithReports } from '../harness/withReports';

test('exports are filtered, picked, compared and deleted', async () => {
  const { page, errors } = await startWithReports();
  const main = page.getByRole('main');
  const headings = () => main.getByRole('heading', { level: 2 }).allTextContents();
  // Positions count from zero over the rows shown, across the date headings.
  const row = (position: number) => main.getByRole('listitem').nth(position);
  const pick = (position: number) => row(position).getByRole('button', { name: 'Select to compare' }).click();
  const compare = main.getByRole('button', { name: 'Compare', exact: true });
  const openMenu = (position: number) => row(position).getByRole('button', { name: 'More' }).click();
  const deleteRow = async (position: number) => {
    await openMenu(position);
    await page.getByRole('menuitem', { name: 'Delete export' }).click();
    await page.getByRole('button', { name: 'Delete permanently' }).click();
  };
  await expect.poll(headings).toEqual(['Today', 'March 2025', 'November 2024']);

  await pick(2);
  await pick(0);
  await main.getByText('Note: two different customers').waitFor();
  // A third pick takes the place of one of the two. The pair left belongs to one customer, so the
  // note makes way for "Ready to compare".
  await pick(1);
  await main.getByText('Ready to compare').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  await main.getByRole('tab', { name: 'Complete' }).click();
  await main.getByRole('combobox', { name: 'Customer' }).selectOption('Anna Bakery');
  await main.getByText('1 of 3 exports').waitFor();
  await main.getByRole('searchbox').fill('acme');
  await main.getByText('No exports found').waitFor();
  // No row matches the filters any more, but the picks survive, so the comparison can still be
  // opened.
  await compare.click();
  await main.getByText('Older export').waitFor();

  await page.keyboard.press('Alt+ArrowLeft');
  // Going back keeps the customer filter alone: the status filter had left 1 of 3 and the search
  // none.
  await main.getByText('2 of 3 exports').waitFor();
  await main.getByRole('combobox', { name: 'Customer' }).selectOption('All customers');
  await openMenu(2);
  expect(await page.getByRole('menuitem', { disabled: true }).allTextContents()).toEqual([
    'Compare with previous',
    'View customer',
  ]);
  await page.keyboard.press('Escape');

  await pick(0);
  await pick(1);
  // Deletes one of the two picked exports; the other stays picked and waits for a partner.
  await deleteRow(1);
  await main.getByText('Pick one more export to compare').waitFor();
  expect(await compare.isDisabled()).toBe(true);
  expect(await focusLost(page)).toBe(false);
  // After the deletion this position holds what was row 2, the export of the other customer.
  await pick(1);
  await main.getByText('Note: two different customers').waitFor();
  await main.getByRole('button', { name: 'Clear' }).click();
  await compare.waitFor({ state: 'detached' });
  expect(await focusLost(page)).toBe(false);

  await deleteRow(1);
  await expect.poll(headings).toEqual(['Today']);
  await deleteRow(0);
  await main.getByText('No exports yet').waitFor();
  expect(await focusLost(page)).toBe(false);
  expect(await errors()).toEqual([]);
});
