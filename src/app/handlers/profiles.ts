/*
 * Passes reading and updating of profiles straight to the store, and adds what deletion and file
 * transfer need. A deletion takes its turn, then clears links and call data along with the
 * profile. Export and import ask for a path first, and touch no file when none is given.
 */
import { readFileSync } from 'node:fs';
import { deleteDataset } from '../../calls/dataset/store';
import { mainT } from '../../core/messages/main';
import { deleteProfile, getProfile, listProfiles, upsertProfile } from '../../core/profiles/store';
import { exportProfilesJson, importProfilesJson } from '../../core/profiles/transfer';
import { replaceFile } from '../../core/storage/storeFile';
import { askOpenPath, askSavePath } from '../../platform/desktop/dialogs';
import { unlinkProfile } from '../../sbc/store/store';
import type { Handlers } from '../bridge/handlers';
import { inTurn } from '../calls/turns';
import { JSON_FILTER } from './choosers';

export const profileHandlers: Handlers<
  'listProfiles' | 'getProfile' | 'upsertProfile' | 'deleteProfile' | 'exportProfiles' | 'importProfiles'
> = {
  listProfiles,
  getProfile,
  upsertProfile,

  // In turn, or an import that is still running would bring the call data back.
  deleteProfile: (profileId) =>
    inTurn(profileId, () => {
      // The profile goes last. If an earlier step throws, the customer is still listed and can be
      // deleted again.
      unlinkProfile(profileId);
      // The id comes from the page and may be no text, whatever its type says; the dataset step is
      // then passed over.
      if (typeof profileId === 'string') deleteDataset(profileId);
      return deleteProfile(profileId);
    }),

  async exportProfiles() {
    const texts = mainT();
    const path = await askSavePath(texts.exportProfiles, texts.profilesFile, JSON_FILTER);
    if (!path) return { canceled: true };
    replaceFile(path, exportProfilesJson());
    return { canceled: false, path };
  },

  async importProfiles() {
    const path = await askOpenPath(mainT().importProfiles, JSON_FILTER);
    if (!path) return { canceled: true };
    // The counts are spread into the answer, as in { canceled: false, imported: 1, skipped: 0 }.
    return { canceled: false, ...importProfilesJson(readFileSync(path, 'utf8')) };
  },
};
