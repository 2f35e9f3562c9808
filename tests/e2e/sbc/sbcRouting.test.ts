/*
 * Checks the ways between flows, rules, peers and number changes, and then that long lists are
 * drawn only in part. The first test goes through one configuration by clicking and searching,
 * with the filter of one step still in force at the next. The second writes a file of 1000 groups
 * and rules and counts the elements present, before and after scrolling.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { iniTable } from '../../support/sbc';
import { accessibilityFaults } from '../harness/accessibility';
import { testHome } from '../harness/app';
import { wordsOf } from '../harness/ui';
import { startWithSbc } from '../harness/withSbc';

it('follows a peer to its addresses, a flow to its rules, and a rule to its changes', async () => {
  const { page, panel, openTab, errors } = await startWithSbc();
  const button = (name: string | RegExp) => panel.getByRole('button', { name });
  // Returns a poll over the rule names in the list; comparing it with an array checks their order
  // as well as which ones are there.
  const ruleNames = () => expect.poll(() => panel.locator('li b.truncate:not(.mono)').allTextContents());

  const ribbon = panel.getByRole('img', { name: 'Call flows' }).locator('path').first();
  // Events are sent straight to the path: hover and click aim at the middle of its box, which a
  // curve need not cover.
  await ribbon.dispatchEvent('pointerover');
  await panel.getByText('11 Carrier to Teams').waitFor();
  await ribbon.dispatchEvent('click');
  await ruleNames().toEqual(['Carrier to Teams']);
  // The search works within the chosen flow, whose single rule does not match. Releasing the
  // pressed button lifts the flow filter, and the search alone then finds two rules.
  await panel.getByRole('searchbox').fill('backup');
  await panel.getByText('No rules for this filter.').waitFor();
  await panel.getByRole('button', { pressed: true }).click();
  await ruleNames().toEqual(['Teams to backup carrier', 'Backup carrier to Teams']);
  await panel.getByRole('searchbox').fill('');
  // The place in the list counts from 1 and the index from 0, so the sixth rule has index 5.
  expect(await wordsOf(button('Teams to carrier'))).toMatch(
    /^6 Teams to carrier index 5 · line \d+ Teams Carrier all calls$/,
  );
  expect(await accessibilityFaults(page)).toEqual([]);

  await panel.getByRole('tab', { name: 'Matrix' }).click();
  expect(await accessibilityFaults(page)).toEqual([]);
  // A cell of the matrix leads back to the list, narrowed to the rules of that pair.
  await button('PBX → IP Group: 1 rule').click();
  await ruleNames().toEqual(['Old contact centre']);
  await panel.getByRole('img', { name: 'Missing references' }).waitFor();

  await openTab('Connections');
  const teams = panel.getByRole('group', { name: 'Teams', exact: true });
  expect(await wordsOf(teams)).toContain('DMZ 172.16.30.10 SI_Teams TLS 5061 PS_Teams Keep-alive: ');
  expect(await accessibilityFaults(page)).toEqual([]);
  await teams.getByRole('button', { name: 'sip2.pstnhub' }).click();
  await page.getByRole('dialog', { name: 'teams.local' }).waitFor();
  await page.keyboard.press('Escape');
  await button('Underlying tables').click();
  await panel.getByRole('table').first().waitFor();

  await openTab('Manipulation');
  await panel.getByRole('tab', { name: 'Outbound 4' }).click();
  expect(await wordsOf(button('Backup dials national'))).toBe(
    '4 Backup dials national Outbound · Destination URI Any Carrier backup when Destination prefix +32 −3 left + “0” in front',
  );
  // A rule missing from the outbound tab shows that the tab filters rather than just being
  // labelled.
  expect(await button('National to E.164').count()).toBe(0);
  await panel.getByRole('group', { name: 'Set 9' }).getByText('Not used by any IP Group').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  expect(await errors()).toEqual([]);
});

it('draws only the peers, rules and cells that are seen', async () => {
  const groups = Array.from({ length: 1000 }, (_, place) => `G${place}`);
  const file = join(testHome().documents, 'large.ini');
  writeFileSync(
    file,
    iniTable(
      'IPGroup',
      ['Name'],
      groups.map((name) => [name]),
    ) +
      iniTable(
        'IP2IPRouting',
        ['SrcIPGroupName', 'DestIPGroupName'],
        groups.map((name) => [name, name]),
      ),
  );
  const { panel, openTab } = await startWithSbc({ file });
  // The first entry is awaited before counting, as an empty list would also be below 100.
  for (const tab of ['Connections', 'Routing']) {
    await openTab(tab);
    await panel.getByRole('button', { name: tab === 'Routing' ? 'index 0' : 'IPGroup 0' }).waitFor();
    expect(await panel.getByRole('listitem').count()).toBeLessThan(100);
  }
  await panel.getByRole('tab', { name: 'Matrix' }).click();
  await panel.getByRole('button', { name: 'G0 → G0' }).waitFor();
  // The distance is far beyond the table's size; the browser stops at the end, where the last cell
  // has to appear.
  await panel.getByRole('table').evaluate(({ parentElement }) => parentElement?.scrollTo(1e6, 1e6));
  await panel.getByRole('button', { name: 'G999 → G999' }).waitFor();
  // A full matrix would have 1000 × 1000 cells, a million; fewer than 3000 may exist at once.
  expect(await panel.locator('td').count()).toBeLessThan(3000);
});
