/*
 * Builds a configuration just past the drawing limits and checks that each screen stops at its
 * limit and states the full number. The file is written before the app starts, then one app is led
 * through the tabs. Each caption is awaited first, and the drawn elements are counted after it.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { iniTable } from '../../support/sbc';
import { testHome } from '../harness/app';
import { startWithSbc } from '../harness/withSbc';

/**
 * Counts from zero: numbered('G', 201) runs from G0 to G200.
 */
const numbered = (prefix: string, count: number) => Array.from({ length: count }, (_, place) => `${prefix}${place}`);

/** One flow, setting, profile and address more than the screens draw. */
function oversizedFile(): string {
  const groups = numbered('G', 201);
  const settings = numbered('S', 301);
  // Only G0 names the proxy set, so all 101 addresses appear under that one group.
  const members = groups.map((name) => [name, name === 'G0' ? 'P' : '']);
  // Each group sends to G0, which gives 201 different pairs and so 201 flows.
  const rules = groups.map((name) => [name, 'G0']);
  // A profile repeats its own value in all 301 settings, so any two profiles differ in each
  // setting.
  const profiles = numbered('V', 41).map((value) => settings.map(() => value));
  const addresses = numbered('host', 101).map((host) => [0, host]);
  return [
    iniTable('IPGroup', ['Name', 'ProxySetName'], members),
    iniTable('IP2IPRouting', ['SrcIPGroupName', 'DestIPGroupName'], rules),
    iniTable('IpProfile', settings, profiles),
    iniTable('ProxySet', ['ProxyName'], [['P']]),
    iniTable('ProxyIp', ['ProxySetId', 'IpAddress'], addresses),
  ].join('');
}

it('draws part of what no device has so much of, and says how much is left out', async () => {
  const file = join(testHome().documents, 'oversized.ini');
  writeFileSync(file, oversizedFile());
  const { panel, openTab, errors } = await startWithSbc({ file });
  // Returns an unfinished poll: the matcher called on it has to be awaited.
  const drawn = (selector: string) => expect.poll(() => panel.locator(selector).count());

  await panel.getByText('Only the 200 largest of 201 flows').waitFor();
  await drawn('svg[aria-label="Call flows"] path').toBe(200);

  await openTab('Connections');
  await panel.getByText('Showing 100 of 101').waitFor();
  await drawn('[aria-label=G0] button:has-text("host")').toBe(100);

  await openTab('All tables');
  await panel.getByText('IpProfile', { exact: true }).click();
  await panel.getByText('Columns as in FORMAT · Showing 300 of 301').waitFor();
  // The first heading is left out, so that the count covers only the setting columns.
  await drawn('th:not(:first-child)').toBe(300);

  await openTab('Media');
  await panel.getByText('IP Profiles compared · Showing 40 of 41').waitFor();
  await panel.getByText('Setting · Showing 300 of 301').waitFor();
  // The heading has a button for each profile, the body a row for each setting: 40 of 41 and 300
  // of 301.
  await drawn('thead button').toBe(40);
  await drawn('tbody tr').toBe(300);
  expect(await errors()).toEqual([]);
});
