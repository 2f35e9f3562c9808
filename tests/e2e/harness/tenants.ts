import { join } from 'node:path';
import type { Page } from 'playwright-core';
import type { Settings } from '../../../src/core/settings/record';
import type { Snapshot } from '../../../src/snapshot/record';
import { customer } from '../../support/stores/customers';
import type { Home } from './home';
import { seedStores, writeExport } from './seed';
import { uiReady } from './ui';

/** Before the start: a favourite customer of each name, whose one export is that snapshot. In English unless told. */
export function storeTenants(home: Home, tenants: Record<string, Snapshot>, settings: Partial<Settings> = {}): Home {
  const profiles = Object.keys(tenants).map((name) => customer(name, { favorite: true }));
  const history = Object.entries(tenants).map(([name, snapshot]) =>
    writeExport(join(home.documents, name), snapshot, { id: name, profileId: name, customerName: name }),
  );
  return seedStores(home, { settings, profiles, history });
}

/** Clicks an entry of the sidebar after another: a favourite, a tab of that customer, "All customers". */
export async function navigate(page: Page, ...entries: (string | RegExp)[]): Promise<void> {
  await uiReady(page);
  for (const name of entries) await page.getByRole('navigation').getByRole('button', { name }).first().click();
}
