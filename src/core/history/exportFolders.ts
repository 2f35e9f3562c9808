import { join } from 'node:path';
import { loadSettings } from '../settings/store';
import { ensureFolder, replaceFile } from '../storage/storeFile';
import { cleanupTemp } from '../storage/tempFolder';
import { slugify } from '../text';

/** Windows takes these for devices: Explorer can neither open nor delete a folder of such a name. */
const DEVICE_NAME = /^(?:con|prn|aux|nul|com\d|lpt\d)$/i;

/** What a small export takes: a drive that has no room for it can still have some for a tiny file. */
const TRIAL_BYTES = 1024 * 1024;

/** Named after the customer alone, so that people find it: two customers with one slug share it. */
export function profileHistoryDir(_profileId: string, customerName: string): string {
  return join(loadSettings().defaultExportFolder, slugify(customerName).replace(DEVICE_NAME, '$&_'), 'history');
}

export function ensureExportFolder(profileId: string, customerName: string, stamp: string): string {
  const folder = join(profileHistoryDir(profileId, customerName), stamp);
  ensureFolder(folder);
  return folder;
}

/** Fails when no export of this customer could be saved, which is better known before it is made. */
export function tryExportFolder(profileId: string, customerName: string): void {
  const trial = join(profileHistoryDir(profileId, customerName), 'trial.tmp');
  replaceFile(trial, ' '.repeat(TRIAL_BYTES));
  cleanupTemp(trial);
}
