import type { Page } from 'playwright-core';
import type { Settings } from '../../../src/core/settings/record';
import { sbcFixturePath } from '../../support/sbc';
import { WHILE_READING } from './ui';
import { startWithCustomers } from './withCustomers';

interface Seed {
  /** The path of the configuration file; the sound fixture otherwise. */
  readonly file?: string;
  /** Links the import to Anna Bakery, whose demo export has the gateways that the sound fixture serves. */
  readonly linked?: boolean;
  readonly settings?: Partial<Settings>;
}

/** The program on the SBC page, with a file just imported. Works in every language. */
export async function startWithSbc({ file = sbcFixturePath(), linked = false, settings }: Seed = {}) {
  const app = await startWithCustomers(settings);
  const { page } = app;
  const main = page.getByRole('main');
  await page.keyboard.press('Control+4');
  if (linked) await main.getByRole('combobox').selectOption(app.anna.id);
  await importFile(page, file);
  const panel = main.getByRole('tabpanel');
  await panel.waitFor(WHILE_READING);
  /** By its label, or by its place from 0. */
  const openTab = (tab: string | number) => {
    const bar = main.getByRole('tablist').first();
    return (typeof tab === 'number' ? bar.getByRole('tab').nth(tab) : bar.getByRole('tab', { name: tab })).click();
  };
  return { ...app, panel, openTab };
}

export function importFile(page: Page, file: string): Promise<void> {
  return page.locator('input[type=file][accept^=".ini"]').setInputFiles(file);
}
