import { renameSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Frame, Page } from 'playwright-core';
import type { Settings } from '../../../src/core/settings/record';
import { alteredCopy } from '../../../src/snapshot/demo/alteredCopy';
import { saveSnapshot } from '../../../src/snapshot/files';
import { historyEntry } from '../../support/stores/historyEntry';
import { reloadUi } from './ui';
import { startWithCustomers } from './withCustomers';

/**
 * The program on the history page, with three exports: Anna Bakery's export of today, a partial one of hers from
 * 2025 whose report is `olderReport`, and one of a deleted customer whose files are gone.
 */
export async function startWithReports(settings: Partial<Settings> = {}, olderReport = '<p>The older report</p>') {
  const app = await startWithCustomers(settings);
  const [demo] = await app.api.listHistory();
  const snapshot = demo && (await app.api.loadSnapshot(demo.jsonPath));
  if (!demo || !snapshot) throw new Error('The demo export was not stored.');
  // Only the names tell a demo from a real export.
  const { folder, htmlPath, jsonPath } = historyEntry(demo.id, join(app.home.root, 'latest'));
  const latest = { ...demo, folder, htmlPath, jsonPath };
  renameSync(demo.folder, latest.folder);
  renameSync(join(latest.folder, basename(demo.htmlPath)), latest.htmlPath);

  const owner = { profileId: app.anna.id, customerName: app.anna.name, tenantDomain: 'bread.example' };
  const older = historyEntry('older', join(app.home.root, 'Zoë #1 100%'), { ...owner, partial: true });
  const orphan = historyEntry('orphan', join(app.home.root, 'gone'), {
    createdAt: '2024-11-15T10:00:00.000Z',
    tenantDomain: '',
  });
  // Older versions named a source by its file.
  const errors: Record<string, string> = { 'users.json': 'Access denied' };
  saveSnapshot(older.folder, { ...alteredCopy(snapshot), partial: true, errors });
  writeFileSync(older.htmlPath, olderReport);
  app.home.write('history.json', [latest, older, orphan]);

  await reloadUi(app.page);
  await app.page.keyboard.press('Control+3');
  return { ...app, latest, older, orphan };
}

/** The report in the viewer, once it has loaded. */
export async function shownReport(page: Page): Promise<Frame> {
  const frame = await (await page.waitForSelector('[aria-busy=false] > iframe:only-child')).contentFrame();
  if (!frame) throw new Error('The viewer has no frame.');
  return frame;
}
