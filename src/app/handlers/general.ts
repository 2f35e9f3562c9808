import { registerHandlers } from '../bridge/handlers';
import { diagnosticsHandlers } from './diagnostics';
import { exportHandlers } from './export';
import { historyHandlers } from './history';
import { profileHandlers } from './profiles';
import { settingsHandlers } from './settings';

export function registerIpcHandlers(): void {
  registerHandlers(settingsHandlers);
  registerHandlers(diagnosticsHandlers);
  registerHandlers(profileHandlers);
  registerHandlers(historyHandlers);
  registerHandlers(exportHandlers);
}
