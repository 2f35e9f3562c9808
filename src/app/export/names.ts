import { join } from 'node:path';
import { formatDateStamp } from '../../core/clock';
import { APP_NAME } from '../../core/constants';
import { profileHistoryDir } from '../../core/history/exportFolders';
import { DEMO_ENDING } from '../../core/history/record';
import { listHistory, namesFolder } from '../../core/history/store';
import type { CustomerProfile } from '../../core/profiles/record';
import { slugify } from '../../core/text';
import type { Snapshot } from '../../snapshot/record';

export interface ExportNames {
  /** The name of the export's folder in the customer's history. */
  readonly stamp: string;
  readonly reportFile: string;
}

/** The name of a report that is written today, without its extension. */
export function reportBaseName(customerName: string): string {
  return `${APP_NAME}_${slugify(customerName)}_${formatDateStamp()}`;
}

export function exportNames(profile: CustomerProfile, snapshot: Snapshot): ExportNames {
  return {
    stamp: `${formatDateStamp(snapshot.createdAt)}_${snapshot.id.slice(0, 8)}`,
    reportFile: `${reportBaseName(profile.name)}.html`,
  };
}

/** A customer's demo exports of one day share a folder, but never with a customer whose name gives the same slug. */
export function demoExportNames(profile: CustomerProfile): ExportNames {
  const today = formatDateStamp();
  const usual = today + DEMO_ENDING;
  const folder = join(profileHistoryDir(profile.id, profile.name), usual);
  const taken = listHistory().some((entry) => entry.profileId !== profile.id && namesFolder(entry, folder));
  // The id of an imported profile can be any text.
  const mark = profile.id.slice(0, 6).replace(/[^\w-]/g, '_');
  return {
    stamp: taken ? `${today}_${mark}${DEMO_ENDING}` : usual,
    reportFile: `${reportBaseName(profile.name)}${DEMO_ENDING}.html`,
  };
}
