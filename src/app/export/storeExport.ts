import { join } from 'node:path';
import type { FolderScanSummary } from '../../calls/folder/record';
import { ensureExportFolder } from '../../core/history/exportFolders';
import { isEarlier } from '../../core/history/record';
import { addHistoryEntry, followMovedExports } from '../../core/history/store';
import type { CustomerProfile } from '../../core/profiles/record';
import { reportLanguageFor } from '../../core/settings/record';
import { loadSettings } from '../../core/settings/store';
import { generateReportHtml } from '../../report/assemble';
import type { CallsChapterInput } from '../../report/calls/input';
import { previousOptions } from '../../report/identities';
import { writeReportFile } from '../../report/reportFile';
import { withLogoColours } from '../../report/theme/withLogoColours';
import type { ExportResult } from '../../snapshot/collection/progress';
import { snapshotCounts } from '../../snapshot/counts';
import { newestPreviousSnapshot, saveSnapshot } from '../../snapshot/files';
import { healthTally } from '../../snapshot/health/score';
import type { Snapshot } from '../../snapshot/record';
import { writeCallFiles } from '../calls/callFiles';
import { callsBefore, scanImportFolder } from '../calls/forReports';
import { sbcReportOption } from '../sbc/reportOption';
import { demoExportNames, exportNames } from './names';

type Source = 'tenant' | 'demo';

/** Hears what the scan of the customer's import folder found. */
type OnScan = (summary: FolderScanSummary) => void;

/** Takes a snapshot into the customer's export history, with its report and call files. */
export async function storeExport(
  profile: CustomerProfile,
  snapshot: Snapshot,
  source: Source,
  onScan?: OnScan,
): Promise<ExportResult> {
  // All waiting comes first, so that no other request gets between the choice of the folder and its history entry.
  const calls = await gatherCalls(profile.id, snapshot, onScan);
  return withLogoColours(profile.logoDataUrl, () => store(profile, snapshot, source, calls));
}

async function gatherCalls(profileId: string, snapshot: Snapshot, onScan?: OnScan) {
  if (loadSettings().defaultPdf.includeCalls === false) return undefined;
  const summary = await scanImportFolder(profileId);
  if (summary) onScan?.(summary);
  return callsBefore(profileId, snapshot);
}

function store(profile: CustomerProfile, snapshot: Snapshot, source: Source, calls?: CallsChapterInput): ExportResult {
  followMovedExports();
  const names = source === 'demo' ? demoExportNames(profile) : exportNames(profile, snapshot);
  const folder = ensureExportFolder(profile.id, profile.name, names.stamp);
  const htmlPath = join(folder, names.reportFile);
  const origin = { profileId: profile.id, createdAt: snapshot.createdAt, folder, htmlPath };
  // Read first: a demo export replaces the snapshot file of an earlier one of the same day.
  const previous = newestPreviousSnapshot(profile.id, undefined, (other) => isEarlier(other, origin));
  // Before anything else that can fail: the collected files are gone, and a new collection takes a new sign-in.
  const jsonPath = saveSnapshot(folder, snapshot);
  writeReportFile(htmlPath, reportOf(profile, snapshot, source, previous, calls));
  const callFiles = calls && writeCallFiles(folder, calls, loadSettings().defaultPdf.maskPii === true, profile.name);
  const history = addHistoryEntry({
    ...origin,
    id: snapshot.id,
    customerName: profile.name,
    tenantDomain: snapshot.tenantDomain,
    partial: snapshot.partial,
    jsonPath,
    counts: snapshotCounts(snapshot),
    health: healthTally(snapshot.healthChecks),
    ...(callFiles && { calls: callFiles }),
  });
  return { success: true, partial: snapshot.partial, snapshot, history, htmlPath, jsonPath };
}

/** The stored report is the whole one: every section, unmasked. */
function reportOf(
  profile: CustomerProfile,
  snapshot: Snapshot,
  source: Source,
  previous?: Snapshot,
  calls?: CallsChapterInput,
): string {
  const settings = loadSettings();
  return generateReportHtml(snapshot, {
    ...previousOptions(previous),
    logoDataUrl: profile.logoDataUrl,
    preparedBy: settings.defaultPdf.preparedBy,
    lang: reportLanguageFor(settings, profile),
    sbc: settings.defaultPdf.includeSbc === false ? undefined : sbcReportOption(profile.id, snapshot),
    calls,
    isDemo: source === 'demo',
  });
}
