/*
 * Gives the page the log path and the version, and opens the log or the data folder. Both paths
 * are looked up when asked for, not when the module loads.
 */
import { APP_VERSION } from '../../core/constants';
import { getLogFilePath } from '../../core/log';
import { userDataFolder } from '../../core/storage/folders';
import { openPath } from '../../platform/desktop/openPath';
import type { Handlers } from '../bridge/handlers';

export const diagnosticsHandlers: Handlers<'getLogPath' | 'openLogs' | 'openDataFolder' | 'getVersion'> = {
  getLogPath: getLogFilePath,
  openLogs: () => openPath(getLogFilePath()),
  openDataFolder: () => openPath(userDataFolder()),
  getVersion: () => APP_VERSION,
};
