/*
 * Opens the views of one imported file with 100,000 rows and as many parameters, and checks for
 * each view both the time until it shows and the number of elements in the page. The measurements
 * build on each other: the table has to be open before its row can be pressed, and the drawer of
 * that row holds the buttons that the last two measurements press.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { settled } from '../e2e/harness/accessibility';
import { createHome } from '../e2e/harness/home';
import { launchApp } from '../e2e/harness/launch';
import { uiReady } from '../e2e/harness/ui';
import { iniTable } from '../support/sbc';
import { report } from './timing/measure';
import { pressMs } from './timing/pressMs';

const ROWS = 100_000;

/** As many parameters as rows, and every row lacks a value, which is a finding. All rows refer to one plan. */
function longConfiguration(): string {
  // Row 5, for example, becomes Sites, Rule 5 and +325 under four column names, which leaves Tag
  // without a value.
  const numbers = Array.from({ length: ROWS }, (_, at) => at);
  return [
    iniTable(
      'DialPlanRule',
      ['DialPlanName', 'Name', 'Prefix', 'Tag'],
      numbers.map((at) => ['Sites', `Rule ${at}`, `+32${at}`]),
    ),
    iniTable('DialPlan', ['Name'], [['Sites']]),
    '[SYSTEM Params]\n',
    ...numbers.map((at) => `Setting${at} = ${at}\n`),
  ].join('');
}

async function measure(page: Page, label: string, button: Locator, shows: string): Promise<void> {
  await settled(page);
  // The search starts at body instead of the default main, so that a dialog outside main is found
  // as well.
  report(`${label}: opens in`, await pressMs(button, shows, 'body'), 'ms', { atMost: 1000 });
  await settled(page);
  // The bound of 3,000 elements is far below the 100,000 entries, so a view that puts its whole
  // list into the page fails here even if it opens in time.
  report(`${label}: elements drawn`, await page.locator('body *').count(), '', { atMost: 3000 });
}

const home = createHome();
const file = join(home.userData, 'long.ini');
const { page, close } = await launchApp(home);
try {
  writeFileSync(file, longConfiguration());
  await uiReady(page);
  await page.keyboard.press('Control+4');
  await page.locator('input[type=file][accept^=".ini"]').setInputFiles(file);
  await page.getByRole('tabpanel').waitFor({ timeout: 60_000 });

  const tab = (name: string) => page.getByRole('tab', { name });
  const drawer = page.getByRole('dialog');
  // The attribute states the length of the whole list, however few entries are drawn, so a shorter
  // list on screen is not taken for the result.
  const longList = `[role="tabpanel"] [aria-setsize="${ROWS}"]`;
  await measure(page, '100,000 findings', tab('Findings'), `${longList} [data-tone]`);
  await measure(page, '100,000 parameters', tab('Parameters'), `${longList} b.mono`);
  await measure(page, 'table of 100,000 rows', tab('All tables'), 'tr[data-clickable]');
  await measure(page, 'drawer of one of them', page.getByRole('button', { name: '5 Rule 5' }), '[data-marked]');
  const widen = drawer.getByRole('button', { name: '+ Dial Plan rules' });
  // The wider view counts as open only when its list states 100,003 entries.
  await measure(page, '100,000 source lines', widen, `[role="dialog"] [aria-setsize="${ROWS + 3}"]`);
  const plan = drawer.getByRole('button', { name: 'DialPlanName' });
  await measure(
    page,
    'drawer of a row that 100,000 refer to',
    plan,
    '[role="dialog"] button[data-tip^="DialPlanRule "]',
  );
} finally {
  await close();
  home.remove();
}
