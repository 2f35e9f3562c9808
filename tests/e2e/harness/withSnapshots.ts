/*
 * Seeds a fresh home with one favourite customer and an export per snapshot, starts the program on
 * it and opens that customer's page.
 */
import { join } from 'node:path';
import type { CustomerProfile } from '../../../src/core/profiles/record';
import type { Settings } from '../../../src/core/settings/record';
import type { Snapshot } from '../../../src/snapshot/record';
import { customer } from '../../support/stores/customers';
import { startWithTeams, testHome } from './app';
import { seedStores, writeExport } from './seed';
import { sidebarEntry, uiReady } from './ui';

interface Seed {
  /**
   * Spread over the defaults, so it can replace even the name and the id; the sidebar is then
   * searched for the new name.
   */
  readonly profile?: Partial<CustomerProfile>;
  readonly settings?: Partial<Settings>;
}

/** The program on the page of its only customer, Acme, who has an export for each snapshot. */
export async function startWithSnapshots(snapshots: readonly Snapshot[], seed: Seed = {}) {
  const home = testHome();
  const profile = customer('Acme', { id: 'acme', favorite: true, ...seed.profile });
  // The folder takes its name from the snapshot's id, so two snapshots with the same id would land
  // in one folder.
  const exports = snapshots.map((snapshot) => writeExport(join(home.documents, snapshot.id), snapshot));
  const settings = { defaultExportFolder: home.documents, ...seed.settings };
  const app = await startWithTeams(seedStores(home, { settings, profiles: [profile], history: exports }));
  await uiReady(app.page);
  const openTab = (name: string) => sidebarEntry(app.page, name).click();
  await openTab(profile.name);
  return { ...app, exports, openTab };
}
