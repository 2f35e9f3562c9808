import { exportsThatCount } from '../../core/history/record';
import { listHistory } from '../../core/history/store';
import { mainT } from '../../core/messages/main';
import { getProfile, touchProfileExport } from '../../core/profiles/store';
import type { ExportResult } from '../../snapshot/collection/progress';
import { sampleSnapshot } from '../../snapshot/demo/samples';
import { storeExport } from './storeExport';

/** The road of a real export, with the sample in place of a collection. What is known of the customer's tenant stays. */
export async function runDemoExport(profileId: string): Promise<ExportResult> {
  const profile = getProfile(profileId);
  if (!profile) throw new Error(mainT().profileNotFound);
  const result = await storeExport(profile, sampleSnapshot(profile), 'demo');
  if (exportsThatCount(listHistory(profileId)).some(({ id }) => id === result.history.id)) {
    touchProfileExport(profileId, 'success');
  }
  return result;
}
