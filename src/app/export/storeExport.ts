import { join } from 'node:path';
import { formatDateStamp } from '../../core/clock';
import { APP_NAME } from '../../core/constants';
import { ensureExportFolder } from '../../core/history/exportFolders';
import { addHistoryEntry } from '../../core/history/store';
import type { CustomerProfile } from '../../core/profiles/record';
import { slugify } from '../../core/text';
import type { ExportResult } from '../../snapshot/collection/progress';
import { snapshotCounts } from '../../snapshot/counts';
import { saveSnapshot } from '../../snapshot/files';
import { healthTally } from '../../snapshot/health/score';
import type { Snapshot } from '../../snapshot/record';

export interface ExportNames {
  /** The name of the export's folder in the customer's history. */
  readonly stamp: string;
  readonly reportFile: string;
}

export function exportNames(profile: CustomerProfile, snapshot: Snapshot): ExportNames {
  return {
    stamp: `${formatDateStamp(snapshot.createdAt)}_${snapshot.id.slice(0, 8)}`,
    reportFile: `${APP_NAME}_${slugify(profile.name)}_${formatDateStamp()}.html`,
  };
}

/** Takes a snapshot into the customer's export history. */
export function storeExport(profile: CustomerProfile, snapshot: Snapshot, names: ExportNames): ExportResult {
  const folder = ensureExportFolder(profile.id, profile.name, names.stamp);
  // Before anything else that can fail: the collected files are gone, and a new collection takes a new sign-in.
  const jsonPath = saveSnapshot(folder, snapshot);
  const htmlPath = join(folder, names.reportFile);
  const history = addHistoryEntry({
    id: snapshot.id,
    profileId: profile.id,
    createdAt: snapshot.createdAt,
    customerName: profile.name,
    tenantDomain: snapshot.tenantDomain,
    partial: snapshot.partial,
    htmlPath,
    jsonPath,
    folder,
    counts: snapshotCounts(snapshot),
    health: healthTally(snapshot.healthChecks),
  });
  return { success: true, partial: snapshot.partial, snapshot, history, htmlPath, jsonPath };
}
