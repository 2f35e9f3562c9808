import type { Settings } from '../../../src/core/settings/record';
import { startWithTeams, testHome } from './app';
import { seedStores } from './seed';
import { reloadUi } from './ui';

/** The program on its start page: Anna Bakery is a favourite with one export, Bravo one without, and Charlie neither. */
export async function startWithCustomers(settings: Partial<Settings> = {}) {
  const app = await startWithTeams(seedStores(testHome(), { settings }));
  const anna = await app.api.upsertProfile({ name: 'Anna Bakery', tenantDomain: 'bread.example', favorite: true });
  await app.api.upsertProfile({ name: 'Bravo', favorite: true });
  await app.api.upsertProfile({ name: 'Charlie' });
  await app.api.startDemoExport(anna.id);
  await reloadUi(app.page);
  return { ...app, anna };
}
