import { join } from 'node:path';
import { loadSettings } from '../settings/store';
import { ensureFolder } from '../storage/storeFile';
import { slugify } from '../text';

/** Windows takes these for devices: Explorer can neither open nor delete a folder of such a name. */
const DEVICE_NAME = /^(?:con|prn|aux|nul|com\d|lpt\d)$/i;

/** Named after the customer alone, so that people find it: two customers with one slug share it. */
export function profileHistoryDir(_profileId: string, customerName: string): string {
  return join(loadSettings().defaultExportFolder, slugify(customerName).replace(DEVICE_NAME, '$&_'), 'history');
}

export function ensureExportFolder(profileId: string, customerName: string, stamp: string): string {
  const folder = join(profileHistoryDir(profileId, customerName), stamp);
  ensureFolder(folder);
  return folder;
}
