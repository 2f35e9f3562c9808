/*
 * Reads and saves the settings for the page, and puts a saved change into effect in the running
 * application.
 */
import { followMovedExports } from '../../core/history/store';
import { setLogLevel } from '../../core/log';
import { loadSettings, updateSettings } from '../../core/settings/store';
import { refreshTitleBarOverlay, setColorScheme } from '../../platform/window/colorScheme';
import type { Handlers } from '../bridge/handlers';
import { chooseFolder } from './choosers';

export const settingsHandlers: Handlers<'getSettings' | 'updateSettings' | 'chooseFolder'> = {
  getSettings: loadSettings,

  updateSettings(patch) {
    const saved = updateSettings(patch);
    // Taken from the saved settings, not from the patch, which may hold no level.
    setLogLevel(saved.logLevel);
    // This follows the save, so the new folder is already stored.
    if (patch.defaultExportFolder) followMovedExports();
    if (patch.theme) {
      setColorScheme(patch.theme);
      refreshTitleBarOverlay();
    }
    return saved;
  },

  chooseFolder,
};
