/*
 * Opens the checks of one snapshot that holds a passed, an unassessed and a failed check, and
 * compares how each row reads and unfolds. The unassessed one is left out of the verdict, which is
 * therefore based on 2 of 3. Just the failed check is opened, so one expanded row and one piece of
 * advice are expected at the end.
 */
import { expect, test } from 'vitest';
import { healthCheck, snapshot } from '../../support/records';
import { accessibilityFaults } from '../harness/accessibility';
import { startWithSnapshots } from '../harness/withSnapshots';

test('a check unfolds to its first 200 items, and gives advice unless it passed', async () => {
  // One more than the 200 that are listed, so the last line has to read "… and 1 more".
  const items = Array.from({ length: 201 }, (_, index) => `Item ${index}`);
  const healthChecks = [
    healthCheck({ id: 'a', title: 'Fine' }),
    healthCheck({ id: 'b', title: 'Skipped', severity: 'unknown', reason: 'No access' }),
    healthCheck({ id: 'c', title: 'Broken', severity: 'fail', count: items.length, items }),
  ];
  const app = await startWithSnapshots([snapshot({ healthChecks })]);
  const main = app.page.getByRole('main');
  await app.openTab('Checks');
  await main.getByText('Critical · based on 2 of 3 checks').waitFor();
  await main.getByRole('button', { name: /^Skipped.*No access Not assessed$/ }).waitFor();

  // All there is to say of a passed check stands in its row.
  expect(await main.getByRole('button', { name: /^Fine *Number plan *Passed$/ }).isDisabled()).toBe(true);
  await main.getByRole('button', { name: /^Broken/ }).click();
  const lines = await main.getByRole('list', { name: 'Broken' }).getByRole('listitem').allTextContents();
  expect(lines).toEqual([...items.slice(0, 200), '… and 1 more']);
  expect(await main.getByRole('button', { expanded: true }).count()).toBe(1);
  expect(await main.getByText('Recommended:').count()).toBe(1);
  expect(await accessibilityFaults(app.page)).toEqual([]);
  expect(await app.errors()).toEqual([]);
});
