import { mainT } from '../../core/messages/main';
import { getProfile, touchProfileExport } from '../../core/profiles/store';
import type { ExportResult } from '../../snapshot/collection/progress';
import { sampleSnapshot } from '../../snapshot/demo/samples';
import { storeExport } from './storeExport';

/** The road of a real export, with the sample in place of a collection. The customer's tenant fields stay. */
export async function runDemoExport(profileId: string): Promise<ExportResult> {
  const profile = getProfile(profileId);
  if (!profile) throw new Error(mainT().profileNotFound);
  const result = await storeExport(profile, sampleSnapshot(profile), 'demo');
  touchProfileExport(profileId, 'success');
  return result;
}
