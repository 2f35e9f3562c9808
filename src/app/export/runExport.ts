/*
 * Takes a customer from sign-in to a stored export: the tenant is collected into a temporary
 * folder, a snapshot is built from those files, and the snapshot is stored and noted on the
 * profile. Progress records and terminal lines go out through `send` along the way. The snapshot
 * has to be built inside the temporary folder's callback, because it reads the collected files. A
 * step that throws ends the run there, and the caller gets the error.
 */
import { APP_NAME } from '../../core/constants';
import { tryExportFolder } from '../../core/history/exportFolders';
import { mainT } from '../../core/messages/main';
import { getProfile, touchProfileExport, upsertProfile } from '../../core/profiles/store';
import { loadSettings } from '../../core/settings/store';
import { withTempFolder } from '../../core/storage/tempFolder';
import { notify } from '../../platform/desktop/notifications';
import { buildSnapshot } from '../../snapshot/build';
import { collectTenant } from '../../snapshot/collection/collectTenant';
import type { ExportResult } from '../../snapshot/collection/progress';
import { trackProgress } from '../../snapshot/collection/progressTracker';
import type { Snapshot } from '../../snapshot/record';
import type { StreamName, Streams } from '../bridge/contract';
import { storeExport } from './storeExport';
import { keepingSnapshot } from './unsavedExports';

/**
 * A union of tuples, one for each stream, so a call cannot combine the name of one stream with the
 * payload of another.
 */
type Push = { [Name in StreamName]: [stream: Name, payload: Streams[Name]] }[StreamName];

export type Send = (...push: Push) => void;

/** From the sign-in to a stored export. The signal ends the console, and nothing is stored then. */
export async function runExport(profileId: string, send: Send, signal?: AbortSignal): Promise<ExportResult> {
  const texts = mainT();
  const profileAtStart = getProfile(profileId);
  if (!profileAtStart) throw new Error(texts.profileNotFound);
  tryExportFolder(profileId, profileAtStart.name);
  const progress = trackProgress(texts, {
    onProgress: (record) => send('progress', record),
    onLine: (line) => send('terminal', line),
  });

  progress.mark('connecting', { status: 'running' });
  const { profile, snapshot } = await withTempFolder('qua-collect-', async (folder) => {
    await collectTenant({ tenantId: profileAtStart.tenantId, folder, texts, progress, signal });
    progress.mark('generating', { status: 'running' });
    // The console ran for minutes, in which the customer may have been edited or deleted.
    const profile = getProfile(profileId) ?? profileAtStart;
    return { profile, snapshot: buildSnapshot(profile, folder) };
  });

  // Uses the profile as read after the collection, so a rename during the console run reaches the
  // stored export.
  const result = await keepingSnapshot(profile, snapshot, () =>
    storeExport(profile, snapshot, 'tenant', ({ scanned, imported, needsReview, folderMissing }) => {
      // An empty import folder that exists stays unmentioned. A missing one is reported although
      // nothing was scanned.
      if (scanned > 0 || folderMissing) send('terminal', texts.callsFolderScan(imported, needsReview, folderMissing));
    }),
  );
  // Waits for the storing, so a failure there leaves the profile's last export as it was.
  recordOnProfile(profileId, snapshot);
  progress.mark('generating', { status: 'done' });
  if (loadSettings().desktopNotification) notify(APP_NAME, texts.exportDone(profile.name));
  progress.finish();
  return result;
}

function recordOnProfile(profileId: string, snapshot: Snapshot): void {
  const profile = getProfile(profileId);
  // An update for a deleted customer would bring it back, without a name.
  if (!profile) return;
  // An empty domain or id in the snapshot does not wipe the one the profile already has.
  upsertProfile({
    id: profileId,
    tenantDomain: snapshot.tenantDomain || profile.tenantDomain,
    tenantId: snapshot.tenantId || profile.tenantId,
  });
  touchProfileExport(profileId, snapshot.partial ? 'partial' : 'success');
}
