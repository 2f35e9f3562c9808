import { join } from 'node:path';
import { ensureExportFolder } from '../../core/history/exportFolders';
import { type HistoryEntry, isDemoExport } from '../../core/history/record';
import { addHistoryEntry } from '../../core/history/store';
import type { CustomerProfile } from '../../core/profiles/record';
import { reportLanguageFor } from '../../core/settings/record';
import { loadSettings } from '../../core/settings/store';
import { generateReportHtml } from '../../report/assemble';
import { previousOptions } from '../../report/identities';
import { writeReportFile } from '../../report/reportFile';
import { withLogoColours } from '../../report/theme/withLogoColours';
import type { ExportResult } from '../../snapshot/collection/progress';
import { snapshotCounts } from '../../snapshot/counts';
import { newestPreviousSnapshot, saveSnapshot } from '../../snapshot/files';
import { healthTally } from '../../snapshot/health/score';
import type { Snapshot } from '../../snapshot/record';
import { sbcReportOption } from '../sbc/reportOption';
import { demoExportNames, exportNames } from './names';

type Source = 'tenant' | 'demo';

/** Takes a snapshot into the customer's export history, with its report. */
export function storeExport(profile: CustomerProfile, snapshot: Snapshot, source: Source): Promise<ExportResult> {
  // All waiting comes first, so that no other request gets between the choice of the folder and its history entry.
  return withLogoColours(profile.logoDataUrl, () => store(profile, snapshot, source));
}

function store(profile: CustomerProfile, snapshot: Snapshot, source: Source): ExportResult {
  const names = source === 'demo' ? demoExportNames(profile) : exportNames(profile, snapshot);
  // Read first: a demo export replaces the snapshot file of an earlier one of the same day.
  const previous = previousSnapshot(profile, source);
  const folder = ensureExportFolder(profile.id, profile.name, names.stamp);
  // Before anything else that can fail: the collected files are gone, and a new collection takes a new sign-in.
  const jsonPath = saveSnapshot(folder, snapshot);
  const htmlPath = join(folder, names.reportFile);
  writeReportFile(htmlPath, reportOf(profile, snapshot, previous));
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

/** Beside demo data, all of a real tenant would be new. */
function previousSnapshot(profile: CustomerProfile, source: Source): Snapshot | undefined {
  const counts = (entry: HistoryEntry) => source === 'demo' || !isDemoExport(entry);
  return newestPreviousSnapshot(profile.id, undefined, counts);
}

/** The stored report is the whole one: every section, unmasked. */
function reportOf(profile: CustomerProfile, snapshot: Snapshot, previous: Snapshot | undefined): string {
  const settings = loadSettings();
  return generateReportHtml(snapshot, {
    ...previousOptions(previous),
    logoDataUrl: profile.logoDataUrl,
    preparedBy: settings.defaultPdf.preparedBy,
    lang: reportLanguageFor(settings, profile),
    sbc: settings.defaultPdf.includeSbc === false ? undefined : sbcReportOption(profile.id, snapshot),
  });
}
