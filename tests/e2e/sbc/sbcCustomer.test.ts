/*
 * Follows the SBC tab of a customer, whose view joins imported configuration files with the Teams
 * data of the latest export. The first test adds three configurations to one customer and unlinks
 * them one by one, so each step relies on how many are linked at that point. The second uses
 * exports with gaps and checks that the view reports data that could not be collected as unknown,
 * not as absent.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { gateway, policy, route, snapshot } from '../../support/records';
import { sbcFixturePath } from '../../support/sbc';
import { accessibilityFaults } from '../harness/accessibility';
import { startApp, testHome } from '../harness/app';
import { navigate, storeTenants } from '../harness/tenants';
import { importFile } from '../harness/withSbc';

const FQDN = 'sbc01.demoklant.example';
/**
 * The parts hang together by name: the route lists the gateway's FQDN, and the policy shares the
 * usage "Local" with the route. That is how its 514 users come to stand with the gateway as "Staff
 * (514)".
 */
const trunk = {
  gateways: [gateway({ identity: FQDN, fqdn: FQDN, enabled: true, sendSipOptions: false })],
  voiceRoutes: [route({ identity: 'Belgium', pstnUsages: ['Local'], onlinePstnGatewayList: [FQDN] })],
  voiceRoutingPolicies: [policy({ identity: 'tag:Staff', pstnUsages: ['Local'], assignedUserCount: 514 })],
};

it("adds, switches, opens and unlinks a customer's configurations", async () => {
  const home = storeTenants(testHome(), { Acme: snapshot(trunk) });
  const empty = join(home.documents, 'empty.ini');
  writeFileSync(empty, '');
  const { page, api, errors } = await startApp({ home });
  const main = page.getByRole('main');
  const button = (name: string) => main.getByRole('button', { name });
  await navigate(page, 'Acme', /^SBC$/);
  await main.getByText('No SBC configuration yet').waitFor();

  await importFile(page, sbcFixturePath());
  const bridge = main.getByRole('group', { name: FQDN });
  for (const text of ['Port —', 'Media bypass —', 'Enabled ✓', 'SendSipOptions ✕', 'Port ?', 'Staff (514)']) {
    await bridge.getByText(text, { exact: true }).waitFor();
  }
  // With a single configuration there is nothing to choose from, so the list of versions is not
  // shown.
  expect(await main.getByRole('combobox').count()).toBe(0);
  const note = main.getByText('Included in the report');
  await note.waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await main.getByText('without a Teams gateway').getByRole('button').click();
  await page.getByRole('dialog', { name: 'Teams DR' }).waitFor();
  await page.keyboard.press('Escape');

  // The same file again counts as a second configuration, which brings up the list.
  await importFile(page, sbcFixturePath());
  // The newest stands at index 0, so this selects the older one, which does not go into the
  // report.
  await main.getByRole('combobox').selectOption({ index: 1 });
  await note.waitFor({ state: 'detached' });

  // An empty file is kept as the newest version but cannot be read, so the note is absent from it.
  // It belongs to the newest readable one, now at index 1.
  await importFile(page, empty);
  await page.getByText('Not read', { exact: true }).first().waitFor();
  await main.getByText('The file is empty.').waitFor();
  expect(await note.count()).toBe(0);
  // Selecting and checking happen in one call inside the page, since the locked state may be over
  // before a second call from the test arrives. The event has to bubble to reach a listener
  // further up, and the awaited promise gives the page one microtask to react.
  const lockedWhileLoading = await button('Full SBC view').evaluate(async (open: HTMLButtonElement) => {
    const versions = document.querySelector<HTMLSelectElement>('main select');
    if (versions) versions.selectedIndex = 1;
    versions?.dispatchEvent(new Event('change', { bubbles: true }));
    await Promise.resolve();
    return open.disabled;
  });
  expect(lockedWhileLoading).toBe(true);
  await note.waitFor();
  await button('Full SBC view').click();
  await main.getByRole('tabpanel').getByText('linked via Local Host Name = FQDN').waitFor();

  // Returns from the full view to the customer's tab, which shows the newest version again, the
  // empty one.
  await navigate(page, 'Acme', /^SBC$/);
  await main.getByText('The file is empty.').waitFor();
  // Each unlinking reveals the next version: first the empty file goes, then the second import,
  // whose removal also takes away the list, and then the first.
  await button('Unlink').click();
  await bridge.getByText('linked via Local Host Name = FQDN').waitFor();
  await button('Unlink').click();
  await main.getByRole('combobox').waitFor({ state: 'detached' });
  await button('Unlink').click();
  await main.getByText('No SBC configuration yet').waitFor();
  // The focused button vanishes with the last configuration, so the focus has to move on to the
  // button for adding.
  expect(await main.locator('button:focus').textContent()).toContain('Add');
  // Unlinking cuts the tie to the customer but deletes nothing, so all three imports are still
  // stored.
  expect(await api.sbcList()).toHaveLength(3);
  expect(await errors()).toEqual([]);
});

it('does not take what an export could not collect for absent', async () => {
  const home = storeTenants(testHome(), {
    Gateless: snapshot({ errors: { gateways: 'denied' } }),
    Routeless: snapshot({ ...trunk, voiceRoutes: [], errors: { voiceRoutes: 'denied' } }),
    Lost: snapshot(),
  });
  // Cuts the stored export down to a lone brace, which is not valid JSON, so its data cannot be
  // loaded.
  writeFileSync(join(home.documents, 'Lost', 'export.json'), '{');
  const { page } = await startApp({ home });
  const main = page.getByRole('main');

  await navigate(page, 'Routeless', /^SBC$/);
  await main.getByText('No SBC configuration yet').waitFor();
  await importFile(page, sbcFixturePath());
  await main.getByText('— Voice routes — users via policy').waitFor();
  // Checked after the text above has appeared; on a view still loading, the absence of a sentence
  // would prove nothing.
  expect(await main.innerText()).not.toContain('No voice route points');

  await navigate(page, 'All customers', 'Gateless', /^SBC$/);
  await main.getByText('No SBC configuration yet').waitFor();
  await importFile(page, sbcFixturePath());
  await main.getByText('could not collect the gateways').waitFor();
  expect(await main.innerText()).not.toMatch(/without a Teams gateway|contains no Direct Routing/);

  await main.getByRole('button', { name: 'Full SBC view' }).click();
  await main.getByRole('combobox', { name: 'Customer' }).selectOption('Lost');
  await main.getByRole('tabpanel').getByText('The export data (export.json) was not found.').waitFor();
});
