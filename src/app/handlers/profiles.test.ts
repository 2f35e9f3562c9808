import { join } from 'node:path';
import { describe, expect, test } from 'vitest';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../../tests/standIns/desktop';
import { useUserData } from '../../../tests/support/stores/userData';
import { deleteProfile, listProfiles, upsertProfile } from '../../core/profiles/store';
import { updateSettings } from '../../core/settings/store';
import { profileHandlers } from './profiles';

describe.runIf(CAN_STAND_IN_FOR_DESKTOP)('the profile file', () => {
  const userData = useUserData();
  const desktop = useDesktopStandIn();

  test("goes out and comes back through dialogs in the UI's language", async () => {
    const path = join(userData.root, 'mes clients.json');
    const { id } = upsertProfile({ name: 'Zoë' });
    // Set before the handlers run, since they read titles and the proposed file name at the call.
    updateSettings({ language: 'fr' });
    desktop.choose(path);
    expect(await profileHandlers.exportProfiles()).toEqual({ canceled: false, path });

    // With the customer gone, the import has to bring it back under the same id, which counts as
    // one imported and none skipped.
    deleteProfile(id);
    desktop.choose(path);
    expect(await profileHandlers.importProfiles()).toEqual({ canceled: false, imported: 1, skipped: 0 });
    expect(listProfiles()).toMatchObject([{ id, name: 'Zoë' }]);
    // The export call is checked for two of its arguments, the import call for its full list.
    expect(desktop.calls('zenity')).toEqual([
      expect.arrayContaining(['--title=Exporter les profils clients', '--filename=profils-clients.json']),
      ['--file-selection', '--title=Importer des profils clients', '--file-filter=JSON | *.json *.JSON'],
    ]);
  });

  test.each(['exportProfiles', 'importProfiles'] as const)('a cancelled %s is no failure', async (operation) => {
    desktop.cancel();
    expect(await profileHandlers[operation]()).toEqual({ canceled: true });
  });
});
