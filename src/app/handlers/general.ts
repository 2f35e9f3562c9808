/*
 * Merges the general handler objects and registers them in one call. If two objects held the same
 * operation, the later spread would win. The call handlers are registered separately by
 * registerCallHandlers.
 */
import { registerHandlers } from '../bridge/handlers';
import { diagnosticsHandlers } from './diagnostics';
import { exportHandlers } from './export';
import { historyHandlers } from './history';
import { profileHandlers } from './profiles';
import { reportFileHandlers } from './reportFiles';
import { reportHandlers } from './reports';
import { settingsHandlers } from './settings';

export const registerIpcHandlers = () =>
  registerHandlers({
    ...settingsHandlers,
    ...diagnosticsHandlers,
    ...profileHandlers,
    ...historyHandlers,
    ...exportHandlers,
    ...reportFileHandlers,
    ...reportHandlers,
  });
