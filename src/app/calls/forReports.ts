// Neither function fails, and neither starts a thread for a customer who has nothing for it.
import { existsSync } from 'node:fs';
import { fileOf } from '../../calls/dataset/store';
import type { FolderScanSummary } from '../../calls/folder/record';
import type { CallsChapterInput } from '../../report/calls/input';
import type { Snapshot } from '../../snapshot/record';
import { runJob, skipped } from '../thread/runJob';
import { unpackChapter } from './parcels';
import { forCustomer } from './turns';

export function scanImportFolder(profileId: string): Promise<FolderScanSummary | undefined> {
  return forCustomer(profileId, (profile) => profile.callImport && runJob('scanSummary', profile)).catch(
    skipped('[calls] importmap overgeslagen'),
  );
}

/** The calls of the 24 hours before the snapshot. */
export function callsBefore(profileId: string, snapshot: Snapshot): Promise<CallsChapterInput | undefined> {
  return forCustomer(profileId, (profile) =>
    existsSync(fileOf(profile.id)) ? runJob('chapterInput', profile, snapshot) : undefined,
  )
    .then((packed) => packed && unpackChapter(packed))
    .catch(skipped('[calls] oproepsectie overgeslagen'));
}
